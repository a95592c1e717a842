import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { type Rule, useForm } from '@/components/form/useForm';
import { useTransactionOtpFlow } from '@/components/otp/useTransactionOtpFlow';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { passwordField } from '@/components/payment/password';
import { paymentOtp } from '@/components/payment/usePayment';
import { toFixedAmount } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { requests } from '../requests';
import { type CardKind, cards, isExpired } from './rules';

const numberRange = (first: number, length: number) =>
  Array.from({ length }, (_, index) => String(first + index).padStart(2, '0'));

const notExpired = (message: string): Rule<unknown>[] => [
  (_, values) => isExpired(values) && message,
];

const digits = { kind: 'number', icon: 'creditcard' } as const;

const fields = [
  {
    key: 'holder',
    label: 'Card Holder Name',
    icon: 'user',
    filter: Validators.letterOnlyWithSpace,
  },
  { ...digits, key: 'cardno', label: 'Card Number', maxLength: 16 },
  { ...digits, key: 'cvv', label: 'CVV', maxLength: 3, required: 'CVV is required.' },
  [
    {
      kind: 'choice',
      key: 'month',
      label: 'Expiry Month',
      options: numberRange(1, 12),
      rules: notExpired('Invalid Month.'),
    },
    {
      kind: 'choice',
      key: 'year',
      label: 'Expiry Year',
      options: numberRange(2023, 28),
      rules: notExpired('Invalid Year'),
    },
  ],
  passwordField,
] as const;

/** Registers the card. Its number must not be sent, stored or passed on anywhere else. */
export function CardDetails({ kind, amount = '' }: { kind: CardKind; amount?: string }) {
  const { formTitle, type, needsOtp, summary } = cards[kind];
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const whenFocused = useWhenFocused();
  const form = useForm(fields, {}, { clearErrors: 'own' });
  const otpFlow = useTransactionOtpFlow();
  const register = useRequest(requests.CreateCreditCardInfo);

  const submit = () =>
    form.submit(async ({ holder, cardno, cvv, month, year, transpass }) => {
      if (needsOtp && !(await otpFlow.confirm({ ...paymentOtp, transpass }))) return;
      const reply = await register.send({
        card_number: cardno,
        expiry_month: month,
        expiry_year: year,
        cvv,
        cardholder_name: holder,
        transpass,
        price: toFixedAmount(amount),
        card_type: type,
      });
      if (!reply) return;
      const { id, card } = reply.data;
      const {
        country,
        masked_card_number: card_no,
        network: channel,
      } = card?.card_information ?? {};
      const currency = card?.currency;
      const params = { id, amount, country, name: holder, card_no, currency, channel };
      whenFocused(() => navigate(summary, { params }));
    });

  return (
    <ScreenLayout
      title={formTitle}
      footer={<Button label="Continue" isLoad={form.busy} onPress={submit} />}
    >
      <Form form={form} onSubmit={submit} />
      {otpFlow.dialogs}
    </ScreenLayout>
  );
}
