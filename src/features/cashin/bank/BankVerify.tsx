import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { invalidAmount, useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toScreen } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { passwordField } from '@/components/payment/password';
import { Tag } from '@/components/payment/Receipt';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { formatDate, today } from '@/core/dates';
import { describePayment, toCentavos } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import { Validators } from '@/core/validators';
import { beingProcessed, requests } from '../requests';
import { bankTag, slipFolder } from './accounts';

const formats = { date: 'YYYY/MM/DD', time: 'HH:mm:ss' };

const aboveZero = (amount: string) => toCentavos(amount) <= 0 && 'Amount should be greater than 0.';

const fields = [
  {
    key: 'refno',
    label: 'Reference Number',
    icon: 'hashtag',
    filter: Validators.numberWithLetters,
    clearErrors: 'own',
  },
  { ...amountField, rules: [aboveZero], clearErrors: 'own' },
  {
    key: 'date',
    label: 'Date',
    kind: 'date',
    icon: 'calendar',
    format: formats.date,
    maximumDate: () => today(),
  },
  { key: 'time', label: 'Time', kind: 'time', icon: 'time', format: formats.time },
  { key: 'slip', label: 'Upload Proof of Payment', kind: 'photo' },
  passwordField,
] as const;

/** Reports a deposit that the member has made at a bank. */
export function BankVerify({ name }: { name: string }) {
  const { goBack } = useStackNavigation();
  const { mobile } = useSelector(selectSessionCredentials);
  const form = useForm(
    fields,
    {},
    {
      clearErrors: 'all',
      errorAlert: {
        title: 'Error',
        first: (errors) => Object.values(errors).find((message) => message !== invalidAmount),
      },
    },
  );

  const payment = usePayment({
    description: describePayment(`${name} deposit`, form.values.amount),
    form,
    otp: paymentOtp,
    async pay({ refno, amount, date, time, slip, transpass }, { send }) {
      const { reply, error } = await send(requests.uploadDepositSlip, { uri: slip.uri });
      if (!reply) return { error };
      return send(requests.fundrequest, {
        mobileno: mobile,
        institution: name,
        amount,
        refno,
        datetime: `${formatDate(date, formats.date)} ${formatDate(time, formats.time)}`,
        transpass,
        image_URL: slipFolder(),
        sftp_dir: `/v1-sftp/fundrequest/${reply.data.filename}`,
      });
    },
    onSuccess: ({ TN }, { amount }) =>
      toScreen('BankTransPending', { bankName: name, amount, transnumber: TN }, beingProcessed),
  });

  const note = (
    <Txt size={13} color="text9">
      <Strong>Note:</Strong> Confirm your payment by completing the payment details and uploading
      your receipt.
    </Txt>
  );

  return (
    <ScreenLayout
      footer={
        <>
          <Button label="Submit for Verification" isLoad={payment.busy} onPress={payment.start} />
          <Button
            {...buttonVariants.plain}
            height={44}
            label="Cancel Verification"
            disabled={payment.busy}
            onPress={goBack}
          />
        </>
      }
    >
      <Tag text={bankTag} />
      <Form form={payment.form} below={{ slip: note }} />
      {payment.dialogs}
    </ScreenLayout>
  );
}
