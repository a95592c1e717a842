import { type ComponentProps, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { CardFrame, CardHead } from '@/components/lists/CardFrame';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import type { RequestDefinition } from '@/core/requests/table';
import { useQuery } from '@/core/requests/useRequest';

export type WesternTransaction = Partial<
  Record<
    'trackingNumber' | 'status' | 'sender_name' | 'beneficiary_name' | 'currency' | 'createdDate',
    string
  >
> & { amount?: string | number };

type Props<Item> = {
  /** Wrap the request's `send` in `emptyIfNotFound`; otherwise an empty list is an error. */
  definition: RequestDefinition<{ TYPE: number }, { T_DATA?: Item[] }>;
  /** The `TYPE` that "Refresh" sends, if it differs from the first request's. */
  refreshType?: number;
  empty: string;
  card: (item: Item) => ReactElement;
};

const firstType = 9;

export function WesternTransactionList<Item>({
  definition,
  refreshType,
  empty,
  card,
}: Props<Item>) {
  const [TYPE, setType] = useState(firstType);
  const { reply, busy, error, refetch } = useQuery(definition, { body: { TYPE } });

  function refresh() {
    setType(refreshType ?? firstType);
    refetch();
  }

  return (
    <>
      <List
        items={recordsIn(reply?.T_DATA)}
        renderRow={card}
        query={{ busy, error }}
        empty={empty}
      />
      <Button label="Refresh" isLoad={busy} onPress={refresh} style={styles.refresh} />
    </>
  );
}

export const CompletedList = ({ definition }: Pick<Props<WesternTransaction>, 'definition'>) => (
  <WesternTransactionList
    definition={definition}
    refreshType={10}
    empty="No Completed Transaction"
    card={(item) => <TransactionCard {...item} isBlue />}
  />
);

type CardProps = WesternTransaction & {
  isBlue: boolean;
  /** A link that replaces the date. */
  link?: ComponentProps<typeof DetailRows>['link'];
};

/** Shows the transaction's amount and date as the server sent them. */
export function TransactionCard({ trackingNumber, status, isBlue, link, ...item }: CardProps) {
  return (
    <CardFrame>
      <CardHead title={trackingNumber} dot={Colors.blue2}>
        {status ? (
          <View style={[styles.badge, isBlue && styles.blue]}>
            <Txt size={11} weight="semibold" color="text12">
              {status}
            </Txt>
          </View>
        ) : null}
      </CardHead>
      <DetailRows
        rows={[
          ['Sender', item.sender_name],
          ['Beneficiary', item.beneficiary_name],
          ['Currency', item.currency],
          ['Amount', item.amount],
          !link && ['Transaction Date', item.createdDate],
        ]}
      />
      {link ? (
        <View style={styles.link}>
          <DetailRows link={link} rows={[]} />
        </View>
      ) : null}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  refresh: { marginBottom: 16 },
  link: { paddingBottom: 8 },
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderStyle: 'dotted',
    borderRadius: 12,
    borderColor: Colors.green03,
    backgroundColor: Colors.green05,
  },
  blue: { borderColor: Colors.blue2, backgroundColor: Colors.blue3 },
});
