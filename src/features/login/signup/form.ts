import type { StepProps } from '@/components/wizard/Wizard';
import { noMobile } from '@/core/mobile';
import type { SecurityQuestion } from '@/shared/signup/securityQuestions';

export type AccountType = 'Free Account' | 'Dealer';

/** A code that was sent to prove an address or a number. */
export type SentCode = {
  to: string;
  id: string;
  /** The moment from which another one can be asked for. */
  resendAt: number;
  /** The code itself, once the server took it. */
  accepted?: string;
};

/** What a sign-up gathers. It lives in the wizard's memory and nowhere else. */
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
  mobiledetails: noMobile,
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
