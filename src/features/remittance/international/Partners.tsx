import { Txt } from '@/components/basics/Txt';
import { SearchList } from '@/components/lists/SearchList';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import type { PartnerRecord } from './records';
import { requests } from './requests';
import { isInMenu } from './rules';

const heading = 'International Partners';

const tileOf = (partner: PartnerRecord): CatalogueEntry => ({
  name: String(partner.Name ?? ''),
  icon: ServiceIcons.CebuanaPayoutIcon.keyOf(partner.PartnerCode ?? '') ?? 'bills',
  navigator: 'RemittanceNavigator',
  screen: 'ControlNo',
  params: { partner },
});

export function PartnerGrid({ partners }: { partners: PartnerRecord[] }) {
  const tiles = recordsIn(partners).filter(isInMenu).map(tileOf);
  return tiles.length > 0 ? (
    <TileMenu title={heading} entries={tiles} kind="open" />
  ) : (
    <Txt role="heading" size="lead" weight="semibold" color="text12">
      {heading}
    </Txt>
  );
}

/** All partners, including those that the remittance menu leaves out. */
export function PartnerList() {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const partners = useQuery(requests.SearchPartnersInternational);

  return (
    <ScreenLayout title="International Payout" scroll={false}>
      <SearchList
        placeholder="Search Partners"
        items={recordsIn(partners.reply?.data)}
        renderRow={({ Name = '' }) => ({ title: Name, showArrow: true })}
        searchIn={({ Name = '' }) => String(Name)}
        query={partners}
        empty="No data found"
        notFound="No data found"
        onPress={(partner) => navigate('ControlNo', { partner })}
      />
    </ScreenLayout>
  );
}
