import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SearchField } from '@/components/form/SearchField';
import type { PictureName } from '@/core/images';
import { type RemittanceClient, remittanceClientRequests } from './clients';
import { PersonPicker, type PickerTabs } from './PersonPicker';
import { usePersonSearch } from './usePersonSearch';

type Props = {
  title?: string;
  logo?: PictureName;
  tabs?: PickerTabs;
  /** Stands over the rows, and only there, in place of the usual caption. */
  found?: string;
  /** Stands above the search field. */
  children?: ReactNode;
  /** Of the search field. */
  label: string;
  filter?: (text: string) => string;
  /** Is never offered. */
  without?: RemittanceClient;
  /** The choice outlasts an emptied search text. */
  keepsChoice?: boolean;
  missingMessage: string;
  onNew: () => void;
  onNext: (client: RemittanceClient) => void;
  busy?: boolean;
  onCancel: () => void;
};

/** How a `PersonPicker` shows clients and tells them apart. */
export const clientListProps = {
  row: ({ fullname = '', mobileno, address }: RemittanceClient) => ({
    title: fullname,
    rightText: mobileno,
    detail: address,
  }),
  idOf: ({ ids, loyaltycardno }: RemittanceClient) => ids || loyaltycardno,
};

/** The person picker over the registered clients, who are searched while one types. */
export function ClientPicker(props: Props) {
  const { children, found, label, filter, without, keepsChoice, onNew, ...page } = props;
  const [text, setText] = useState('');
  const search = usePersonSearch(remittanceClientRequests.searchClient, ({ result }) =>
    without && Array.isArray(result)
      ? result.filter(
          (one) => !one || clientListProps.idOf(one) !== (clientListProps.idOf(without) || without),
        )
      : result,
  );

  function type(typed: string) {
    const search_key = filter ? filter(typed) : typed;
    if (search_key === text) return;
    setText(search_key);
    if (search_key) search.find({ search_key });
    else search.clear({ keepsChoice });
  }

  return (
    <PersonPicker
      {...page}
      search={search}
      resultsTitle={found ?? 'Search results'}
      titleBeforeSearch={found ? undefined : 'Search results'}
      {...clientListProps}
    >
      {children}
      <View style={styles.row}>
        <SearchField label={label} value={text} onChangeText={type} />
        <Button
          {...buttonVariants.light}
          icon="add"
          label="New"
          height={48}
          fontSize={14}
          onPress={onNew}
        />
      </View>
    </PersonPicker>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 12 } });
