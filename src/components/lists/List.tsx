import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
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
  const { query, empty, contents, onEndReached, onEndReachedThreshold } = props;
  const { busy = false, refetch } = query ?? {};
  const hasItems = items.length > 0;
  const emptyState = <EmptyState query={query} empty={empty} contents={contents} />;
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
          refetch && <RefreshControl refreshing={busy && hasItems} onRefresh={refetch} />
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

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 120 },
  rows: { paddingBottom: 24 },
  line: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1, minWidth: 0 },
  entry: { flexGrow: 1 },
});
