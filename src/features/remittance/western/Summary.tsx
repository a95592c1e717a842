/*
 * Shows the complete payout for a last look and files it as a request on confirmation. The payment
 * step supplies the password, `requestOf` turns the order into the remaining fields, and a
 * successful reply leads to a receipt headed by the pending message. The rows with more to show
 * open read-only records of the parties and the transaction.
 */
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { ClientParty } from '@/shared/remittance/ClientParty';
import { Party } from '@/shared/remittance/PersonPicker';
import { SenderParty } from './People';
import { pendingMessage, requests } from './requests';
import { type Order, requestOf } from './rules';

/**
 * This page needs only the password, no OTP: money moves only after the back office has approved
 * the request.
 */
export function Summary(order: Order) {
  const { navigate, popTo } = useStackNavigation<'RemittanceNavigator'>();
  // These parts are taken out for display. The request is built from the whole `order`, which also
  // carries the IDs selected on the page before.
  const { sender, beneficiary, transactionDetails } = order;
  const { refno, relationbene, amount } = transactionDetails;

  const payment = usePayment({
    description: describePayment(`Western Union payout ${refno}`, amount),
    // `transpass` is the one value taken from the payment step. The other fields come from the
    // order, so what is sent matches what this page shows.
    pay: ({ transpass }, { send }) =>
      send(requests.WesternUnionCreatePayoutRequest, { transpass, ...requestOf(order) }),
    // The receipt takes its number from `TN`. A reply without one still counts as a success and
    // gives an empty number instead of `undefined`.
    onSuccess: ({ TN = '' }) =>
      toReceipt('WesternUnionPayoutSuccess', {
        tag: 'PAYOUT',
        headline: pendingMessage,
        rows: [
          ['Service/Partner', 'Western Union'],
          ['Sender', sender.fullname],
          ['Beneficiary', beneficiary.fullname],
          ['Currency', 'PHP - Philippine Peso'],
          ['Total Amount', amount, 'money'],
        ],
        number: TN,
        newTransaction: 'WesternUnionPayout',
      }),
  });

  // The charge is fixed at 0, so the total is the amount itself: a payout of 1,000 shows a total
  // of 1,000. `beneficiaryForm: false` makes the beneficiary's record return here; its default
  // would lead back to the beneficiary search.
  return (
    <Checkout
      payment={payment}
      label="Confirm Payment"
      leave={{ onPress: () => popTo('Remittance') }}
    >
      <SenderParty title="Sender Details" sender={sender} />
      <ClientParty
        party="Beneficiary"
        client={beneficiary}
        onMore={() =>
          navigate('WesternUnionPayoutBeneficiarySummary', {
            ...{ sender, beneficiary },
            beneficiaryForm: false,
          })
        }
      />
      <Party
        rows={[
          ['Reference Number', refno],
          ['Relationship', relationbene],
          ['Partner', 'Western Union'],
          ['Currency', 'Philippine Peso'],
          ['Amount', amount, 'money'],
        ]}
        onMore={() => navigate('WesternUnionPayoutTransactionSummary', { transactionDetails })}
      />
      <FeePanel fees={[['Charge', 0]]} total={amount} />
    </Checkout>
  );
}
