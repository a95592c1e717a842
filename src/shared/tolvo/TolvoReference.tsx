import type { ReactNode } from 'react';
import { useForm } from '@/components/form/useForm';
import { withoutNulls } from '@/core/api/withoutNulls';
import { errorText } from '@/core/errors';
import type { RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { PartnerPage } from '../remittance/PartnerPage';
import { SearchRow } from '../remittance/SearchRow';
import type { Transfer, TransferReply } from './transfer';

type Props = {
  definition: RequestDefinition<{ referenceID: string }, { DATA: TransferReply }>;
  isFound: (reply: TransferReply) => boolean;
  /** For a refusal without words of its own. */
  refused: string;
  /** No further search begins until the promise that this returns is settled. */
  onFound: (transfer: Transfer) => unknown;
  children: ReactNode;
};

/** Looks up the reference that a Tolvo customer brings. */
export function TolvoReference({ definition, isFound, refused, onFound, children }: Props) {
  const check = useRequest(definition);
  const form = useForm([
    {
      key: 'refNo',
      label: 'Reference Number',
      icon: 'hashtag',
      filter: Validators.numberWithLetters,
    },
  ]);

  async function search(referenceID: string) {
    const given = (await check.send({ referenceID }))?.DATA;
    const reply = withoutNulls(given);
    if (!reply) return;
    if (given?.result && isFound(reply)) await onFound(given.result);
    else form.setErrors({ refNo: errorText(reply.error || refused) });
  }

  return (
    <PartnerPage title="Tolvo Check Reference" logo="tolvo">
      <SearchRow form={form} onSearch={({ refNo }) => search(refNo)} />
      {children}
    </PartnerPage>
  );
}
