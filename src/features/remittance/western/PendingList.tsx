/*
 * Lists pending Western Union payouts as cards, each with a link that asks the server for the
 * current status of that payout. The answer goes into local state, and the dialog is open for as
 * long as that state holds a text. Closing the dialog empties the state again.
 */
import { useState } from 'react';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { Loading } from '@/components/dialogs/Loading';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { joinTrimmed } from '@/shared/remittance/people';
import {
  TransactionCard,
  WesternTransactionList,
} from '@/shared/remittance/WesternTransactionList';
import { requests } from './requests';

/** Checking a payout's status only shows a message: the list stays as it is. */
export function PendingList() {
  const status = useRequest(requests.WesternUnionCheckStatus);
  const { press } = useOnePress();
  const [message, setMessage] = useState<string>();

  // All cards share one request and one `check` key, so the loading indicator stands for the whole
  // list and not for a single card. When no reply comes back, no message is set and the dialog
  // stays closed.
  const check = (trackno?: string) =>
    press('check', async () => {
      const reply = await status.send({ trackno });
      if (reply) setMessage(messageOr(reply.M, 'No status available yet.'));
    });

  // `status` comes after the spread and so replaces the item's own value: each card reads
  // `PENDING`. The item's status still counts for `isBlue`, which is set for `ONGOING`.
  return (
    <>
      <WesternTransactionList
        definition={requests.WesternUnionPayoutFetchPending}
        empty="No Pending Transaction"
        card={({ sender, beneficiary, ...item }) => (
          <TransactionCard
            {...item}
            status="PENDING"
            isBlue={item.status === 'ONGOING'}
            sender_name={joinTrimmed(sender?.fname, sender?.lname)}
            beneficiary_name={joinTrimmed(beneficiary?.fname, beneficiary?.lname)}
            link={{ label: 'Check Status', onPress: () => check(item.trackingNumber) }}
          />
        )}
      />
      <Loading isLoading={status.busy} />
      <Dialog visible={!!message} message={message} onClose={() => setMessage(undefined)} />
    </>
  );
}
