import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttons } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Counter } from '@/components/form/Counter';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { addToCart } from '../cart';
import { wareOf } from '../entries';
import { LargePicture, Spread } from '../ProductLine';
import { isDealer, portalPicture, stockOf, takesGiftChecks } from '../products';
import { requests, type ShopProduct, wholeList } from '../requests';
import { times } from '../rules';

/** One product, by its code. Where the loaded list lacks it, the list is asked for once. */
export function AddtoCart({ product: code }: { product: string }) {
  const { reply } = useRequestState(requests.FetchProductList);
  const product = recordsIn(reply).find(
    ({ product_code }) => String(product_code) === String(code),
  );
  const { busy, error, refetch } = useQuery(requests.FetchProductList, {
    body: product ? undefined : wholeList,
  });
  if (product) return <Product key={code} product={product} />;
  return (
    <Sheet white still busy={busy}>
      {busy ? null : (
        <Txt color="text13" center>
          This product is not available.
        </Txt>
      )}
      {error ? <Button {...buttons.light} label="Refresh" onPress={refetch} /> : null}
    </Sheet>
  );
}

function Product({ product }: { product: ShopProduct }) {
  const { product_code, product_name, product_desc, price, dealer_price = price } = product;
  const [quantity, setQuantity] = useState(1);
  const dealer = isDealer(useSelector(selectSession));
  const stock = stockOf(product);
  const weight = product.weight === undefined ? undefined : `${product.weight} KG`;
  const inGiftChecks = formatMoney(times(product.gc_price, quantity));
  const saveValue = () => addToCart(wareOf(product, dealer), quantity);

  return (
    <Sheet white still footer={<Button label="Add to cart" onPress={saveValue} />}>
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
      <Rows
        title="Product Details"
        rows={[
          ['Description', product_desc, { paragraph: true, missing: 'N/A' }],
          ['Code', product_code],
          ['Weight', weight],
        ]}
      />
      <Spread>
        <Txt role="heading" weight="semibold" color="text12">
          Purchase Item
        </Txt>
        {Number.isFinite(stock) ? (
          <Txt size="small" color="red1">{`Only ${stock} stocks left**`}</Txt>
        ) : null}
      </Spread>
      <View style={styles.panel}>
        <Counter label="Quantity" value={quantity} onChange={setQuantity} least={1} most={stock} />
        <Rows
          rows={[
            ['Total Amount', times(price, quantity), 'money'],
            dealer && ['Total Discounted Amount', times(dealer_price, quantity), 'money'],
            ['Total GC Amount', takesGiftChecks(product) ? inGiftChecks : 'GC not applicable'],
            ['Total PV', formatMoney(times(product.pv, quantity))],
          ]}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 16, paddingBottom: 4, borderRadius: 16, backgroundColor: Colors.bg14 },
});
