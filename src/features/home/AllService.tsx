import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackArrow } from '@/components/basics/BackArrow';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { List, linesOf } from '@/components/lists/List';
import { Tiles } from '@/components/menu/Tiles';
import { useServicePress } from '@/components/menu/useServicePress';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest, useRequestState } from '@/core/requests/useRequest';
import type { CatalogueEntry, CatalogueSection } from '@/core/serviceCatalogue';
import { capitalized } from '@/core/text';
import { useDebounced } from '@/core/useDebounced';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { billerRequests, billersOf } from '@/shared/billers/billers';
import { NeedHelp } from './NeedHelp';
import { findServices } from './search';

type Row = string | CatalogueEntry[];

const columns = 4;

/** Splits sections into headings and rows, so that the list only draws the visible ones. */
const rowsOf = (sections: CatalogueSection[]): Row[] =>
  sections.flatMap(({ title, data }) => [capitalized(title), ...linesOf(data, columns)]);

export function AllService() {
  const { goBack } = useStackNavigation();
  const insets = useSafeAreaInsets();
  const [text, setText] = useState('');
  const debouncedText = useDebounced(text);
  const [isHelpOpen, setHelpOpen] = useState(false);
  const press = useServicePress('search', { 'Need Help?': () => setHelpOpen(true) });

  const { attempt, send } = useRequest(billerRequests.billers);
  const { isLoad, reply } = useRequestState(billerRequests.billers);
  const billers = billersOf(reply);
  const load = useEffectEvent(() => void attempt());
  useEffect(() => load(), []);
  const rows = rowsOf(findServices(debouncedText, billers));
  const isMissingBillers = rows.length === 0 && billers.length === 0;

  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <AboveKeyboard>
        <View style={styles.bar}>
          <BackArrow onPress={goBack} />
          <SearchField label="Search services" value={text} onChangeText={setText} />
        </View>
        <View style={styles.list}>
          <List<Row>
            key={debouncedText}
            items={rows}
            query={isMissingBillers ? { busy: isLoad, error: true, refetch: send } : undefined}
            contents="the billers"
            empty="No record found"
            renderRow={(row) =>
              typeof row === 'string' ? (
                <Txt role="heading" weight="bold" size="lead" color="text12" style={styles.heading}>
                  {row}
                </Txt>
              ) : (
                <Tiles entries={row} onPress={press} columns={columns} />
              )
            }
          />
        </View>
      </AboveKeyboard>
      <NeedHelp visible={isHelpOpen} onClose={() => setHelpOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  list: { flex: 1, paddingHorizontal: 20 },
  heading: { paddingTop: 20, paddingBottom: 8 },
});
