import { sumAmounts, toFixedAmount } from '@/core/money';
import type { SessionCredentials, SessionRecord } from '@/core/session';
import { settings } from '@/core/settings.generated';
import type { Rates } from '../requests';

export const payerOf = ({ email, mobile }: SessionCredentials) => ({
  email,
  phone: mobile,
  mobile,
  currency: 'PHP',
});

const channels = new Map([
  ['Maya', 'PYMY'],
  ['Coins', 'BSP Regulated Banks and E-wallets'],
]);

export const GetPaymentChannel = (wallet: string) => channels.get(wallet) ?? wallet;

const emptyShippingFields =
  'CITY COUNTRY NAME LAST_NAME FIRST_NAME PHONE STATE STREET_ADDRESS1 STREET_ADDRESS2 ZIP'
    .split(' ')
    .map((name) => [`CUST_SHIP_${name}`, '']);

export const wenzopayOrder = (
  rates: Rates,
  { FIRSTNAME = '', LASTNAME = '', MOBILE = '' }: SessionRecord,
) => ({
  AMOUNT: toFixedAmount(sumAmounts(rates.amount, rates.charge)),
  CUST_CITY: 'Valenzuela',
  CUST_COUNTRY: 'Philippines',
  CUST_EMAIL: settings.wenzopayEmail,
  CUST_NAME: `${FIRSTNAME} ${LASTNAME}`,
  CUST_FIRST_NAME: FIRSTNAME,
  CUST_LAST_NAME: LASTNAME,
  CUST_PHONE: MOBILE.replace(/^(09|\+639)/, '639'),
  ...Object.fromEntries(emptyShippingFields),
  CUST_STATE: 'NA',
  CUST_STREET_ADDRESS1: 'NA',
  CUST_ZIP: '1445',
  PRODUCT_DESC: 'CASH IN',
  rates,
});
