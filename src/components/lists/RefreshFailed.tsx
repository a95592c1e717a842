import { Button, buttonVariants } from '../basics/Button';

/** The result of `useQuery`. */
type Asked = { error?: unknown; refetch: () => void };

/** Fetches the lists of a form again; shown only if one of them failed to load. */
export function RefreshFailed({ lists }: { lists: readonly Asked[] }) {
  const failed = lists.filter(({ error }) => error);
  if (failed.length === 0) return null;

  function refresh() {
    for (const { refetch } of failed) refetch();
  }

  return <Button {...buttonVariants.light} label="Refresh" height={44} onPress={refresh} />;
}
