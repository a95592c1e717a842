import { useState } from 'react';
import { Button, buttons } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { Radios } from '@/components/form/Radios';
import { Rows } from '@/components/lists/Rows';
import { Tabs } from '@/components/lists/Tabs';
import { Sheet } from '@/components/page/Sheet';
import { type PlanName, plans } from './plans';
import { Reports } from './Reports';
import { Terms } from './Terms';
import { usePayIn } from './usePayIn';

export function PlanScreen({ plan }: { plan: PlanName }) {
  const [tab, setTab] = useState<'Amount' | 'Reports'>('Amount');
  const payIn = usePayIn(plan);
  const { earnings, payment, submit, dialog } = payIn;
  const isAmount = tab === 'Amount';

  return (
    <>
      <Sheet
        scroll={isAmount}
        footer={
          isAmount && earnings !== undefined ? (
            <Button label="Submit" isLoad={payment.busy} onPress={submit} />
          ) : undefined
        }
      >
        <Tabs tabs={['Amount', 'Reports']} active={tab} onChange={setTab} />
        {isAmount ? <Amounts plan={plan} {...payIn} /> : <Reports plan={plan} />}
      </Sheet>
      {dialog}
    </>
  );
}

function Amounts(props: { plan: PlanName } & ReturnType<typeof usePayIn>) {
  const { plan, form, compute, earnings, accepted, setAccepted, payment } = props;
  const { minimum, maturity } = plans[plan];
  const isComputed = earnings !== undefined;
  return (
    <>
      <Form form={form} disabled={payment.busy} onSubmit={compute} />
      <Txt size={13} color="text13" center>
        Note: {minimum}
      </Txt>
      <Radios label="Choose Maturity" options={{ YEARLY: maturity }} value="YEARLY" />
      <Button
        {...(isComputed && buttons.light)}
        label="Compute"
        isLoad={form.busy}
        disabled={payment.busy}
        onPress={compute}
      />
      {isComputed ? (
        <>
          <Rows rows={[['Earnings', earnings]]} />
          <Form form={payment.form} />
          <Terms plan={plan} accepted={accepted} onChange={setAccepted} disabled={payment.busy} />
        </>
      ) : null}
    </>
  );
}
