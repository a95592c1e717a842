import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { PartnerLogo } from '@/components/basics/PartnerLogo';
import { Txt } from '@/components/basics/Txt';
import { Loading } from '@/components/dialogs/Loading';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ListRow, type ListRowContent } from '@/components/lists/ListRow';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useReached } from '@/components/page/ScrollArea';
import { LeaveButton } from '@/components/payment/Checkout';
import type { PictureName } from '@/core/images';
import { alert } from '@/platform/alert';
import type { PersonSearch } from './usePersonSearch';

type Link = { label: string; onPress: () => void };

type PartyProps = { title?: string; rows: readonly Row[]; onMore: () => void };

/** A sender or a receiver in a few rows, with the way to the whole record. */
export function Party({ title, rows, onMore }: PartyProps) {
  return (
    <View>
      <DetailRows title={title} rows={rows} />
      <Txt role="link" size={13} weight="medium" onPress={onMore} style={styles.more}>
        View more details &gt;
      </Txt>
    </View>
  );
}

/** The name of the search's own tab, and the lists under the others; a list exists only while it is chosen. */
export type PickerTabs = { own: string; others: Record<string, ReactNode> };

type Props<Person> = {
  title?: string;
  /** A key of the picture registry. */
  logo?: PictureName;
  tabs?: PickerTabs;
  /** From top to bottom: tabs, the `PassengerSelection` that is known already, a `SectionTitle`, the search fields. */
  children: ReactNode;
  /** Of `usePersonSearch`. */
  search: PersonSearch<Person>;
  /** Stands over the rows once a search was answered. */
  resultsTitle?: string;
  /** Stands there until then. */
  titleBeforeSearch?: string;
  /** Right of these two: the way to a registration. */
  link?: Link;
  row: (person: Person) => ListRowContent;
  /** People with the same id are one choice; whoever has none is one alone. */
  idOf: (person: Person) => unknown;
  /** What "Next" says without a choice. */
  missingMessage: string;
  /** In place of "Next"; such a button is there from the start. */
  label?: string;
  onNext: (person: Person) => void;
  /** What "Next" began is under way. */
  busy?: boolean;
  /** With it "Next" and "Cancel" are always there; without it "Next" comes with the first answer. */
  onCancel?: () => void;
};

/** The page on which a sender or a receiver is looked for and chosen. */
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
        <Tabs tight tabs={[tabs.own, ...Object.keys(tabs.others)]} active={tab} onChange={setTab} />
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

/** The rows alone, for a page that is more than a picker. */
export function People<Person>({ search, row, idOf }: PeopleProps<Person>) {
  const { people, chosen, choose, busy } = search;
  const { count, ...rows } = useReached(people);
  const keyOf = (person: Person) => idOf(person) || person;
  return (
    <View style={busy && styles.searching}>
      {people?.length === 0 ? (
        <Txt color="text13" center style={styles.empty}>
          No match found
        </Txt>
      ) : null}
      <View role="radiogroup" {...rows}>
        {people?.slice(0, count).map((person, place) => (
          <ListRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a server may name one person twice
            key={place}
            {...row(person)}
            chosen={chosen !== undefined && keyOf(person) === keyOf(chosen)}
            onPress={() => choose(person)}
          />
        ))}
      </View>
      <Loading isLoading={busy} high />
    </View>
  );
}

/** Heads a part of a page. */
export function SectionTitle({ text, link }: { text?: string; link?: Link }) {
  return <DetailRows title={text} link={link} rows={[]} />;
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-end', paddingVertical: 4, textDecorationLine: 'underline' },
  searching: { minHeight: 144 },
  empty: { paddingVertical: 24 },
});
