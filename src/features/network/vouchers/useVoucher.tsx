import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { describeError, showError } from '@/core/errors';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert, askYesNo } from '@/platform/alert';
import { describeVoucher } from '../requests';

type DialogText = readonly [title: string, message: string];

type Options = {
  question: DialogText;
  success: DialogText;
  /** Called after the success message, or if the outcome is unknown: the list may have changed. */
  onDone: () => void;
};

/**
 * Claims a voucher or converts it to points. The screen must render `dialog`, which shows the
 * success.
 */
export function useVoucher<Body extends { voucher_id?: string }>(
  definition: RequestDefinition<Body, unknown>,
  { question, success, onDone }: Options,
) {
  const { attempt, busy } = useRequest(definition);
  const { press } = useOnePress();
  const [isDone, setDone] = useState(false);
  const isMounted = useIsMounted();

  async function submit(args: Arguments<Body>) {
    if (!(await askYesNo(...question))) return;
    const { reply, error } = await attempt(...args);
    const voucher = describeVoucher(args[0] ?? {});
    if (error) showError(isMounted() ? error : describeError(error, voucher));
    if (isOutcomeUnknown(error) && isMounted()) onDone();
    if (!reply) return;
    if (isMounted()) setDone(true);
    else alert(success[0], `${voucher}: ${success[1]}`);
  }

  function close() {
    setDone(false);
    onDone();
  }

  return {
    start: (...body: Arguments<Body>) => press('spend', () => submit(body)),
    busy,
    dialog: (
      <Dialog
        visible={isDone}
        title={success[0]}
        onClose={close}
        buttons={[{ label: 'Ok', primary: true, onPress: close }]}
      >
        <Picture name="cashincompleted" size={80} style={styles.picture} />
        <Txt center>{success[1]}</Txt>
      </Dialog>
    ),
  };
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
