import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { Button, buttonVariants } from '../basics/Button';
import { Txt } from '../basics/Txt';
import { Loading } from '../dialogs/Loading';
import { Cell } from './Cell';
import { ListRow, type ListRowContent } from './ListRow';
import { PressableItem } from './PressableItem';

export type ListProps<Item> = {
  items: readonly Item[];
  /** Texts for the usual row, or an element of your own. */
  renderRow: (item: Item) => ListRowContent | ReactElement;
  onPress?: (item: Item) => void;
  /** If set, one item of the list can be chosen. */
  isSelected?: (item: Item) => boolean;
  columns?: number;
  loading?: boolean;
  /** A text or an element for an empty list, shown once loading has finished. */
  empty?: string | ReactElement;
  onRefresh?: () => void;
  /** Loads the next page, when the end is `onEndReachedThreshold` list heights away. */
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  /** Scrolls with the items, and is also shown above an empty list. */
  header?: ReactElement;
  footer?: ReactElement;
};

/** A list of any length, which fills the space in its parent. */
export function List<Item>(props: ListProps<Item>) {
  const { items, renderRow, onPress, isSelected, columns = 1, header, footer } = props;
  const { loading = false, empty, onRefresh, onEndReached, onEndReachedThreshold } = props;
  const hasItems = items.length > 0;
  const emptyState = <EmptyState loading={loading} empty={empty} onRefresh={onRefresh} />;
  if (!hasItems && !header) return emptyState;

  const entry = (item: Item) => (
    <Entry
      content={renderRow(item)}
      selected={isSelected?.(item)}
      onPress={onPress && (() => onPress(item))}
    />
  );
  const places = Array.from({ length: columns }, (_, place) => place);

  return (
    <View style={styles.fill} role={isSelected && 'radiogroup'}>
      <FlashList
        data={linesOf(items, columns)}
        CellRendererComponent={Cell}
        contentContainerStyle={styles.rows}
        extraData={isSelected}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          onRefresh && <RefreshControl refreshing={loading && hasItems} onRefresh={onRefresh} />
        }
        onEndReached={hasItems ? onEndReached : undefined}
        onEndReachedThreshold={onEndReachedThreshold}
        ListHeaderComponent={header}
        ListEmptyComponent={emptyState}
        ListFooterComponent={footer}
        renderItem={({ item: line }) => {
          if (columns === 1) return entry(line[0]);
          return (
            <View style={styles.line}>
              {places.map((place) => (
                <View key={place} style={styles.cell}>
                  {place < line.length ? entry(line[place]) : null}
                </View>
              ))}
            </View>
          );
        }}
      />
    </View>
  );
}

export const linesOf = <Item,>(items: readonly Item[], columns: number) =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, line) =>
    items.slice(line * columns, (line + 1) * columns),
  );

type EntryProps = {
  content: ListRowContent | ReactElement;
  selected?: boolean;
  onPress?: () => void;
};

function Entry({ content, selected, onPress }: EntryProps) {
  if (!('props' in content)) return <ListRow {...content} selected={selected} onPress={onPress} />;
  if (!onPress) return content;
  return (
    <PressableItem selected={selected} onPress={onPress} style={styles.entry}>
      {content}
    </PressableItem>
  );
}

type EmptyStateProps = Pick<ListProps<unknown>, 'empty' | 'onRefresh'> & { loading?: boolean };

/** Replaces content that is loading, missing or empty. */
export function EmptyState({
  loading = false,
  empty = 'Nothing here yet.',
  onRefresh,
}: EmptyStateProps) {
  return (
    <View style={[styles.fill, styles.empty]}>
      {loading ? null : (
        <>
          {typeof empty === 'string' ? (
            <Txt color="text13" center>
              {empty}
            </Txt>
          ) : (
            empty
          )}
          {onRefresh ? (
            <Button {...buttonVariants.light} label="Refresh" onPress={onRefresh} height={44} />
          ) : null}
        </>
      )}
      <Loading isLoading={loading} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 120 },
  rows: { paddingBottom: 24 },
  line: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1, minWidth: 0 },
  entry: { flexGrow: 1 },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
