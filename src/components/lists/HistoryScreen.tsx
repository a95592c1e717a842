/*
 * Shows items as cards in a list and, once a card is pressed, a dialog with more of its rows. The
 * chosen item is the only state: setting it opens the dialog, clearing it closes the dialog. Rows,
 * remarks and the inquiry come from the caller as functions, so nothing here depends on what an
 * item looks like.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { QueryState } from '@/core/requests/useRequest';
import { Txt } from '../basics/Txt';
import { Dialog } from '../dialogs/Dialog';
import { ScreenLayout } from '../page/ScreenLayout';
import { CardFrame } from './CardFrame';
import { DetailRows, type Row } from './DetailRows';
import { List } from './List';

/**
 * `total` is the number of the last page, not a count of items.
 */
type Pages = { page: number; total: number; onChange: (page: number) => void };

type Props<Item> = {
  title: string;
  items: readonly Item[];
  query?: QueryState;
  /** The rows on an order's card. */
  rows: (item: Item) => readonly Row[];
  /** The rows behind "Show More". */
  details: (item: Item) => readonly Row[];
  /** A line below the rows, both on the card and behind "Show More". */
  remark?: (item: Item) => string | undefined;
  /** The details of pending orders have an "Inquire" button. */
  isPending: (item: Item) => boolean;
  /** Asks the server for an order's status. The details close only if this returns something. */
  inquire: (item: Item) => Promise<unknown>;
  /** Adds "Previous" and "Next" above the orders, for servers that send one page at a time. */
  pages?: Pages;
};

export function HistoryScreen<Item>(props: Props<Item>) {
  const { title, items, query, rows, details, remark, isPending, inquire, pages } = props;
  // Holds the item itself, not its place in the list, so an open dialog keeps its content when
  // `items` is replaced.
  const [chosen, setChosen] = useState<Item>();
  const close = () => setChosen(undefined);

  async function inquireAndClose(item: Item) {
    // The answer can arrive after the user has moved on, so it is compared with the item open by
    // then. Inquire about A, close it and open B: the answer for A leaves B open.
    if (await inquire(item)) setChosen((open) => (open === item ? undefined : open));
  }

  // A busy query takes the list away, but the paging bar and an open dialog stay.
  return (
    <ScreenLayout title={title} scroll={false} busy={query?.busy}>
      {pages ? <PagingBar {...pages} /> : null}
      {query?.busy ? null : (
        <List
          items={items}
          query={query}
          contents="your transactions"
          empty="There is no recent transaction."
          onPress={(item) => setChosen(item)}
          renderRow={(item) => (
            <CardFrame>
              <HistoryDetails rows={rows(item)} remark={remark?.(item)} />
              <Txt size={13} weight="medium" center underlined style={styles.link}>
                Show More
              </Txt>
            </CardFrame>
          )}
        />
      )}
      {chosen === undefined ? null : (
        <Dialog
          title="Transaction Details"
          onClose={close}
          buttons={
            isPending(chosen)
              ? [
                  { label: 'Cancel', onPress: close },
                  { label: 'Inquire', onPress: () => inquireAndClose(chosen) },
                ]
              : undefined
          }
        >
          <HistoryDetails rows={details(chosen)} remark={remark?.(chosen)} />
        </Dialog>
      )}
    </ScreenLayout>
  );
}

/**
 * Used by card and dialog alike, so a remark looks the same in both. An empty remark adds no line.
 */
const HistoryDetails = ({ rows, remark }: { rows: readonly Row[]; remark?: string }) => (
  <View>
    <DetailRows rows={rows} />
    {remark ? (
      <Txt size="small" color="text13">
        {remark}
      </Txt>
    ) : null}
  </View>
);

/**
 * Pages count from 1. On page 1 of 3 only "Next" is there and asks for 2; on page 3 of 3 only
 * "Previous" is there and also asks for 2. Page 0 shows neither, whatever the total.
 */
function PagingBar({ page, total, onChange }: Pages) {
  return (
    <View style={styles.bar}>
      <PageLink label="Previous" onPress={page > 1 ? () => onChange(page - 1) : undefined} />
      <Txt size={13} color="text13">{`Current Page: ${page}/${total}`}</Txt>
      <PageLink
        label="Next"
        onPress={page > 0 && page < total ? () => onChange(page + 1) : undefined}
      />
    </View>
  );
}

/**
 * Without `onPress` the link is left out but its share of the width stays, which keeps the page
 * text in the middle.
 */
const PageLink = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <View style={styles.step}>
    {onPress ? (
      <Txt role="link" weight="medium" center onPress={onPress} underlined style={styles.link}>
        {label}
      </Txt>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  link: { paddingVertical: 12 },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginVertical: -8 },
  step: { flex: 1 },
});
