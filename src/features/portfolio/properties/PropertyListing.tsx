import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { contains } from '@/core/text';
import { requests } from '../requests';
import { NameAndPlace, PropertyPicture } from './PropertyPicture';
import type { PropertyBidRecord, PropertyRecord, WalletData } from './records';

const tabs = ['Available Property', 'Portfolio Management'];

export function PropertyListing({ walletData }: { walletData?: WalletData }) {
  const [{ tab, search }, setView] = useState({ tab: tabs[0], search: '' });
  const Shown = tab === tabs[0] ? AvailableProperty : CurrentProperty;
  return (
    <ScreenLayout scroll={false}>
      <SideBySide>
        <SearchField
          label="Search Property"
          value={search}
          onChangeText={(search) => setView({ tab, search })}
        />
      </SideBySide>
      <Tabs
        compact
        tabs={tabs}
        active={tab}
        onChange={(next) => next !== tab && setView({ tab: next, search: '' })}
      />
      <Shown search={search} walletData={walletData} />
    </ScreenLayout>
  );
}

type TabProps = { search: string; walletData?: WalletData };

function AvailableProperty({ search, walletData }: TabProps) {
  const { navigate } = useStackNavigation<'PortfolioNavigator'>();
  const query = useQuery(requests.RavenholtFetchProperties);
  const properties = recordsIn(query.reply?.data);
  return (
    <List
      columns={2}
      items={properties.filter((each) => contains(each.property_name, search))}
      query={query}
      contents="the properties"
      empty="No record found"
      hasHiddenItems={properties.length > 0}
      renderRow={(property) => <PropertyCard property={property} />}
      onPress={(property) => navigate('SelectedProperty', { property, walletData })}
    />
  );
}

function CurrentProperty({ search, walletData }: TabProps) {
  const { navigate } = useStackNavigation<'PortfolioNavigator'>();
  const query = useQuery(requests.RavenholtPropertyFetchBids);
  const bids = recordsIn(query.reply?.data);
  return (
    <List
      items={bids.filter((bid) => contains(bid.ravenholtProperty?.property_name, search))}
      query={query}
      contents="your bids"
      empty="No current bidding"
      hasHiddenItems={bids.length > 0}
      renderRow={(bid) => <BidCard bid={bid} />}
      onPress={(bid) => navigate('SelectedCurrentProperty', { property: bid, walletData })}
    />
  );
}

function PropertyCard({ property }: { property: PropertyRecord }) {
  return (
    <View style={styles.card}>
      <PropertyPicture image={property.propertyImages?.[0]} height={188} />
      {property.propertyBids?.length ? (
        <Txt size={11} weight="semibold" color="text12" style={styles.badge}>
          Current Bid
        </Txt>
      ) : null}
      <View style={styles.grows}>
        <Txt weight="semibold" color="text12">
          {property.property_name}
        </Txt>
        <Txt size="small" color="text13">
          {property.property_address}
        </Txt>
      </View>
      <View style={styles.prices}>
        <Txt size={13} weight="semibold" color="text12">
          {formatPhp(property.total_investment)}
        </Txt>
        <Txt size={11} color="text13">
          {formatPhp(property.available_investment)} left
        </Txt>
      </View>
    </View>
  );
}

function BidCard({ bid }: { bid: PropertyBidRecord }) {
  const property = bid.ravenholtProperty ?? {};
  return (
    <View style={styles.card}>
      <PropertyPicture image={property.propertyImages?.[0]} height={185} />
      <NameAndPlace property={property} />
      <DetailRows
        rows={[
          ['Current Bid', bid.amount, 'money'],
          ['Property Price', property.total_investment, 'money'],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: 8, paddingBottom: 20 },
  grows: { flexGrow: 1 },
  prices: { alignItems: 'flex-end' },
  badge: {
    position: 'absolute',
    top: 8,
    left: 8,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary,
  },
});
