import { SearchList } from '@/components/lists/SearchList';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { requests, type XenditChannel } from './requests';

const navigator = 'RemittanceNavigator';

const tiles: CatalogueEntry[] = [
  { name: 'Bank', icon: 'creditcard', navigator, screen: 'XenditBank' },
  { name: 'E-Wallet', icon: 'remittance', navigator, screen: 'XenditEwallet' },
];

export function Menu() {
  return (
    <ScreenLayout>
      <TileMenu entries={tiles} kind="open" />
    </ScreenLayout>
  );
}

const searches = {
  BANK: { title: 'Search Bank', form: 'XenditBankInfoScreen' },
  EWALLET: { title: 'Search E-Wallet', form: 'XenditEwalletInfoScreen' },
} as const;

const row = ({ channel_name }: XenditChannel) => ({
  title: channel_name || 'CANT FOUND',
  showArrow: true,
});

export function Channels({ category }: { category: keyof typeof searches }) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const { title, form } = searches[category];
  const channels = useQuery(requests.searchXenditChannel, {
    body: { channel_category: category },
  });
  return (
    <ScreenLayout title={title} scroll={false}>
      <SearchList
        items={recordsIn(channels.reply?.data)}
        renderRow={row}
        searchIn={({ channel_name }) => String(channel_name ?? '')}
        query={channels}
        empty="No data found"
        onPress={(selected_channel) => navigate(form, { selected_channel })}
      />
    </ScreenLayout>
  );
}
