import { Tiles } from '@/components/menu/Tiles';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import type { Biller } from '@/shared/billers/billers';
import { billerLogo } from '@/shared/billers/logo';

type Tile = CatalogueEntry & { biller?: Biller };

const addBiller: Tile = { name: 'Add Biller', icon: 'addbill' };

export function BillerTiles({
  billers,
  showAddTile,
}: {
  billers: readonly Biller[];
  showAddTile?: boolean;
}) {
  const { navigate } = useStackNavigation<'BillsPaymentNavigator'>();
  const tiles = billers.map(
    (biller): Tile => ({ name: biller.billerDesc, ...billerLogo(biller), biller }),
  );
  return (
    <Tiles
      framed
      entries={showAddTile ? [...tiles, addBiller] : tiles}
      onPress={({ biller }) =>
        biller
          ? navigate('InputDetails', { biller: { ...biller, isForSave: false } })
          : navigate('BillerList', { title: 'Bills Payment • Add Biller', isForSave: true })
      }
    />
  );
}
