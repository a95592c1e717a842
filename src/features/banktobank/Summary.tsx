import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { errorText, showError } from '@/core/errors';
import { describePayment, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Party } from '@/shared/remittance/PersonPicker';
import { fullName } from '@/shared/remittance/people';
import type { Parties } from './records';
import { requests } from './requests';
import {
  type BankTransferParams,
  bankName,
  getNetbankTransactionFailureMessage,
  getNetbankTransactionSuccessMessage,
  isNetbankTransactionSuccessful,
} from './rules';

export function NetbankTransactionSummary(props: Parties & { transfer: BankTransferParams }) {
  const { transfer, service, bankinfo, senderDetails, receiverDetails } = props;
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const { amount } = transfer.transaction_details;
  const { charge } = transfer.rates;
  const order = { ...transfer, service, bankinfo };

  const payment = usePayment({
    description: describePayment('Bank to bank', sumAmounts(amount, charge)),
    form: useForm([passwordField], {}, { clearErrors: 'own', errorAlert: { title: 'Error' } }),
    otp: { type: 'Bank to bank' },
    pay: ({ transpass }, { otp, send }) =>
      send(requests.proceedTransaction, {
        ...order,
        transpass,
        otpCode: otp?.code,
        otpId: otp?.id,
      }),
    onError: (error) => showError(errorText(error)),
    onSuccess: (reply) =>
      toReceipt('CashoutSuccess', {
        tag: 'Cashout',
        ...(isNetbankTransactionSuccessful(reply)
          ? { headline: getNetbankTransactionSuccessMessage(reply) }
          : { headline: getNetbankTransactionFailureMessage(reply), picture: 'rejected' }),
        rows: [
          ['Sender', fullName(senderDetails)],
          ['Receiver', fullName(receiverDetails)],
          ['Bank', bankName(bankinfo)],
          ['Total Amount', sumAmounts(amount, charge), { format: 'money', prefix: 'Php ' }],
        ],
        numberLabel: 'Reference No.',
        number: reply.data?.reference_number ?? '',
        newTransaction: 'CashOut',
        buttons: ['Save', 'Share'],
      }),
  });

  return (
    <Checkout payment={payment} title="" label="Proceed">
      <Party
        title="Sender Information"
        rows={[['Sender Name', fullName(senderDetails)]]}
        onMore={() => navigate('SenderInfo', { senderDetails })}
      />
      <Party
        title="Receiver Information"
        rows={[['Receiver Name', fullName(receiverDetails)]]}
        onMore={() => navigate('ReceiverInfo', { receiverDetails })}
      />
      <DetailRows
        title="Payment Information"
        rows={[
          ['Service', service],
          ['Bank Name', bankName(bankinfo)],
          ['Amount', amount],
        ]}
      />
      <FeePanel amount={amount} fees={[['Service Charge', charge]]} currency="Php" />
    </Checkout>
  );
}
