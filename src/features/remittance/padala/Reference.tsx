import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { useTransactionOtpFlow } from '@/components/otp/useTransactionOtpFlow';
import { passwordField } from '@/components/payment/password';
import { paymentOtp } from '@/components/payment/usePayment';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { type Service, services } from './services';

/** Looks up a remittance only after the agent has entered the password and the OTP. */
export function Reference({ service }: { service: Service }) {
  const { title, logo, filter, clearErrors, lookup, routes } = services[service];
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const whenFocused = useWhenFocused();
  const otpFlow = useTransactionOtpFlow();
  const { send } = useRequest(lookup);
  const form = useForm(
    [
      {
        key: 'reference_no',
        label: 'Reference Number',
        icon: 'hashtag',
        filter,
        keyboardType: service === 'iRemit' ? 'number-pad' : undefined,
      },
      passwordField,
    ],
    {},
    { clearErrors },
  );

  const submit = () =>
    form.submit(async (values) => {
      if (!(await otpFlow.confirm({ ...paymentOtp, transpass: values.transpass }))) return;
      const claim = await send(values);
      if (claim) whenFocused(() => navigate(routes.summary, { claim }));
    });

  return (
    <PartnerPage title={title} logo={logo}>
      <Form form={form} onSubmit={submit} />
      <Button label="Submit" isLoad={form.busy} onPress={submit} />
      {otpFlow.dialogs}
    </PartnerPage>
  );
}
