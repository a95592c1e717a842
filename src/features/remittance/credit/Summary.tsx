import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { requests, type XenditCashoutForm, type XenditChannel, type XenditRates } from './requests';
import { totalsOf } from './rules';

type Props = { selected_channel: XenditChannel; params: XenditCashoutForm; rates: XenditRates };

export function Summary({ selected_channel, params, rates }: Props) {
  const { channel_category, channel_name } = selected_channel;
  const { account_holder_name, account_number, amount } = params;
  const kind = channel_category === 'BANK' ? 'Bank' : 'E-WALLET';
  const totals = totalsOf(amount, rates.serviceCharge);

  const form = useForm([{ ...passwordField, icon: 'translock' }]);
  const payment = usePayment({
    description: describePayment(`Cash out via ${kind}`, totals.receipt),
    form,
    pay: ({ transpass }, { send }) =>
      send(requests.proceedXenditCashout, {
        ...params,
        transpass,
        charge: rates.serviceCharge,
        income: rates.unilevel_allocation,
        compincome: rates.net_revenue,
        unilvl: rates.gross_per_unilevel,
      }),
    onSuccess: ({ data }) =>
      toReceipt('XenditSuccess', {
        tag: `Cash out via ${kind}`,
        headline: 'Cashout Posted!',
        rows: [
          [kind, channel_name],
          ['Account Holder Name', account_holder_name],
          ['Account number', account_number],
          ['Amount', amount],
          ['Service Charge', rates.serviceCharge],
          ['Total Amount', totals.receipt],
        ],
        number: data?.reference_id ?? '',
        buttons: ['Save', 'Share'],
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Pay">
      <DetailRows
        rows={[
          [kind, channel_name],
          ['Account Name', account_holder_name],
          ['Account Number', account_number],
          ['Amount', amount],
        ]}
      />
      <FeePanel
        fees={[['Charge', rates.serviceCharge]]}
        total={totals.summary}
        currency=""
        asReceived
      />
    </Checkout>
  );
}
