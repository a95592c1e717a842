import { type Currency, requests } from './requests';

type Fund = {
  currency: Currency;
  /** The fund's name in messages and on the receipt. */
  name: string;
  tag: string;
  /** The fund's index in the list of wallets. */
  position: number;
  request: typeof requests.SgdFundRequest;
  check?: 'sms';
  /** Typing leaves the errors until the next press. */
  keepsErrors?: boolean;
  /** Maximum length of the account code, if it is not 8. */
  maxLength?: number;
};

/** The first part of the fund's route names, such as "SgdFund" and "SgdFundSuccess". */
export type FundName = 'Sgd' | 'Aed' | 'Qatar' | 'Hkd' | 'Myr';

export const funds: Record<FundName, Fund> = {
  Sgd: {
    currency: 'SGD',
    name: 'SGD',
    tag: 'SGD FUND TRANSFER',
    position: 2,
    request: requests.SgdFundRequest,
    check: 'sms',
  },
  Aed: {
    currency: 'AED',
    name: 'AED',
    tag: 'AED FUND TRANSFER',
    position: 3,
    request: requests.AedFundRequest,
    keepsErrors: true,
  },
  Qatar: {
    currency: 'QAR',
    name: 'QATAR',
    tag: 'FUND TRANSFER',
    position: 4,
    request: requests.QatarFundRequest,
    check: 'sms',
    maxLength: 25,
  },
  Hkd: {
    currency: 'HKD',
    name: 'HKD',
    tag: 'HKD FUND TRANSFER',
    position: 5,
    request: requests.HkdFundRequest,
    check: 'sms',
  },
  Myr: {
    currency: 'MYR',
    name: 'MYR',
    tag: 'FUND TRANSFER',
    position: 7,
    request: requests.MyrFundRequest,
  },
};
