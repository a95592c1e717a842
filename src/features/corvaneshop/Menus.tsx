import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { useQuery } from '@/core/requests/useRequest';
import { CorvaneShopServices, MLMShopServices } from '@/core/serviceCatalogue';
import { requests, wholeList } from './requests';

export function CorvaneShop() {
  return (
    <Sheet>
      <TileMenu entries={CorvaneShopServices} columns={3} />
    </Sheet>
  );
}

export function MLMShop() {
  // So that the catalogue opens with its products.
  useQuery(requests.FetchProductList, { body: wholeList, silent: true });
  return (
    <Sheet>
      <TileMenu place="open" entries={MLMShopServices} />
    </Sheet>
  );
}
