import { useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { RadioGroup } from '@/components/form/RadioGroup';
import { DetailRows } from '@/components/lists/DetailRows';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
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
      <ScreenLayout
        scroll={isAmount}
        footer={
          isAmount && earnings !== undefined ? (
            <Button label="Submit" isLoad={payment.busy} onPress={submit} />
          ) : undefined
        }
      >
        <Tabs tabs={['Amount', 'Reports']} active={tab} onChange={setTab} />
        {isAmount ? <Amounts plan={plan} {...payIn} /> : <Reports plan={plan} />}
      </ScreenLayout>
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
      <RadioGroup label="Choose Maturity" options={{ YEARLY: maturity }} value="YEARLY" />
      <Button
        {...(isComputed && buttonVariants.light)}
        label="Compute"
        isLoad={form.busy}
        disabled={payment.busy}
        onPress={compute}
      />
      {isComputed ? (
        <>
          <DetailRows rows={[['Earnings', earnings]]} />
          <Form form={payment.form} />
          <Terms plan={plan} accepted={accepted} onChange={setAccepted} disabled={payment.busy} />
        </>
      ) : null}
    </>
  );
}
