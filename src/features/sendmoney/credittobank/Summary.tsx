import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { ClientParty } from '@/shared/remittance/ClientParty';
import { feeAsReceived } from '@/shared/remittance/fees';
import { clientReceipt } from '../clientReceipt';
import { SenderParty } from './People';
import { requests } from './requests';
import { confirmationOf, isSpecial, type Order, receiptTotal, summaryTotal } from './rules';

export function Summary(order: Order) {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const { sender, beneficiary, amount1, bankInfo, quote } = order;
  const confirm = isSpecial(bankInfo) ? requests.sendConfirmSpecialCTB : requests.sendConfirmCTB;

  const payment = usePayment({
    description: describePayment(`Credit to bank ${quote.TN}`, summaryTotal(order)),
    password: 'held',
    otp: paymentOtp,
    pay: ({ transpass }, { send }) => send(confirm, { ...confirmationOf(order), transpass }),
    onSuccess: () =>
      toReceipt('CTBSuccess', {
        ...clientReceipt('Credit to Bank', order, receiptTotal(order)),
        number: quote.TN,
        newTransaction: 'CreditToBank',
      }),
  });

  return (
    <Checkout
      payment={payment}
      label="Confirm Payment"
      leave={{ onPress: () => popTo('SendMoney') }}
    >
      <SenderParty sender={sender} />
      <ClientParty
        party="Beneficiary"
        client={beneficiary}
        onMore={() => navigate('CreditToBankBeneficiarySummary', { beneficiary })}
      />
      <DetailRows
        rows={[
          ['Partner', 'Credit To Bank'],
          ['Currency', 'Philippine Peso'],
          ['Amount', amount1, 'money'],
        ]}
      />
      <FeePanel
        fees={[feeAsReceived('Charge', quote.C), feeAsReceived('Commission', quote.I)]}
        total={summaryTotal(order)}
      />
    </Checkout>
  );
}
