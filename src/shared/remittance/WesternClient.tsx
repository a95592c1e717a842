import { ClientForm } from './ClientForm';
import { type PartyName, westernChanges } from './clientFields';
import type { RemittanceClient } from './clients';
import { RecordView } from './RecordView';

type FormProps = {
  party: PartyName;
  middleLabel?: string;
  onRegistered: (client: RemittanceClient) => void;
};

export function WesternClientForm({ middleLabel, ...props }: FormProps) {
  return <ClientForm {...props} fields={westernChanges(props.party, middleLabel)} />;
}

type RecordProps = {
  party: PartyName;
  client?: RemittanceClient;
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
