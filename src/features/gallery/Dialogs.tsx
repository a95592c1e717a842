import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { ImageViewer } from '@/components/dialogs/ImageViewer';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useTransactionOtpFlow } from '@/components/otp/useTransactionOtpFlow';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { ApiConfig } from '@/core/api/config';
import { Images } from '@/core/images';
import { alert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { pause } from '@/platform/pause';
import { useOnForeground } from '@/platform/useOnForeground';

const samples = (['id_approved', 'hotel_img', 'prima_gold'] as const).map((name) =>
  Images.get(name),
);
const wait = () => pause(2000);

export function Dialogs() {
  const [open, setOpen] = useState<'note' | 'question' | 'picture'>();
  const [outcomes, setOutcomes] = useState<string[]>([]);
  const payment = useTransactionOtpFlow();
  const transfer = useSmsCheck();
  const close = () => setOpen(undefined);
  const addOutcome = (outcome: string) => setOutcomes((all) => [...all, outcome]);

  useOnForeground(() => addOutcome('Welcome back'));

  async function leave() {
    addOutcome((await openLink(ApiConfig.helpdesk)) ? 'The page opened' : 'No page opened');
  }

  async function pay() {
    const accepted = await payment.confirm({ transpass: 'Secret#1', type: 'bills payment' });
    addOutcome(accepted ? `Paid with ${accepted.code}` : 'Nothing was paid');
  }

  async function send() {
    addOutcome((await transfer.verifyIfNeeded()) ? 'Transfer may go on' : 'No transfer');
  }

  return (
    <ScreenLayout title="Dialogs">
      <Button
        label="Alerts"
        onPress={() => ['First', 'Second'].map((text) => alert('Notice', text))}
      />
      <Button label="Note" onPress={() => setOpen('note')} />
      <Button label="Question" onPress={() => setOpen('question')} />
      <Button label="Picture" onPress={() => setOpen('picture')} />
      <Button label="Outside page" onPress={leave} />
      <Button label="Pay with a code" onPress={pay} />
      <Button label="Check by SMS" isLoad={transfer.busy} onPress={send} />
      {outcomes.map((outcome, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: outcomes are only ever added
        <Txt key={index}>{outcome}</Txt>
      ))}
      <Dialog visible={open === 'note'} message="A message with one button." onClose={close} />
      <Dialog
        visible={open === 'question'}
        message="Are you sure you want to cancel?"
        onClose={close}
        buttons={[
          {
            label: 'Yes',
            onPress: () =>
              wait()
                .then(() => addOutcome('Cancelled'))
                .then(close),
          },
          { label: 'No', onPress: close },
        ]}
      />
      <ImageViewer visible={open === 'picture'} images={samples} onClose={close} />
      {payment.dialogs}
      {transfer.dialog}
    </ScreenLayout>
  );
}
