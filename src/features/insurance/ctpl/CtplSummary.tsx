import { useEffect } from 'react';
import { Form } from '@/components/form/Form';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { StepPage } from '@/components/wizard/StepPage';
import { describePayment } from '@/core/money';
import { joinTrimmed } from '@/shared/remittance/people';
import { requests } from '../requests';
import type { CtplStep } from './CtplSteps';
import type { CtplSignup } from './fields';
import { chargeOf, purchaseOf, totalOf } from './rules';

/** Each attempt to pay uploads the picture of the vehicle's papers (OR/CR) first. */
export function CtplSummary({ values, onBackPress }: CtplStep) {
  const form = values as CtplSignup;
  const order = purchaseOf(form);
  const total = totalOf(form);
  const vehicle: Row[] = [
    ['Manufactured Year', form.manufacturedYear],
    ['Brand', form.make],
    ['Model', form.model],
    ['Transmission Type', form.transmission],
  ];

  const payment = usePayment({
    description: describePayment('CTPL insurance', total),
    async pay({ transpass }, { send }) {
      const { reply, error } = await send(requests.uploadCtplImage, { uri: order.orcrlink });
      if (!reply) return { error };
      const orcr = `/v1-sftp/ctpl/${reply.data.filename}`;
      return send(requests.CtplProceedTransaction, { ...order, transpass, orcr });
    },
    onSuccess: ({ message, data }) =>
      toReceipt('CtplSuccess', {
        tag: 'CTPL Insurance',
        headline: message || 'Transaction Completed!',
        rows: [
          ['Customer Name', joinTrimmed(order.insuredname)],
          ...vehicle,
          ['Total Amount', total, { format: 'money', prefix: 'Php ' }],
        ],
        number: data?.['@trackno'] ?? '',
        numberLabel: 'Tracking No.',
        newTransaction: 'Insurance',
        buttons: ['Save', 'Share'],
      }),
  });

  // Don't let the member go back during the payment: the paid order would still be in the wizard,
  // ready to be paid again.
  const { busy } = payment;
  useEffect(() => onBackPress(() => busy), [onBackPress, busy]);

  return (
    <StepPage title={['Quote\n', 'details']} button="Next" isLoad={busy} onContinue={payment.start}>
      <DetailRows rows={[...vehicle, ['Basic Amount', form.premium.basic]]} />
      <FeePanel
        fees={[['Charge', chargeOf(form.premium)]]}
        total={total}
        totalLabel="Total Premium"
        currency="Php"
      />
      <Form form={payment.form} />
    </StepPage>
  );
}
