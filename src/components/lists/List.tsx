/*
 * Shows items in a `FlashList`, in one or more columns, and covers loading, failure and emptiness.
 * Items are first cut into lines, so `FlashList` handles one entry per line whatever the number of
 * columns. The query drives the empty state, the pull to refresh and an error text above items
 * that are already there.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { errorText } from '@/core/errors';
import { RefreshControl } from '@/platform/RefreshControl';
import { Txt } from '../basics/Txt';
import { Cell } from './Cell';
import { EmptyState, type EmptyStateProps } from './EmptyState';
import { ListRow, type ListRowContent } from './ListRow';
import { PressableItem } from './PressableItem';

export type ListProps<Item> = EmptyStateProps & {
  items: readonly Item[];
  /** Texts for the usual row, or an element of your own. */
  renderRow: (item: Item) => ListRowContent | ReactElement;
  onPress?: (item: Item) => void;
  /** If set, one item of the list can be chosen. */
  isSelected?: (item: Item) => boolean;
  columns?: number;
  /**
   * Not called while there are no items.
   */
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  header?: ReactElement;
  footer?: ReactElement;
};

/** Fills the space in its parent. */
export function List<Item>(props: ListProps<Item>) {
  const { items, renderRow, onPress, isSelected, columns = 1, header, footer } = props;
  const { query, empty, contents, hasHiddenItems, onEndReached, onEndReachedThreshold } = props;
  const { busy = false, error, silent, refetch } = query ?? {};
  const hasItems = items.length > 0;
  const emptyState = <EmptyState {...{ query, empty, contents, hasHiddenItems }} />;
  // With a header, the list is drawn even without items, so that the header stays visible and the
  // same empty state appears below it.
  if (!hasItems && !header) return emptyState;

  // `selected` stays undefined without `isSelected`, because even false would make the row a radio
  // button.
  const renderEntry = (item: Item) => (
    <Entry
      content={renderRow(item)}
      selected={isSelected?.(item)}
      onPress={onPress && (() => onPress(item))}
    />
  );
  // Every line gets a cell for each column, even where items run out. With 7 items in 3 columns,
  // the last line has one item and two empty cells, so that item keeps a third of the width.
  const columnIndexes = Array.from({ length: columns }, (_, index) => index);

  // The refresh spinner needs items to be there, since `EmptyState` shows its own loading sign
  // when there are none.
  return (
    <View style={styles.fill} role={isSelected && 'radiogroup'}>
      {hasItems && silent && error ? (
        <Txt color="text13" center style={styles.error}>
          {errorText(error)}
        </Txt>
      ) : null}
      <FlashList
        data={linesOf(items, columns)}
        CellRendererComponent={Cell}
        contentContainerStyle={styles.rows}
        extraData={isSelected}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          refetch && <RefreshControl refreshing={busy && hasItems} onRefresh={refetch} />
        }
        onEndReached={hasItems ? onEndReached : undefined}
        onEndReachedThreshold={onEndReachedThreshold}
        ListHeaderComponent={header}
        ListEmptyComponent={emptyState}
        ListFooterComponent={footer}
        renderItem={({ item: line }) => {
          if (columns === 1) return renderEntry(line[0]);
          return (
            <View style={styles.line}>
              {columnIndexes.map((index) => (
                <View key={index} style={styles.cell}>
                  {index < line.length ? renderEntry(line[index]) : null}
                </View>
              ))}
            </View>
          );
        }}
      />
    </View>
  );
}

/**
 * Five items in two columns give 3 lines: two items, two items and one. No items give no lines,
 * which makes `FlashList` show its empty component. `columns` must be a whole number of at least
 * 1.
 */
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
  // React elements have a `props` key and the texts for a usual row do not; `ListRowContent` must
  // therefore never get a field of that name.
  if (!('props' in content)) return <ListRow {...content} selected={selected} onPress={onPress} />;
  // Without `onPress` an element is returned as it is, and `selected` has no effect on it.
  if (!onPress) return content;
  return (
    <PressableItem selected={selected} onPress={onPress} style={styles.entry}>
      {content}
    </PressableItem>
  );
}

/**
 * `entry` grows so that the pressable area fills its cell when a neighbour on the line is taller.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 120 },
  rows: { paddingBottom: 24 },
  line: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1, minWidth: 0 },
  entry: { flexGrow: 1 },
  error: { paddingBottom: 12 },
});
