import { smsCodes } from '@/components/codes/requests';
import { joinReducers } from '@/core/store/reducers';
import { forexRequests } from './forex/requests';
import { recentAccounts } from './recent';
import { ownRequests } from './requests';
import { spareRequests } from './spareRequests';

export const sendmoney = joinReducers(
  // A partner's folder joins with one line: the reducer of its own `defineRequests('sendmoney', …)`.
  forexRequests,
  ownRequests,
  recentAccounts,
  smsCodes,
  spareRequests,
);
