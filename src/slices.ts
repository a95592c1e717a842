/*
 * Gathers the exports of the feature modules into a single object, keyed by slice name. Most come
 * from a `requests` module, while `corvaneshop` and `sendmoney` come from a `slice` module.
 * Nothing is computed here beyond the mapping from key to import.
 */
import { accountsettings } from '@/features/accountsettings/requests';
import { banktobank } from '@/features/banktobank/requests';
import { buyload } from '@/features/buyload/requests';
import { cashin } from '@/features/cashin/requests';
import { corvaneshop } from '@/features/corvaneshop/slice';
import { domestic } from '@/features/domestic/requests';
import { flights } from '@/features/flights/requests';
import { home } from '@/features/home/requests';
import { hotel } from '@/features/hotel/requests';
import { hotelsv2 } from '@/features/hotelsv2/requests';
import { insurance } from '@/features/insurance/requests';
import { international } from '@/features/international/requests';
import { kyc } from '@/features/kyc/requests';
import { login } from '@/features/login/requests';
import { members } from '@/features/members/requests';
import { network } from '@/features/network/requests';
import { paybills } from '@/features/paybills/requests';
import { portfolio } from '@/features/portfolio/requests';
import { recruitment } from '@/features/recruitment/requests';
import { remittance } from '@/features/remittance/requests';
import { rentals } from '@/features/rentals/requests';
import { reports } from '@/features/reports/requests';
import { riderservices } from '@/features/riderservices/requests';
import { sendmoney } from '@/features/sendmoney/slice';
import { signup } from '@/features/signup/requests';
import { sharedSignup } from '@/shared/signup/requests';

/**
 * Several keys differ from the import they hold: `bills` holds `paybills`, `loading` holds
 * `buyload`, and `referral` holds `recruitment`. `register` and `homeregistration` are separate
 * entries, for the feature's own sign-up and the shared one. Anything that reads this object
 * depends on the key, so when renaming an import used in shorthand, write the old key out.
 */
export const slices = {
  login,
  register: signup,
  home,
  loading: buyload,
  remittance,
  report: reports,
  kyc,
  bills: paybills,
  sendmoney,
  cashin,
  accountsetting: accountsettings,
  network,
  members,
  domestic,
  international,
  airbnb: rentals,
  hotel,
  insurance,
  homeregistration: sharedSignup,
  corvaneshop,
  riderservices,
  referral: recruitment,
  banktobank,
  flights,
  hotelsv2,
  portfolio,
};
