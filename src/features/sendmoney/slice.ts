import { smsCodes } from '@/components/codes/requests';
import { joinReducers } from '@/core/store/reducers';
import { clientRequests } from '@/shared/remittance/clients';
import { idRequests } from '@/shared/remittance/idDesks';
import { cebuanaRequests } from './cebuana/requests';
import { creditToBankRequests } from './credittobank/requests';
import { forexRequests } from './forex/requests';
import { recentAccounts } from './recent';
import { ownRequests } from './requests';
import { spareRequests } from './spareRequests';

export const sendmoney = joinReducers(
  // A partner's folder joins with one line: the reducer of its own `defineRequests('sendmoney', …)`.
  forexRequests,
  cebuanaRequests,
  clientRequests,
  creditToBankRequests,
  idRequests,
  ownRequests,
  recentAccounts,
  smsCodes,
  spareRequests,
);
