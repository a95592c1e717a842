/*
 * Looks up a Tolvo reference number and hands the transfer it finds to the caller. `SearchRow`
 * submits the form to `search`, which sends the request and ends in one of three ways: nothing,
 * `onFound`, or an error at the field. What counts as found is left to `isFound`, so different
 * requests can share this page.
 */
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
  /**
   * Gets the reply without its nulls, and is asked only if the reply has a result.
   */
  isFound: (reply: TransferReply) => boolean;
  /** The message if Tolvo refuses the reference number without giving a reason. */
  refusalMessage: string;
  /** No other search can start until the returned promise settles. */
  onFound: (transfer: Transfer) => unknown;
  children: ReactNode;
};

export function TolvoReference({ definition, isFound, refusalMessage, onFound, children }: Props) {
  const check = useRequest(definition);
  const form = useForm([
    {
      key: 'refNo',
      label: 'Reference Number',
      icon: 'hashtag',
      filter: Validators.numberWithLetters,
      clearErrors: 'own',
    },
  ]);

  async function search(referenceID: string) {
    // Both forms of the reply are needed: the cleaned one for the checks and the error text, the
    // raw one for `onFound`, whose transfer must keep its nulls.
    const rawReply = (await check.send({ referenceID }))?.DATA;
    const reply = withoutNulls(rawReply);
    // `send` can yield no reply; the search then ends without setting an error at the field.
    if (!reply) return;
    // Awaiting `onFound` keeps the search pending until the caller's work is done.
    if (rawReply?.result && isFound(reply)) await onFound(rawReply.result);
    else form.setErrors({ refNo: errorText(reply.error || refusalMessage) });
  }

  return (
    <PartnerPage title="Tolvo Check Reference" logo="tolvo">
      <SearchRow form={form} onSearch={({ refNo }) => search(refNo)} />
      {children}
    </PartnerPage>
  );
}
