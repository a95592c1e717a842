import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Counter } from '@/components/form/Counter';
import { DetailRows } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { addToCart } from '../cart';
import { toCartProduct } from '../cartEntries';
import { LargePicture, SpaceBetween } from '../ProductLine';
import { acceptsGiftChecks, isDealer, portalPicture, stockOf } from '../products';
import { allProductsBody, requests, type ShopProduct } from '../requests';
import { multiplyPrice } from '../rules';

/** If the loaded list lacks the product, the list is fetched once. */
export function AddtoCart({ product: code }: { product: string }) {
  const { reply } = useRequestState(requests.FetchProductList);
  const product = recordsIn(reply).find(
    ({ product_code }) => String(product_code) === String(code),
  );
  const products = useQuery(requests.FetchProductList, {
    body: product ? undefined : allProductsBody,
  });
  if (product) return <Product key={code} product={product} />;
  return (
    <ScreenLayout white noAnimation>
      <EmptyState query={products} contents="this product" empty="This product is not available." />
    </ScreenLayout>
  );
}

function Product({ product }: { product: ShopProduct }) {
  const { product_code, product_name, product_desc, price, dealer_price = price } = product;
  const [quantity, setQuantity] = useState(1);
  const dealer = isDealer(useSelector(selectSession));
  const stock = stockOf(product);
  const weight = product.weight === undefined ? undefined : `${product.weight} KG`;
  const inGiftChecks = formatMoney(multiplyPrice(product.gc_price, quantity));
  const saveValue = () => addToCart(toCartProduct(product, dealer), quantity);

  return (
    <ScreenLayout white noAnimation footer={<Button label="Add to cart" onPress={saveValue} />}>
      <LargePicture source={portalPicture(product_code)} />
      <View>
        <Txt role="heading" size="lead" weight="medium" color="text12">
          {product_name}
        </Txt>
        <Txt size="title" weight="semibold" color="text12">
          {`PHP ${price ?? '–'}`}
        </Txt>
        <Txt color="text13">{weight}</Txt>
      </View>
      <DetailRows
        title="Product Details"
        rows={[
          ['Description', product_desc, { paragraph: true, emptyText: 'N/A' }],
          ['Code', product_code],
          ['Weight', weight],
        ]}
      />
      <SpaceBetween>
        <Txt role="heading" weight="semibold" color="text12">
          Purchase Item
        </Txt>
        {Number.isFinite(stock) ? (
          <Txt size="small" color="red1">{`Only ${stock} stocks left**`}</Txt>
        ) : null}
      </SpaceBetween>
      <View style={styles.panel}>
        <Counter label="Quantity" value={quantity} onChange={setQuantity} min={1} max={stock} />
        <DetailRows
          rows={[
            ['Total Amount', multiplyPrice(price, quantity), 'money'],
            dealer && ['Total Discounted Amount', multiplyPrice(dealer_price, quantity), 'money'],
            ['Total GC Amount', acceptsGiftChecks(product) ? inGiftChecks : 'GC not applicable'],
            ['Total PV', formatMoney(multiplyPrice(product.pv, quantity))],
          ]}
        />
      </View>
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 16, paddingBottom: 4, borderRadius: 16, backgroundColor: Colors.bg14 },
});
