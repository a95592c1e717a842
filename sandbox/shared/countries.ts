import { action } from '../core/routes.ts';
import { oneOf } from '../core/validators.ts';

/** Western Union's countries, for sending and for payouts. Maya's forms use them, too. */
const countries = Object.entries({
  PH: 'Philippines',
  AU: 'Australia',
  CA: 'Canada',
  HK: 'Hong Kong',
  IT: 'Italy',
  JP: 'Japan',
  QA: 'Qatar',
  SA: 'Saudi Arabia',
  SG: 'Singapore',
  AE: 'United Arab Emirates',
  GB: 'United Kingdom',
  US: 'United States',
}).map(([iso_code, cname]) => ({ cname, iso_code }));

export const countryName = oneOf(...countries.map(({ cname }) => cname));
export const countryCode = oneOf(...countries.map(({ iso_code }) => iso_code));

export default [
  action('kzr_wenzo_service_nes/get_western_union_countries', { sign: 'session' }, () => ({
    T_DATA: countries,
  })),
];
