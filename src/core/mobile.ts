/** A mobile number with its country; `mobile` never holds the dialling code. */
export type MobileDetails = { flag: string; prefix: string; country: string; mobile: string };

export const noMobile: MobileDetails = { flag: '🇵🇭', prefix: '+63', country: 'PH', mobile: '' };

/** As the servers take it: "09171234567" for the Philippines, with the dialling code for other countries. */
export const sentMobile = ({ prefix, mobile }: MobileDetails): string =>
  prefix === '+63' ? `0${mobile}` : prefix + mobile;
