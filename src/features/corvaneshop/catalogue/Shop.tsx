import { useState } from 'react';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { PictureGrid } from '@/components/lists/PictureGrid';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { useStack } from '@/core/navigation/hooks';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { useDebounced } from '@/core/useDebounced';
import { matching, tileOf } from '../products';
import { requests, wholeList } from '../requests';

/** The catalogue. */
export function Shop() {
  const { navigate } = useStack<'CorvaneShopNavigator'>();
  const [search, setSearch] = useState('');
  const [hasSeenEnd, setSeenEnd] = useState(false);
  const { busy, refetch } = useQuery(requests.FetchProductList, { body: wholeList });
  // The store may hold a list from before.
  const { reply } = useRequestState(requests.FetchProductList);
  const wanted = useDebounced(search);
  const nothing = wanted ? 'Nothing was found.' : 'There is nothing to buy right now.';

  function askOnceMore() {
    setSeenEnd(true);
    refetch();
  }

  return (
    <Sheet white still scroll={false}>
      <SideBySide>
        <SearchField label="Search Products" value={search} onChangeText={setSearch} />
      </SideBySide>
      <Txt role="heading" size="lead" weight="semibold" color="text12">
        All Products
      </Txt>
      <PictureGrid
        key={wanted}
        columns={3}
        items={matching(recordsIn(reply), wanted)}
        tile={tileOf}
        onPress={({ product_code }) => navigate('AddtoCart', { product: product_code })}
        loading={busy}
        empty={reply ? nothing : 'The products could not be loaded.'}
        onRefresh={reply ? undefined : refetch}
        onEnd={hasSeenEnd ? undefined : askOnceMore}
        ahead={0.5}
      />
    </Sheet>
  );
}
