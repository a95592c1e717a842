import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { Button, buttons } from '../basics/Button';
import { Txt } from '../basics/Txt';
import { Loading } from '../dialogs/Loading';
import { ListRow, type ListRowContent } from './ListRow';

export type ListProps<Item> = {
  items: readonly Item[];
  /** What an entry shows: texts for the usual row, or an element of its own. */
  row: (item: Item) => ListRowContent | ReactElement;
  onPress?: (item: Item) => void;
  /** Given where one entry is to be chosen. */
  isChosen?: (item: Item) => boolean;
  loading?: boolean;
  /** Says or shows that there is nothing, once that is known. */
  empty?: string | ReactElement;
  onRefresh?: () => void;
  /** Asks for the next page, when the end is so many lengths of the list away. */
  onEnd?: () => void;
  ahead?: number;
  /** After the last entry. */
  footer?: ReactElement;
};

const isElement = (content: ListRowContent | ReactElement): content is ReactElement =>
  'props' in content;

/** A list of any length; it fills the place that its parent leaves. */
export function List<Item>(props: ListProps<Item>) {
  const {
    items,
    row,
    onPress,
    isChosen,
    loading = false,
    empty = 'Nothing to show yet.',
    onRefresh,
    onEnd,
    ahead,
    footer,
  } = props;

  if (items.length === 0)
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
              <Button {...buttons.light} label="Refresh" onPress={onRefresh} height={44} />
            ) : null}
          </>
        )}
        <Loading isLoading={loading} />
      </View>
    );

  return (
    <View style={styles.fill} role={isChosen && 'radiogroup'}>
      <FlashList
        data={items}
        contentContainerStyle={styles.rows}
        extraData={isChosen}
        keyboardShouldPersistTaps="handled"
        refreshControl={onRefresh && <RefreshControl refreshing={loading} onRefresh={onRefresh} />}
        onEndReached={onEnd}
        onEndReachedThreshold={ahead}
        ListFooterComponent={footer}
        renderItem={({ item }) => {
          const content = row(item);
          if (isElement(content)) return content;
          return (
            <ListRow
              {...content}
              chosen={isChosen?.(item)}
              onPress={onPress && (() => onPress(item))}
            />
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 120 },
  rows: { paddingBottom: 24 },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
