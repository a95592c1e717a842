import type { PartyName } from '@/shared/remittance/ClientForm';
import type { RemittanceClient } from '@/shared/remittance/clients';
import { Party } from '@/shared/remittance/PersonPicker';

export type Parties = { sender: RemittanceClient; beneficiary: RemittanceClient };

type Props = { party: PartyName; client: RemittanceClient; onMore: () => void };

/** A client by name, with the way to the whole record. */
export const ClientParty = ({ party, client, onMore }: Props) => (
  <Party title={`${party} Details`} rows={[[`${party} Name`, client.fullname]]} onMore={onMore} />
);
