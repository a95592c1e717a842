import { smsOtp } from '@/components/otp/requests';
import { joinReducers } from '@/core/store/reducers';
import { remittanceClientReducer } from '@/shared/remittance/clients';
import { westernCountryReducer } from '@/shared/remittance/countries';
import { remittanceIdReducer } from '@/shared/remittance/idServices';
import { cebuanaRequests } from './cebuana/requests';
import { creditToBankRequests } from './credittobank/requests';
import { forexRequests } from './forex/requests';
import { mayaRequests } from './maya/requests';
import { padalaRequests } from './padala/requests';
import { recentAccounts } from './recent';
import { ownRequests } from './requests';
import { unusedReducer } from './unusedRequests';
import { westernRequests } from './western/requests';

export const sendmoney = joinReducers(
  // For each folder with a `requests.ts`, add the reducer of its `defineRequests('sendmoney', …)`.
  forexRequests,
  cebuanaRequests,
  remittanceClientReducer,
  westernCountryReducer,
  creditToBankRequests,
  remittanceIdReducer,
  mayaRequests,
  ownRequests,
  padalaRequests,
  recentAccounts,
  smsOtp,
  unusedReducer,
  westernRequests,
);
