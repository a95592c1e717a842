import { Form } from '@/components/form/Form';
import { optionsOf } from '@/components/form/option';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { toReceipt, toScreen } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { feeAsReceived } from '@/shared/remittance/fees';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { BothParties } from './Parties';
import type { Order, Parties } from './records';
import { requests } from './requests';
import { amountBounds, heading, isOnHold, onHoldMessage, receiptOf, withinBounds } from './rules';

export function Review({ senderDetails, beneficiaryDetails }: Parties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const parties = { senderDetails, beneficiaryDetails };
  return (
    <PartnerPage
      {...heading}
      button={{ label: 'Next', onPress: () => navigate('CebuanaAmountCurrency', parties) }}
    >
      <BothParties {...parties} />
    </PartnerPage>
  );
}

export function AmountAndCurrency({ senderDetails, beneficiaryDetails }: Parties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const currencies = useQuery(requests.FetchCebuanaCurrency);
  const rates = useRequest(requests.FetchCebuanaDomesticRates);
  const form = useForm([
    {
      key: 'currency',
      kind: 'choice',
      label: 'Currency',
      placeholder: 'Please select currency',
      options: optionsOf(currencies.reply?.C_DATA, ({ CUR_DESC }) => CUR_DESC),
    },
    { ...amountField, required: amountBounds, rules: [withinBounds], clearErrors: 'own' },
  ]);

  const submit = () =>
    form.submit(async ({ currency, amount }) => {
      const reply = await rates.send({ amount, currency_id: currency.CUR_ID });
      if (!reply) return;
      whenFocused(() => {
        form.reset();
        navigate('CebuanaTotalSummary', {
          amountParam: { amount, currencyID: currency.CUR_ID, newCurrency: currency.name },
          rateResponse: { SF: reply.SF, TA: reply.TA },
          senderDetails,
          beneficiaryDetails,
        });
      });
    });

  return (
    <PartnerPage
      {...heading}
      busy={currencies.busy}
      button={{ label: 'Submit', isLoad: form.busy, onPress: submit }}
    >
      <Form form={form} onSubmit={submit} />
      <RefreshFailed lists={[currencies]} />
    </PartnerPage>
  );
}

/** The server sends the charge and the total, so don't add anything up here. */
export function TotalSummary(props: Order) {
  const { goBack } = useStackNavigation();
  const { amountParam, rateResponse, senderDetails: sender, beneficiaryDetails: to } = props;
  const order = { amountParam, rateResponse, senderDetails: sender, beneficiaryDetails: to };

  const payment = usePayment({
    description: describePayment('Cebuana', amountParam.amount),
    form: useForm([passwordField]),
    otp: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.SendCebuanaDomesticRemittance, {
        amount: amountParam.amount,
        currency_id: amountParam.currencyID,
        sender_fname: sender.C_FN,
        sender_mname: sender.C_MN ?? '',
        sender_lname: sender.C_LN,
        beneficiary_id: to.B_ID,
        beneficiary_fname: to.B_FN,
        beneficiary_mname: to.B_MN ?? '',
        beneficiary_lname: to.B_LN,
        transpass,
      }),
    onSuccess(sent) {
      if (!isOnHold(sent)) return toReceipt('CebuanaSuccess', receiptOf(order, sent));
      const trackno = String(sent.TN ?? '');
      return toScreen(
        'CebuanaEmailVerification',
        { ...order, trackno },
        { title: 'Check Reference', message: onHoldMessage(sent) },
      );
    },
  });

  return (
    <Checkout {...heading} payment={payment} leave={{ onPress: goBack }}>
      <BothParties {...order} />
      <DetailRows
        title="Transaction Details"
        rows={[
          ['Currency', amountParam.newCurrency],
          ['Principal Amount', amountParam.amount],
        ]}
      />
      <FeePanel fees={[feeAsReceived('Charge', rateResponse.SF)]} total={rateResponse.TA} />
    </Checkout>
  );
}
