/*
 * Sends wallet money to GCash or PayMaya accounts. Both routes pass their order through serviceOf,
 * which refuses a bad account or amount and returns the service's settings. The first route only
 * reports the charge; the second checks the total, uses up the transfer OTP and debits the wallet.
 */
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { ipAddress, mobile, money, oneOf, type SchemaValues, text } from '../core/validators.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

/** Amounts are in centavos. */
const services = {
  GCASH: {
    fields: [/^09\d{9}$/, /\S/],
    // GCash takes whole pesos only: 10_050 centavos leaves a remainder of 50 and is refused.
    isAmountAllowed: (amount: number) => amount % 100 === 0 && amount <= 40_000_00,
    charge: 15_00,
    otpPurpose: 'bills payment',
    screen: 'SendToGCashConfirmation',
  },
  PAYMAYA: {
    fields: [/^[\da-zñ]{1,7}$/i, /^09\d{9}$/],
    isAmountAllowed: (amount: number) => amount <= 50_000_00,
    charge: 20_10,
    otpPurpose: undefined,
    screen: 'SendToPayMayaConfirmation',
  },
} as const;

const order = {
  service: oneOf('GCASH', 'PAYMAYA'),
  first_field: text,
  second_field: text,
  amount: money,
  ip_address: ipAddress,
};

function serviceOf({ service, first_field, second_field, amount }: SchemaValues<typeof order>) {
  const { fields, isAmountAllowed } = services[service];
  // The mobile number is the first field for GCash and the second for PayMaya, so each field is
  // tested with its service's own pattern.
  if (!fields[0].test(first_field) || !fields[1].test(second_field)) refuse('Invalid account.');
  // The minimum of 100.00 pesos applies to both services, and each maximum is itself allowed.
  if (amount < 100_00 || !isAmountAllowed(amount)) refuse('Invalid amount.');
  return services[service];
}

export default [
  action(
    'kzr_wenzo_ecpay/wenzo_get_charges',
    { sign: 'session', schema: { ...order, session: text, mobile, nextScreen: text } },
    ({ member, body }) => {
      const { charge, screen } = serviceOf(body);
      if (body.mobile !== member.mobile || body.nextScreen !== screen)
        refuse('mobile and nextScreen must match the member and the service.');
      return { R: { charge: charge / 100 } };
    },
  ),

  action(
    'kzr_wenzo_ecpay/transact_wenzo',
    { sign: 'transaction', schema: { ...order, total: money } },
    ({ member, body }) => {
      const { charge, otpPurpose } = serviceOf(body);
      const { service, amount, total } = body;
      // For 500.00 to PayMaya, the total must be 50_000 + 2_010 = 52_010 centavos.
      if (total !== amount + charge) refuse('total must be the amount plus the charge.');
      // Placed after the checks so that a refused order does not use up the code.
      consumeTransferOtp(member);
      const type = `send to ${service.toLowerCase()}`;
      return { TN: debit(member, { type, amount, charge, otpPurpose }).trackingNumber };
    },
  ),
];
