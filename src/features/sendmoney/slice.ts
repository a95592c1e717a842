import { smsOtp } from '@/components/otp/requests';
import { joinReducers } from '@/core/store/reducers';
import { clientRequests } from '@/shared/remittance/clients';
import { countryRequests } from '@/shared/remittance/countries';
import { idRequests } from '@/shared/remittance/idDesks';
import { cebuanaRequests } from './cebuana/requests';
import { creditToBankRequests } from './credittobank/requests';
import { forexRequests } from './forex/requests';
import { mayaRequests } from './maya/requests';
import { padalaRequests } from './padala/requests';
import { recentAccounts } from './recent';
import { ownRequests } from './requests';
import { spareRequests } from './spareRequests';
import { westernRequests } from './western/requests';

export const sendmoney = joinReducers(
  // A partner's folder joins with one line: the reducer of its own `defineRequests('sendmoney', …)`.
  forexRequests,
  cebuanaRequests,
  clientRequests,
  countryRequests,
  creditToBankRequests,
  idRequests,
  mayaRequests,
  ownRequests,
  padalaRequests,
  recentAccounts,
  smsOtp,
  spareRequests,
  westernRequests,
);
