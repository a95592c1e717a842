import { Button, buttonVariants } from '../basics/Button';

/** Of `useQuery`. */
type Asked = { error?: unknown; refetch: () => void };

/** A way to ask again for the lists of a form; it shows only while one of them has failed. */
export function RefreshFailed({ lists }: { lists: readonly Asked[] }) {
  const failed = lists.filter(({ error }) => error);
  if (failed.length === 0) return null;

  function refresh() {
    for (const { refetch } of failed) refetch();
  }

  return <Button {...buttonVariants.light} label="Refresh" height={44} onPress={refresh} />;
}
