import { useState } from 'react';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Checkbox } from '@/components/form/Checkbox';
import { formatPhp } from '@/core/money';
import { Section } from '../Section';
import { useBooking } from './BookingProvider';
import { FillSpace } from './Layout';
import { PurchaseDialog } from './PurchaseDialog';
import { getComputation } from './rules';

const reminders = {
  'Cash Handling': [
    'This service will allow Participating Driver collect or deliver payment in your behalf',
    '1. When you require to make the Participating Driver go back to you, make a round trip or simply book your last stop with your location',
    '2. Input the correct recipient/customer name and contact number per stop',
    '3. Please limit cash handling amount to P1,500 or less.',
  ],
  'Purchase Service': [
    'This service will allow Participating Driver Purchase in your behalf such as food, clothing accessories, groceries and other necessary items as long as not included in the list of prohibited items',
    '1. Limit purchase up to worth Php 1,500.00 or less',
    '2. Input the correct Purchase amount in the special instruction box.',
  ],
};

type Topic = keyof typeof reminders;

export function AddService() {
  const { keys, set } = useBooking();
  const { cashHandlingFee, purchaseServiceFee } = getComputation(keys);
  const [isListing, setListing] = useState(false);
  const [topic, setTopic] = useState<Topic>();
  return (
    <Section title="Additional Services" center>
      <ServiceRow
        label="Cash Handling"
        checked={keys.setCashHandlingEnable}
        fee={cashHandlingFee}
        onChange={(setCashHandlingEnable) => set({ setCashHandlingEnable })}
        onInfo={() => setTopic('Cash Handling')}
      />
      <ServiceRow
        label="Purchase(Pabili) Service"
        checked={keys.setPurchaseEnable}
        fee={purchaseServiceFee}
        onChange={(isOn) => (isOn ? setListing(true) : set({ setPurchaseEnable: false }))}
        onInfo={() => setTopic('Purchase Service')}
      />
      <PurchaseDialog
        visible={isListing}
        onSetPurchase={() => set({ setPurchaseEnable: true })}
        onClose={() => setListing(false)}
      />
      {topic ? <CAReminder topic={topic} onOk={() => setTopic(undefined)} /> : null}
    </Section>
  );
}

type RowProps = {
  label: string;
  checked: boolean;
  fee: number;
  onChange: (checked: boolean) => void;
  onInfo: () => void;
};

const ServiceRow = ({ fee, onInfo, ...checkbox }: RowProps) => (
  <SideBySide gap={4}>
    <FillSpace>
      <Checkbox {...checkbox} />
    </FillSpace>
    <IconButton icon="info" label={`About ${checkbox.label}`} size={20} onPress={onInfo} />
    <Txt size={13} weight="medium" style={{ minWidth: 76, textAlign: 'right' }}>
      {formatPhp(fee)}
    </Txt>
  </SideBySide>
);

function CAReminder({ topic, onOk }: { topic: Topic; onOk: () => void }) {
  const [description, ...lines] = reminders[topic];
  return (
    <Dialog title={topic} onClose={onOk} buttons={[{ label: 'BACK', onPress: onOk }]}>
      <Picture name="reminder" width="100%" height={96} />
      <Txt size={13} center>
        {description}
      </Txt>
      <Txt weight="bold">Reminders:</Txt>
      {lines.map((line) => (
        <Txt key={line} size={13}>
          {line}
        </Txt>
      ))}
    </Dialog>
  );
}
