import { useState } from 'react';
import { SideBySide } from '@/components/basics/SideBySide';
import { SearchField } from '@/components/form/SearchField';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useDebounced } from '@/core/useDebounced';
import { billerRequests, findBillers } from '@/shared/billers/billers';
import { billerLogo } from '@/shared/billers/logo';
import { useCatalogue } from './useCatalogue';

type Props = {
  /** Label of the tab that is open at first. */
  category?: string;
  isForSave?: boolean;
};

export function BillerList({ category = 'All', isForSave }: Props) {
  const { navigate } = useStackNavigation<'BillsPaymentNavigator'>();
  const { billers, categories, maxCount, isLoad } = useCatalogue();
  const { send: refetch } = useRequest(billerRequests.billers);
  // Either the search text or the tab filters the billers: whichever the member used last.
  const [{ tab, text, isSearching }, setView] = useState({
    tab: category,
    text: '',
    isSearching: false,
  });
  const debouncedText = useDebounced(text);
  const counts = Object.fromEntries(categories.map(({ title, items }) => [title, items.length]));
  const inTab = categories.find(({ title }) => title === tab)?.items ?? billers;

  return (
    <ScreenLayout scroll={false}>
      <Tabs
        tabs={['All', ...categories.map(({ title }) => title)]}
        counts={{ ...counts, All: maxCount }}
        active={tab}
        onChange={(tab) => setView({ tab, text, isSearching: false })}
      />
      <SideBySide>
        <SearchField
          label="Search biller"
          value={text}
          onChangeText={(text) => setView({ tab, text, isSearching: text !== '' })}
        />
      </SideBySide>
      <List
        key={isSearching && debouncedText ? `text ${debouncedText}` : tab}
        items={isSearching && debouncedText ? findBillers(billers, debouncedText) : inTab}
        query={billers.length > 0 ? undefined : { busy: isLoad, error: true, refetch }}
        contents="the billers"
        empty="No record found"
        renderRow={(biller) => ({ title: biller.billerDesc, ...billerLogo(biller) })}
        onPress={(biller) => navigate('InputDetails', { biller: { ...biller, isForSave } })}
      />
    </ScreenLayout>
  );
}
