import { smsCodes } from '@/components/codes/requests';
import { joinReducers } from '@/core/store/reducers';
import { recentAccounts } from './recent';
import { ownRequests } from './requests';
import { spareRequests } from './spareRequests';

export const sendmoney = joinReducers(
  // A partner's folder joins with one line: the reducer of its own `defineRequests('sendmoney', …)`.
  ownRequests,
  recentAccounts,
  smsCodes,
  spareRequests,
);
