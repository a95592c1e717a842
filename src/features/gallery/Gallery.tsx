import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DetailRows } from '@/components/lists/DetailRows';
import { Tabs } from '@/components/lists/Tabs';
import { Receipt } from '@/components/payment/Receipt';
import { StatusPage } from '@/components/payment/StatusPage';
import { Colors } from '@/core/colors';
import { Dialogs } from './Dialogs';
import { FieldsPage } from './FieldsPage';
import { HistoryPage, ListPage, PickListPage, PictureGridPage, SearchListPage } from './Lists';
import { MapPage } from './MapPage';
import { Panels } from './Panels';
import { Paying } from './Paying';
import { PicturesPage } from './PicturesPage';
import { SampleForm } from './SampleForm';
import { Stay } from './Stay';
import { pendingReceipt, receipt, status } from './samples';
import { Typing } from './Typing';

const pages = {
  Panels: () => <Panels />,
  Fields: () => <FieldsPage />,
  Form: () => <SampleForm />,
  Stay: () => <Stay />,
  Keypad: () => <Typing />,
  Dialogs: () => <Dialogs />,
  PickList: () => <PickListPage />,
  SearchList: () => <SearchListPage />,
  List: () => <ListPage />,
  PictureGrid: () => <PictureGridPage />,
  HistoryScreen: () => <HistoryPage />,
  Receipt: () => <Receipt {...receipt} />,
  'Other receipt': () => (
    <Receipt {...pendingReceipt}>
      <DetailRows title="Itinerary" rows={[['Manila', 'Cebu']]} />
    </Receipt>
  ),
  StatusPage: () => <StatusPage {...status} />,
  Checkout: () => <Paying />,
  Map: () => <MapPage />,
  Pictures: () => <PicturesPage />,
};
type Page = keyof typeof pages;

/** Shows the shared components, for developers and for tests. */
export function Gallery() {
  const [page, setPage] = useState<Page>('Panels');
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.gallery, { paddingTop: top }]}>
      <Tabs tabs={Object.keys(pages) as Page[]} active={page} onChange={setPage} />
      <View style={styles.page}>{pages[page]()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { flex: 1, backgroundColor: Colors.white },
  page: { flex: 1 },
});
