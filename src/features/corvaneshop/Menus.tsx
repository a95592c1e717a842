import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useQuery } from '@/core/requests/useRequest';
import { CorvaneShopServices, MLMShopServices } from '@/core/serviceCatalogue';
import { allProductsBody, requests } from './requests';

export function CorvaneShop() {
  return (
    <ScreenLayout>
      <TileMenu entries={CorvaneShopServices} columns={3} />
    </ScreenLayout>
  );
}

export function MLMShop() {
  // Preload the products, so that the catalogue opens with them.
  useQuery(requests.FetchProductList, { body: allProductsBody, silent: true });
  return (
    <ScreenLayout>
      <TileMenu kind="open" entries={MLMShopServices} />
    </ScreenLayout>
  );
}
