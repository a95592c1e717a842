import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { errorText } from '@/core/errors';
import type { QueryState } from '@/core/requests/useRequest';
import { Txt } from '../basics/Txt';
import { Loading } from '../dialogs/Loading';
import { RefreshButton } from './RefreshFailed';

export type EmptyStateProps = {
  /** The query that loads the content, as `useQuery` returns it. */
  query?: QueryState;
  /** Shown if the query has succeeded without content. */
  empty?: string | ReactElement;
  /** Completes the message "We could not load …". */
  contents?: string;
  /**
   * Set this if there are items, but none that match the search. `empty` is then shown even if the
   * query is loading or has failed.
   */
  hasHiddenItems?: boolean;
};

/** Replaces content that is loading, could not be loaded or is empty. */
export function EmptyState({
  query = {},
  empty = 'Nothing here yet.',
  contents = 'this list',
  hasHiddenItems,
}: EmptyStateProps) {
  const { busy = false, error, silent, refetch }: QueryState = hasHiddenItems ? {} : query;
  const failure = silent ? errorText(error) : `We could not load ${contents}.`;
  const message = error ? failure : empty;
  return (
    <View style={styles.place}>
      {busy ? null : (
        <>
          {typeof message === 'string' ? (
            <Txt color="text13" center>
              {message}
            </Txt>
          ) : (
            message
          )}
          {refetch ? <RefreshButton onPress={refetch} /> : null}
        </>
      )}
      <Loading isLoading={busy} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    minHeight: 120,
    padding: 24,
  },
});
