import { useRoute } from '@react-navigation/native';
import { Sheet } from '@/components/Sheet';
import { TileMenu } from '@/components/TileMenu';

/** By route: the names of the services under the key of their picture. */
const menus: Record<string, Record<string, string[]>> = {
  Wallet: {
    wallet: ['AED Fund', 'HKD Fund', 'SGD', 'QATAR Fund', 'MYR Fund', 'Forex Corvane Pay Transfer'],
  },
  Marketplace: {
    marketplaceicon: ['Online Shop', 'Product Selling', 'Drop Shipping', 'Merchants', 'Services'],
  },
  Franchise: { inventorysys: ['Inventory Sys w/ POS'], sms: ['SMS Blasting'] },
  PackageTours: { packagetour: ['Book Tours', 'Markup'] },
};

/** Announces services that are not offered yet. */
export function MenuToCome() {
  const pictures = Object.entries(menus[useRoute().name]);
  return (
    <Sheet>
      <TileMenu
        place="open"
        entries={pictures.flatMap(([icon, names]) => names.map((name) => ({ name, icon })))}
      />
    </Sheet>
  );
}
