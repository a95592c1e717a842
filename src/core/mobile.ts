/** A number with the country that it belongs to; `mobile` never holds the dialling code. */
export type MobileDetails = { flag: string; prefix: string; country: string; mobile: string };

export const noMobile: MobileDetails = { flag: '🇵🇭', prefix: '+63', country: 'PH', mobile: '' };
