import type { Row } from '@/components/lists/DetailRows';
import { joinTrimmed } from '@/shared/remittance/people';
import { RecordView } from '@/shared/remittance/RecordView';
import type { BankReceiverRecord, Parties } from './records';

const rowsOf = (role: string, person: BankReceiverRecord): Row[] => [
  [`${role} ID`, person.id],
  ['First Name', person.fname],
  ['Middle Name', person.mname],
  ['Last Name', person.lname],
  ['Birth Date', person.birthdate],
  ['Address', joinTrimmed(person.address, person.addressBrgy, person.addressCity, person.province)],
  ['Email Address', person.emailadd],
  ['Mobile Number', person.mobileno],
];

export function BankSenderInfo({ senderDetails: sender }: Pick<Parties, 'senderDetails'>) {
  const rows = rowsOf('Sender', {
    ...sender,
    birthdate: sender.birthDate,
    emailadd: sender.emailAdd,
    mobileno: String(sender.mobile ?? '').replace(/^9/, '09'),
  });
  return <RecordView title="Sender Details" rows={rows} />;
}

export function ReceiverInfo({ receiverDetails }: Pick<Parties, 'receiverDetails'>) {
  return <RecordView title="Receiver Details" rows={rowsOf('Receiver', receiverDetails)} />;
}
