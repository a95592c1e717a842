import { Button } from '@/components/basics/Button';
import { useTransactionOtpFlow } from '@/components/codes/useTransactionOtpFlow';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { passwordField } from '@/components/payment/password';
import { usualCode } from '@/components/payment/usePayment';
import { useStack, useWhenShown } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { type Service, services } from './services';

/** Nothing is looked up before the agent has given password and one-time code. */
export function Reference({ service }: { service: Service }) {
  const { title, logo, filter, lookup, routes } = services[service];
  const { navigate } = useStack<'RemittanceNavigator'>();
  const whenShown = useWhenShown();
  const codes = useTransactionOtpFlow();
  const { send } = useRequest(lookup);
  const form = useForm([
    {
      key: 'reference_no',
      label: 'Reference Number',
      icon: 'hashtag',
      filter,
      keyboardType: service === 'iRemit' ? 'number-pad' : undefined,
    },
    passwordField,
  ]);

  const submit = () =>
    form.submit(async (typed) => {
      if (!(await codes.confirm({ ...usualCode, transpass: typed.transpass }))) return;
      const claim = await send(typed);
      if (claim) whenShown(() => navigate(routes.summary, { claim }));
    });

  return (
    <PartnerPage title={title} logo={logo}>
      <Form form={form} onSubmit={submit} />
      <Button label="Submit" isLoad={form.busy} onPress={submit} />
      {codes.dialogs}
    </PartnerPage>
  );
}
