import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SideBySide } from '@/components/basics/SideBySide';
import { SearchField } from '@/components/form/SearchField';
import { List, linesOf } from '@/components/lists/List';
import { Tiles } from '@/components/menu/Tiles';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { useDebounced } from '@/core/useDebounced';
import { billerRequests, findBillers } from '@/shared/billers/billers';
import { categoryPicture } from '@/shared/billers/logo';
import { BillerTiles } from './BillerTiles';
import { BillsInfo } from './BillsInfo';
import { Caption } from './Caption';
import { RecentBill } from './PaidBills';
import { selectRecentBills, selectSavedBillers } from './requests';
import { useCatalogue } from './useCatalogue';

export function BillsServices() {
  const { navigate } = useStackNavigation<'BillsPaymentNavigator'>();
  const catalogue = useQuery(billerRequests.billers);
  const { billers, categories } = useCatalogue();
  const saved = useSelector(selectSavedBillers);
  const recent = useSelector(selectRecentBills);
  const [text, setText] = useState('');
  const debouncedText = useDebounced(text);

  const header = (
    <View style={styles.section}>
      <BillsInfo />
      <Caption text="Save Billers" onSeeAll={() => navigate('SaveBillers')} />
      <BillerTiles billers={saved.slice(0, 3)} showAddTile />
      <SideBySide>
        <SearchField label="Search biller" value={text} onChangeText={setText} />
      </SideBySide>
      <Caption text="Services Offered" />
    </View>
  );
  const categoryTiles = (
    <Tiles
      key="categories"
      framed
      entries={categories.map(({ title }) => ({ name: title, icon: categoryPicture(title) }))}
      onPress={({ name }) => navigate('BillerList', { category: name })}
    />
  );
  // Split into lines, so that only the visible search results are rendered.
  const offers = debouncedText
    ? linesOf(findBillers(billers, debouncedText), 4).map((line) => (
        <BillerTiles key={line[0].billerCode} billers={line} />
      ))
    : categories.length > 0
      ? [categoryTiles]
      : [];
  const paid =
    recent.length > 0 ? (
      <View style={[styles.section, styles.after]}>
        <Caption text="Recent Bills Payments" onSeeAll={() => navigate('Recent')} />
        <View>
          {recent.slice(0, 4).map((bill) => (
            <RecentBill key={`${bill.createdAt} ${bill.trackingno}`} bill={bill} />
          ))}
        </View>
      </View>
    ) : undefined;

  return (
    <ScreenLayout scroll={false}>
      <List
        header={header}
        footer={paid}
        items={offers}
        renderRow={(tiles) => <View style={styles.line}>{tiles}</View>}
        query={catalogue}
        contents="the billers"
        empty="No record found"
        hasHiddenItems={billers.length > 0}
      />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16, paddingBottom: 16 },
  after: { paddingTop: 12 },
  line: { paddingBottom: 4 },
});
