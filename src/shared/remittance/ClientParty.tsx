import type { PartyName } from './clientFields';
import type { RemittanceClient } from './clients';
import { Party } from './PersonPicker';

export type Parties = { sender: RemittanceClient; beneficiary: RemittanceClient };

type Props = { party: PartyName; client: RemittanceClient; onMore: () => void };

export const ClientParty = ({ party, client, onMore }: Props) => (
  <Party title={`${party} Details`} rows={[[`${party} Name`, client.fullname]]} onMore={onMore} />
);
