import type { StepProps } from '@/components/wizard/Wizard';
import { emptyMobile } from '@/core/mobile';
import type { SecurityQuestion } from '@/shared/signup/securityQuestions';

export type AccountType = 'Free Account' | 'Dealer';

/** An OTP that was sent to verify an email address or a mobile number. */
export type SentCode = {
  to: string;
  id: string;
  resendAt: number;
  /** The OTP itself, once the server has accepted it. */
  accepted?: string;
};

/** The wizard keeps the entered values in memory and doesn't save them. */
export const emptyForm = {
  acctype: 'Free Account' as AccountType,
  fname: '',
  mname: '',
  noMiddleName: false,
  lname: '',
  bdate: '',
  address: '',
  zipcode: '',
  username: '',
  question: undefined as SecurityQuestion | undefined,
  answer: '',
  loginpass: '',
  confloginpass: '',
  transpass: '',
  conftranspass: '',
  email: '',
  emailCode: undefined as SentCode | undefined,
  mobiledetails: emptyMobile,
  mobileCode: undefined as SentCode | undefined,
  registrationcode: '',
  regpin: '',
  trackingno: '',
  directreferral: '',
  sponsor: '',
  placement: '',
  position: '',
};

export type SignupStep = StepProps<typeof emptyForm>;
