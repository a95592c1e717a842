/*
 * Lists the exchange rates in pesos, one card per currency, with a button to fetch them again. The
 * query supplies the progress and error states, while the rates themselves are read from the
 * stored reply of the same request. Both must therefore name the same request, or the list would
 * not show what Refresh fetches.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Strong } from '@/components/basics/InfoBox';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { CardFrame, CardHead } from '@/components/lists/CardFrame';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { type Rate, requests } from './requests';

export function ForexRates() {
  const { busy, error, refetch } = useQuery(requests.FetchForexRates);
  // Until new rates arrive, show those of the last visit, if there are any.
  const rates = useRequestState(requests.FetchForexRates).reply?.T_DATA;

  // The page itself does not scroll, so the note stays in place above the list.
  return (
    <ScreenLayout
      scroll={false}
      footer={<Button label="Refresh" isLoad={busy} onPress={refetch} />}
    >
      <View style={styles.note}>
        <Picture name="blueIcon" size={22} />
        <Txt size={13} color="text9" style={styles.words}>
          Currency amount is updated regularly, click <Strong>Refresh</Strong> button to update.
        </Txt>
      </View>
      <List
        items={recordsIn(rates)}
        renderRow={(rate) => <RateCard {...rate} />}
        query={{ busy, error }}
        contents="the rates"
        empty="No rates available"
        footer={<View style={styles.end} />}
      />
    </ScreenLayout>
  );
}

/**
 * The list spreads a record into these props, so their names must equal the record's keys. `rate`
 * is the price of one unit of `currency` in pesos, hence the prefix.
 */
function RateCard({ currency, rate, datetime }: Rate) {
  return (
    <CardFrame>
      <CardHead title={currency} dot={Colors.colorPrimaryDark} />
      <DetailRows
        rows={[
          ['Rate', rate, { prefix: 'PHP ' }],
          ['Date Time', datetime],
        ]}
      />
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 16,
    backgroundColor: Colors.bg4,
  },
  words: { flex: 1 },
  // Room to scroll the last rate clear of the chat button.
  end: { height: 72 },
});
