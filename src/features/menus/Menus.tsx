import { useRoute } from '@react-navigation/native';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { defineStack } from '@/components/page/stack';
import type { PictureName } from '@/core/images';
import type { CatalogueEntry } from '@/core/serviceCatalogue';

const tiles = (icon: PictureName, ...names: string[]) => names.map((name) => ({ name, icon }));

/** Announced services that are not available yet, by the route name of their menu. */
const menus: Record<string, CatalogueEntry[]> = {
  Wallet: tiles(
    'wallet',
    'AED Fund',
    'HKD Fund',
    'SGD',
    'QATAR Fund',
    'MYR Fund',
    'Forex Corvane Pay Transfer',
  ),
  Marketplace: tiles(
    'marketplaceicon',
    'Online Shop',
    'Product Selling',
    'Drop Shipping',
    'Merchants',
    'Services',
  ),
  Franchise: [...tiles('inventorysys', 'Inventory Sys w/ POS'), ...tiles('chat', 'SMS Blasting')],
  PackageTours: tiles('packagetour', 'Book Tours', 'Markup'),
};

function Menu() {
  return (
    <ScreenLayout>
      <TileMenu kind="open" entries={menus[useRoute().name]} />
    </ScreenLayout>
  );
}

const stackOf = <Name extends string>(name: Name, title: string = name) =>
  defineStack([{ name, title, screen: Menu }]);

export const WalletNavigator = stackOf('Wallet');
export const MarketplaceNavigator = stackOf('Marketplace');
export const FranchiseNavigator = stackOf('Franchise');
export const PackageToursNavigator = stackOf('PackageTours', 'Package Tours');
