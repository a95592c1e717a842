import { Validators } from '@/core/validators';
import { ClientForm, clientFields, type PartyName } from './ClientForm';
import type { RemittanceClient } from './clients';
import { RecordView } from './RecordView';

const filter = Validators.letterOnlyWithSpace;

const names = {
  first: { ...clientFields.first, filter },
  last: { ...clientFields.last, filter },
};

const fields = {
  Sender: { ...names, mobile: { ...clientFields.mobile, kind: 'number', maxLength: 11 } },
  Beneficiary: names,
} as const;

type FormProps = {
  party: PartyName;
  middleLabel?: string;
  onRegistered: (client: RemittanceClient) => void;
};

/** The registration of Western Union's send and payout. */
export function WesternClientForm({ middleLabel = 'Middle Name Optional', ...props }: FormProps) {
  const middle = { ...clientFields.middle, label: middleLabel, filter };
  return <ClientForm {...props} fields={{ ...fields[props.party], middle }} />;
}

type RecordProps = {
  party: PartyName;
  client?: RemittanceClient;
  /** After a registration; else the button leads back. */
  onContinue?: () => void;
};

export const WesternRecord = ({ party, client = {}, onContinue }: RecordProps) => (
  <RecordView
    title="Transaction Summary"
    above={[['Partner', 'Western Union']]}
    heading={party}
    rows={[
      ['First Name', client.fname],
      !!client.mname && ['Middle Nmae', client.mname],
      ['Last Name', client.lname],
      ['Birth Date', client.bdate],
      ['Address', client.address],
      ['Country', client.nationality || 'Philippines'],
      ['Email Address', client.email],
      ['Mobile Number', client.mobileno],
    ]}
    onContinue={onContinue}
  />
);
