import { Validators } from './validators';

/** `mobile` does not include the dialling code. */
export type MobileDetails = { flag: string; prefix: string; country: string; mobile: string };

export const emptyMobile: MobileDetails = { flag: '🇵🇭', prefix: '+63', country: 'PH', mobile: '' };

export const mobileFilter = (prefix: string) =>
  prefix === '+63' ? Validators.mobileAfterPrefix : Validators.numberOnly;

export const withCountry = (
  { flag, prefix, country }: Omit<MobileDetails, 'mobile'>,
  { mobile }: MobileDetails,
): MobileDetails => ({ flag, prefix, country, mobile: mobileFilter(prefix)(mobile) });

/** The number as it is dialled from abroad: "+639171234567". */
export const fullNumber = ({ prefix, mobile }: MobileDetails) => prefix + mobile;
