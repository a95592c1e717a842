import { accountsetting } from '@/features/accountsettings/requests';
import { banktobank } from '@/features/banktobank/requests';
import { loading } from '@/features/buyload/requests';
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
import { bills } from '@/features/paybills/requests';
import { portfolio } from '@/features/portfolio/requests';
import { referral } from '@/features/recruitment/requests';
import { remittance } from '@/features/remittance/requests';
import { airbnb } from '@/features/rentals/requests';
import { report } from '@/features/reports/requests';
import { riderservices } from '@/features/riderservices/requests';
import { sendmoney } from '@/features/sendmoney/slice';
import { register } from '@/features/signup/requests';
import { homeregistration } from '@/shared/signup/requests';

/** The application store: each slice belongs to one feature, which defines it in its requests. */
export const slices = {
  login,
  register,
  home,
  loading,
  remittance,
  report,
  kyc,
  bills,
  sendmoney,
  cashin,
  accountsetting,
  network,
  members,
  domestic,
  international,
  airbnb,
  hotel,
  insurance,
  homeregistration,
  corvaneshop,
  riderservices,
  referral,
  banktobank,
  flights,
  hotelsv2,
  portfolio,
};
