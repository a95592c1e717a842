/*
 * Confirms and pays a Tolvo transfer that has already been looked up, for cash-in and cash-out
 * alike. `direction` selects the wording and route names, and the caller's `pay` does the sending.
 * The transfer is used in two forms: one without nulls for display, and the order built from the
 * untouched original for sending. After the password and OTP steps of `usePayment`, a success
 * leads to the receipt.
 */
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { withoutNulls } from '@/core/api/withoutNulls';
import { describePayment } from '@/core/money';
import type { Outcome, SendInPayment } from '@/core/requests/run';
import { type Transfer, type TransferOrder, toTransferOrder } from './transfer';

/**
 * `type` appears in the payment description and on the receipt. `last` is the route the receipt is
 * opened with, and `first` is handed to it as the start of a new transaction.
 */
const directions = {
  in: { tag: 'Cash In', type: 'Tolvo Cash-In', first: 'TolvoCashIn', last: 'TolvoCashInSuccess' },
  out: {
    tag: 'Cash Out',
    type: 'Tolvo Cash-Out',
    first: 'TolvoCashOut',
    last: 'TolvoCashOutSuccess',
  },
} as const;

type Props = {
  direction: keyof typeof directions;
  transfer: Transfer;
  pay: (order: TransferOrder, send: SendInPayment) => Promise<Outcome<{ T?: string }>>;
  onCancel: () => void;
};

/** Shows the fees and the total that Tolvo sent, and never calculates a total itself. */
export function TolvoCheckout({ direction, transfer, pay, onCancel }: Props) {
  const { tag, type, first, last } = directions[direction];
  // Nulls are dropped for display only, so that the rows and the `??` below deal with missing
  // values alone.
  const shown = withoutNulls(transfer);
  const { objectId, roleType, amount, transactionFee, channelFee, total } = shown;
  // Built from `transfer` rather than `shown`, because the order has to keep the nulls that Tolvo
  // sent.
  const order = toTransferOrder(transfer);

  const payment = usePayment({
    description: describePayment(`${type} ${objectId}`, total),
    form: useForm([passwordField]),
    otp: paymentOtp,
    // The password joins the order only at this moment, which completes the `TransferOrder` that
    // `pay` expects.
    pay: ({ transpass }, { send }) => pay({ ...order, transpass }, send),
    // A missing service fee is printed as a charge of 0, while amount and total are repeated as
    // received. `T` comes from the payment's reply and may be missing; `objectId` is the reference
    // that was looked up.
    onSuccess: ({ T }) =>
      toReceipt(last, {
        tag,
        headline: 'Transaction completed!',
        rows: [
          ['Transaction No.', T],
          ['Transaction Type', type],
          ['Amount', amount, 'money'],
          ['Charge', transactionFee ?? 0, 'money'],
          ['Total Amount', total, 'money'],
        ],
        numberLabel: 'Reference No.',
        number: objectId,
        newTransaction: first,
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm Payment" leave={{ onPress: onCancel }}>
      <DetailRows
        rows={[
          ['Reference Number', objectId],
          ['Account Name', order.accname],
          ['Account Type', roleType],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel
        fees={[
          ['Service Fee', transactionFee],
          ['Channel Fee', channelFee],
        ]}
        total={total}
      />
    </Checkout>
  );
}
