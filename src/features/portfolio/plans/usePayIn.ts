import { useState } from 'react';
import { useForm } from '@/components/form/useForm';
import { amountField } from '@/components/payment/amount';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, toCentavos } from '@/core/money';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { type PlanName, plans } from './plans';
import { useCompletion } from './useCompletion';

const isNumber = (text: string) => Number.isNaN(toCentavos(text)) && 'This field is required.';

/**
 * The form and the payment of a pay-in. Call this hook in the plan's screen, so that the entered
 * values outlast its tabs.
 */
export function usePayIn(plan: PlanName) {
  const { computation, payIn, termsAlert } = plans[plan];
  const form = useForm([{ ...amountField, rules: [isNumber], clearErrors: 'own' }]);
  const { amount } = form.values;
  const { send } = useRequest(computation);
  const [earnings, setEarnings] = useState<string>();
  const [accepted, setAccepted] = useState(false);
  const { onSuccess, dialog } = useCompletion(() => setEarnings(undefined));
  const payment = usePayment({
    description: describePayment(plan, amount),
    pay: ({ transpass }, { send }) => send(payIn, { amount, transpass }),
    onSuccess,
  });

  const compute = () =>
    form.submit(async (body) => {
      const reply = await send(body);
      setEarnings(reply && String(reply.D ?? ''));
    });

  function submit() {
    payment.form.validate();
    const hasAmount = form.validate();
    if (!accepted)
      alert(termsAlert, 'Please review and accept the Terms and Conditions to continue.');
    else if (hasAmount) payment.start();
  }

  return { form, compute, earnings, accepted, setAccepted, payment, submit, dialog };
}
