import type { QueryState } from '@/core/requests/useRequest';
import { Button, buttonVariants } from '../basics/Button';

/** A "Refresh" button, shown only if some of a form's lists of options could not be loaded. */
export function RefreshFailed({ lists }: { lists: readonly QueryState[] }) {
  const failed = lists.filter(({ error }) => error);
  if (failed.length === 0) return null;

  function refresh() {
    for (const { refetch } of failed) refetch?.();
  }

  return <RefreshButton onPress={refresh} />;
}

export const RefreshButton = ({ onPress }: { onPress: () => void }) => (
  <Button {...buttonVariants.light} label="Refresh" height={44} onPress={onPress} />
);
