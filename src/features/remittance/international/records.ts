import type { Amount } from '@/core/money';
import type { Photo } from '@/platform/photos';

type Id = string | number;

export type PartnerRecord = { PartnerID?: Id; PartnerCode?: string; Name?: string };
export type IdTypeRecord = { IdentificationTypeID?: Id; Description?: string };
export type CountryRecord = { CountryID?: Id; CountryName?: string };

export type InternationalPayoutRecord = {
  ControlNumber: string;
  SenderFirstName?: string;
  SenderLastName?: string;
  SenderBirthDate?: string;
  BeneficiaryID?: Id;
  BeneficiaryFirstName?: string;
  BeneficiaryLastName?: string;
  BeneficiaryBirthDate?: string;
  SendCurrencyCode?: string;
  PrincipalAmount?: Amount;
  DateTimeSent?: string;
  SendCountry?: string;
  CountryAddress?: CountryRecord;
  StateIDAddress?: { OccupationID?: Id };
  Beneficiary?: { CellphoneCountry?: CountryRecord };
};

/** The fees of a payout. Only the charge is shown, but all are sent back with the payout. */
export type IntlPayoutRates = {
  kzrServiceCharge?: Amount;
  netRevenue?: unknown;
  outletnet?: unknown;
  grossPerUnilevel?: unknown;
};

/** The photos stay on the phone until the payout. */
export type IdCaptureParams = {
  idObj: IdTypeRecord;
  countryObj: CountryRecord;
  idNumber: string;
  imageFront: Photo;
  imageBack: Photo;
};

/** What each screen passes on to the next, beginning with the lookup. */
export type PayoutParams = { partner: PartnerRecord; transactionInfo: InternationalPayoutRecord };

export type BeneficiaryUpdateBody = Record<
  | 'middlename'
  | 'birthdate'
  | 'cellphonenumber'
  | 'telephonecountryid'
  | 'provinceaddress'
  | 'address'
  | 'zipcode'
  | 'occupation'
  | 'telephone'
  | 'country'
  | 'city',
  string
> &
  Record<
    'beneficiaryid' | 'cellphonecountryid' | 'birthcountryid' | 'countryaddressid',
    Id | undefined
  >;
