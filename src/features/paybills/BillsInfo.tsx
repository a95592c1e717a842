import { useState } from 'react';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { MoreLink } from './Caption';

/** The middle part of each reminder is bold. */
const reminders = [
  ['Customer needs to present their ', 'Statement of Account (SOA)', ' over-the-counter.'],
  ['Inform the customers of the ', 'Three (3) days', ' posting of bills payment transaction.'],
  [
    'Accept Cash payments from customers or subscribers if a Statement of Account/Billing from specific biller institution is presented provided such payment is in',
    ' Full (No partial), Exact amount (No rounding off), Not overdue and Without any arrears such as with Disconnection notice and/or Unpaid previous bill.',
  ],
  [
    'After every transaction,',
    ' download and print Acknowledgement Receipt. ',
    'Original copy of the acknowledgement receipt will be issued to the customer as proof of payment.',
  ],
];

function Reminder({ parts: [before, bold, after] }: { parts: string[] }) {
  return (
    <Txt size={13} color="text9">
      • {before}
      <Strong>{bold}</Strong>
      {after}
    </Txt>
  );
}

export function BillsInfo() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <InfoBox
        title="IMPORTANT REMINDERS"
        logo="bills"
        footer={<MoreLink label="Read all reminders" onPress={() => setOpen(true)} />}
      >
        <Reminder parts={reminders[0]} />
        {'\n'}
        <Reminder parts={reminders[1]} />
      </InfoBox>
      <Dialog visible={isOpen} onClose={() => setOpen(false)}>
        {reminders.map((parts) => (
          <Reminder key={parts[0]} parts={parts} />
        ))}
      </Dialog>
    </>
  );
}
