import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { PartnerLogo } from '@/components/basics/PartnerLogo';
import { Txt } from '@/components/basics/Txt';
import { Loading } from '@/components/dialogs/Loading';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { ListRow, type ListRowContent } from '@/components/lists/ListRow';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useIncrementalRows } from '@/components/page/ScrollArea';
import { LeaveButton } from '@/components/payment/Checkout';
import type { PictureName } from '@/core/images';
import { alert } from '@/platform/alert';
import type { PersonSearch } from './usePersonSearch';

type Link = { label: string; onPress: () => void };

type PartyProps = { title?: string; rows: readonly Row[]; onMore: () => void };

/** The sender or the receiver of a remittance. */
export function Party({ title, rows, onMore }: PartyProps) {
  return (
    <View>
      <DetailRows title={title} rows={rows} />
      <Txt role="link" size={13} weight="medium" onPress={onMore} underlined style={styles.more}>
        View more details &gt;
      </Txt>
    </View>
  );
}

/**
 * `own` is the title of the search's tab. `others` are the other tabs, mounted only while selected.
 */
export type PickerTabs = { own: string; others: Record<string, ReactNode> };

type Props<Person> = {
  title?: string;
  logo?: PictureName;
  tabs?: PickerTabs;
  /** Content above the results, such as the chosen sender and the search fields. */
  children: ReactNode;
  search: PersonSearch<Person>;
  resultsTitle?: string;
  titleBeforeSearch?: string;
  /** Link to register a new person, right of the results' title. */
  link?: Link;
  row: (person: Person) => ListRowContent;
  /** People with the same id are selected together; a person without an id is selected alone. */
  idOf: (person: Person) => unknown;
  missingMessage: string;
  /** Replaces the label "Next". The button is then shown even before a search. */
  label?: string;
  onNext: (person: Person) => void;
  /** True while the action that "Next" started is running. */
  busy?: boolean;
  /** If set, "Next" and "Cancel" are shown from the start, not only after a search. */
  onCancel?: () => void;
};

export function PersonPicker<Person>(props: Props<Person>) {
  const { title, logo, children, search, resultsTitle, titleBeforeSearch, link, row, idOf } = props;
  const { tabs, missingMessage, label, onNext, busy, onCancel } = props;
  const [tab, setTab] = useState(tabs?.own ?? '');
  const other = tabs?.others[tab];
  const { people, chosen } = search;
  const caption = people ? resultsTitle : titleBeforeSearch;
  const footer = (
    <>
      <Button
        label={label ?? 'Next'}
        isLoad={busy}
        onPress={() => (chosen ? onNext(chosen) : alert('Error', missingMessage))}
      />
      {onCancel ? <LeaveButton onPress={onCancel} /> : null}
    </>
  );
  return (
    <ScreenLayout
      title={title}
      scroll={!other}
      footer={!other && (people || onCancel || label) ? footer : undefined}
    >
      {logo ? <PartnerLogo name={logo} /> : null}
      {tabs ? (
        <Tabs
          compact
          tabs={[tabs.own, ...Object.keys(tabs.others)]}
          active={tab}
          onChange={setTab}
        />
      ) : null}
      {other ? (
        <Fragment key={tab}>{other}</Fragment>
      ) : (
        <>
          {children}
          {caption || link ? <SectionTitle text={caption} link={link} /> : null}
          <People search={search} row={row} idOf={idOf} />
        </>
      )}
    </ScreenLayout>
  );
}

type PeopleProps<Person> = Pick<Props<Person>, 'search' | 'row' | 'idOf'>;

/** The list of search results, for pages that can't use a whole `PersonPicker`. */
export function People<Person>({ search, row, idOf }: PeopleProps<Person>) {
  const { people, error, chosen, choose, busy, refetch } = search;
  const { count, ...rows } = useIncrementalRows(people);
  const keyOf = (person: Person) => idOf(person) || person;
  return (
    <View style={busy && styles.searching}>
      {error ? <EmptyState query={{ error, silent: true, refetch }} /> : null}
      {people?.length === 0 ? (
        <Txt color="text13" center style={styles.empty}>
          No match found
        </Txt>
      ) : null}
      <View role="radiogroup" {...rows}>
        {people?.slice(0, count).map((person, index) => (
          <ListRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a server may name one person twice
            key={index}
            {...row(person)}
            selected={chosen !== undefined && keyOf(person) === keyOf(chosen)}
            onPress={() => choose(person)}
          />
        ))}
      </View>
      <Loading isLoading={busy} nearTop />
    </View>
  );
}

export function SectionTitle({ text, link }: { text?: string; link?: Link }) {
  return <DetailRows title={text} link={link} rows={[]} />;
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-end', paddingVertical: 4 },
  searching: { minHeight: 144 },
  empty: { paddingVertical: 24 },
});
