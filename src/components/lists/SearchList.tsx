import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounced } from '@/core/useDebounced';
import { SideBySide } from '../basics/SideBySide';
import { SearchField } from '../form/SearchField';
import { List, type ListProps } from './List';

type Props<Item> = ListProps<Item> & {
  searchIn: (item: Item) => string;
  placeholder?: string;
  notFound?: string;
};

export function SearchList<Item>({
  searchIn,
  placeholder = 'Search',
  notFound = 'No results found.',
  ...list
}: Props<Item>) {
  const [search, setSearch] = useState('');
  const searchText = useDebounced(search).trim().toLowerCase();
  const found = searchText
    ? list.items.filter((item) => searchIn(item).toLowerCase().includes(searchText))
    : list.items;
  const hasHiddenItems = list.items.length > found.length;
  return (
    <View style={styles.list}>
      <SideBySide>
        <SearchField label={placeholder} value={search} onChangeText={setSearch} />
      </SideBySide>
      {/* Mount a new list for each search: `FlashList` fails if removed rows report their size. */}
      <List
        {...list}
        key={searchText}
        items={found}
        empty={hasHiddenItems ? notFound : list.empty}
        hasHiddenItems={hasHiddenItems}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, gap: 12 } });
