import { type SecurityQuestion, securityQuestions } from './securityQuestions';

export type NewDealer = {
  username: string;
  loginpass: string;
  transpass: string;
  fname: string;
  mname?: string;
  lname: string;
  /** The birth date as "YYYY-MM-DD". */
  bdate?: string;
  address?: string;
  zipcode?: string;
  email: string;
  mobileno: string;
  registrationcode: string;
  regpin: string;
  trackingno: string;
  directreferral: string;
  sponsor: string;
  placement: string;
  position: string;
  question?: SecurityQuestion;
  answer: string;
  /** The OTP that verified the mobile number, if there was one. */
  code?: string;
  country?: string;
};

export const dealerBody = (dealer: NewDealer) => ({
  username: dealer.username,
  loginpass: dealer.loginpass,
  transpass: dealer.transpass,
  lastname: dealer.lname,
  firstname: dealer.fname,
  middlename: dealer.mname ?? '',
  birthdate: dealer.bdate ?? '',
  zipcode: dealer.zipcode ?? '3003',
  mobileno: dealer.mobileno,
  email: dealer.email,
  address: dealer.address ?? '',
  pin: dealer.regpin,
  regcode: dealer.registrationcode,
  directReferral: dealer.directreferral,
  sponsor: dealer.sponsor,
  placement: dealer.placement,
  position: dealer.position,
  answer: dealer.answer,
  trackno: dealer.trackingno,
  scode: securityQuestions.indexOf(dealer.question as SecurityQuestion) + 1,
  m_code: dealer.code ?? '',
  c_code: dealer.country ?? 'PH',
});
