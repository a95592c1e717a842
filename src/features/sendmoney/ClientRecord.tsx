import type { PartyName } from '@/shared/remittance/clientFields';
import { clientRows, type RemittanceClient } from '@/shared/remittance/clients';
import { RecordView } from '@/shared/remittance/RecordView';

type Props = {
  partner: string;
  party: PartyName;
  client?: RemittanceClient;
  /** Called by "Continue", which otherwise goes back one page. */
  onContinue?: () => void;
};

export const ClientRecord = ({ partner, party, client, onContinue }: Props) => (
  <RecordView
    title="Transaction Summary"
    above={[['Partner', partner]]}
    heading={party}
    rows={clientRows(client)}
    onContinue={onContinue}
  />
);
