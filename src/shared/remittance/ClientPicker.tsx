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
  /** Replaces the title "Search results", but is shown only once a search has a reply. */
  resultsTitle?: string;
  /** Content above the search field. */
  children?: ReactNode;
  /** Label of the search field. */
  label: string;
  filter?: (text: string) => string;
  excluded?: RemittanceClient;
  /** If set, clearing the search text keeps the selected client. */
  keepSelection?: boolean;
  /** If set, an alert shows why a search has failed, not the list. */
  errorsAsAlert?: boolean;
  missingMessage: string;
  onNew: () => void;
  onNext: (client: RemittanceClient) => void;
  busy?: boolean;
  onCancel: () => void;
};

/** Props for a `PersonPicker` that lists clients. */
export const clientListProps = {
  row: ({ fullname, mobileno, address }: RemittanceClient) => ({
    title: fullname ?? '',
    rightText: mobileno ?? '',
    detail: address ?? '',
  }),
  idOf: ({ ids, loyaltycardno }: RemittanceClient) => ids || loyaltycardno,
};

export function ClientPicker(props: Props) {
  const {
    children,
    resultsTitle,
    label,
    filter,
    excluded,
    keepSelection,
    errorsAsAlert,
    onNew,
    ...page
  } = props;
  const [text, setText] = useState('');
  const search = usePersonSearch(
    remittanceClientRequests.searchClient,
    ({ result }) =>
      excluded && Array.isArray(result)
        ? result.filter(
            (one) =>
              !one || clientListProps.idOf(one) !== (clientListProps.idOf(excluded) || excluded),
          )
        : result,
    { silent: !errorsAsAlert },
  );

  function changeText(typed: string) {
    const search_key = filter ? filter(typed) : typed;
    if (search_key === text) return;
    setText(search_key);
    if (search_key) search.find({ search_key });
    else search.clear({ keepSelection });
  }

  return (
    <PersonPicker
      {...page}
      search={search}
      resultsTitle={resultsTitle ?? 'Search results'}
      titleBeforeSearch={resultsTitle ? undefined : 'Search results'}
      {...clientListProps}
    >
      {children}
      <View style={styles.row}>
        <SearchField label={label} value={text} onChangeText={changeText} />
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
