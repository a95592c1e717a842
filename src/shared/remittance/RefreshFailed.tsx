import { Button, buttons } from '@/components/basics/Button';

/** Of `useReply`. */
type Asked = { error?: unknown; ask: () => void };

/** A way to ask again for the lists of a form; it shows only while one of them has failed. */
export function RefreshFailed({ lists }: { lists: readonly Asked[] }) {
  const failed = lists.filter(({ error }) => error);
  if (failed.length === 0) return null;

  function refresh() {
    for (const { ask } of failed) ask();
  }

  return <Button {...buttons.light} label="Refresh" height={44} onPress={refresh} />;
}
