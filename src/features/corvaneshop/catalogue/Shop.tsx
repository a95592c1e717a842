import { useState } from 'react';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { PictureGrid } from '@/components/lists/PictureGrid';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { useDebounced } from '@/core/useDebounced';
import { searchProducts, toProductTile } from '../products';
import { allProductsBody, requests } from '../requests';

export function Shop() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const [search, setSearch] = useState('');
  const [hasReachedEnd, setReachedEnd] = useState(false);
  const products = useQuery(requests.FetchProductList, { body: allProductsBody });
  // Shows the product list that is still in the Redux store until the new one arrives.
  const catalogue = recordsIn(useRequestState(requests.FetchProductList).reply);
  const debouncedSearch = useDebounced(search);

  function refetchOnce() {
    setReachedEnd(true);
    products.refetch();
  }

  return (
    <ScreenLayout white noAnimation scroll={false}>
      <SideBySide>
        <SearchField label="Search Products" value={search} onChangeText={setSearch} />
      </SideBySide>
      <Txt role="heading" size="lead" weight="semibold" color="text12">
        All Products
      </Txt>
      <PictureGrid
        key={debouncedSearch}
        columns={3}
        items={searchProducts(catalogue, debouncedSearch)}
        tile={toProductTile}
        onPress={({ product_code }) => navigate('AddtoCart', { product: product_code })}
        query={products}
        contents="the products"
        empty={debouncedSearch ? 'No results found.' : 'Nothing is available right now.'}
        hasHiddenItems={catalogue.length > 0}
        onEndReached={hasReachedEnd || products.error ? undefined : refetchOnce}
        onEndReachedThreshold={0.5}
      />
    </ScreenLayout>
  );
}
