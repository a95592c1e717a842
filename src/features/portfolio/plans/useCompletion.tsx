import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { stayOnPage } from '@/components/payment/afterPayment';
import type { Completion } from './ledger';

const title = 'Transaction Complete';

const linesOf = ({ M, TN }: Completion) => [
  M || 'No Message',
  `Tracking No.: ${TN || 'No Tracking No.'}`,
];

/**
 * Shows the tracking number after a pay-in or payout: pass `onSuccess` to `usePayment`, and render
 * `dialog`.
 */
export function useCompletion(onOkay: () => void) {
  const [lines, setLines] = useState<string[]>();

  function close() {
    setLines(undefined);
    onOkay();
  }

  return {
    onSuccess: (reply: Completion) =>
      stayOnPage({ title, message: linesOf(reply).join('\n') }, () => setLines(linesOf(reply))),
    dialog: lines ? (
      <Dialog
        title={title}
        message={lines[0]}
        onClose={close}
        buttons={[{ label: 'Okay', primary: true, onPress: close }]}
      >
        <Txt weight="semibold" color="text12" center selectable>
          {lines[1]}
        </Txt>
      </Dialog>
    ) : null,
  };
}
