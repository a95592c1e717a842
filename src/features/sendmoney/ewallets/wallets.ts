/*
 * Holds everything that differs between the e-wallets, so that the form, the confirmation and the
 * routes can share one implementation. An entry's `fields` build the form, whose values become the
 * order; `labels`, `transfer`, `onError` and `receipt` then serve the confirmation.
 */
import { elevenDigits } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import { amountField } from '@/components/payment/amount';
import { paymentOtp } from '@/components/payment/usePayment';
import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { LOGOUT } from '@/core/store/reducers';
import { dispatch } from '@/core/store/store';
import { capitalized } from '@/core/text';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { type EWalletOrder, requests } from '../requests';
import { gcashAmount, paymayaAmount } from './rules';

const mobile = { kind: 'number', maxLength: 11, rules: [elevenDigits] } as const;

const noSession = 'NO ACTIVE SESSION. PLEASE LOG IN AGAIN';

/**
 * An ended session is recognised by the exact text of the message. Its alert cannot be dismissed,
 * so the user leaves it through OK, which logs out; other errors are just shown.
 */
function showOrLogOut(error: ApiError) {
  if (error.message !== noSession) return showError(error);
  const logOut = () => dispatch({ type: LOGOUT });
  alert('Error!', noSession, [{ text: 'OK', onPress: logOut }], { dismissable: false });
}

type Sent = EWalletOrder & { total: number };

/**
 * The labels follow the order of `first_field` and `second_field`, whose meaning depends on the
 * wallet: the mobile number is the first for GCash but the second for PayMaya.
 */
export const wallets = {
  GCash: {
    service: 'GCASH',
    fields: [
      { ...mobile, key: 'first_field', label: 'GCash Mobile Number', icon: 'code' },
      { key: 'second_field', label: 'Customer Name', icon: 'user' },
      { ...amountField, rules: gcashAmount },
    ],
    labels: ['Mobile Number', 'Customer Name'],
    otp: paymentOtp,
    transfer: requests.sendtogcash,
    onError: showOrLogOut,
    receipt: ({ first_field, second_field, amount }: Sent): Row[] => [
      ['Sent to', `${capitalized(second_field)} (GCASH)`],
      ['Destination', first_field],
      ['Total Amount', amount, 'money'],
    ],
  },

  PayMaya: {
    service: 'PAYMAYA',
    fields: [
      {
        key: 'first_field',
        label: 'Money Code',
        icon: 'hashtag',
        keyboardType: 'number-pad',
        maxLength: 7,
        filter: Validators.numberWithLetters,
      },
      { ...mobile, key: 'second_field', label: 'Mobile Number', icon: 'mobile' },
      { ...amountField, rules: paymayaAmount },
    ],
    labels: ['Money Code', 'Mobile Number'],
    otp: undefined,
    transfer: requests.sendtopaymaya,
    onError: showError,
    // `total` includes the charge, so 500 with a charge of 15 shows 515.
    receipt: ({ second_field, total }: Sent): Row[] => [
      ['Sent to', 'PAYMAYA'],
      ['Destination', second_field],
      ['Total Amount', total, 'money'],
    ],
  },
} as const;

export type WalletName = keyof typeof wallets;
