import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { PictureGrid } from '@/components/lists/PictureGrid';
import { showComingSoon } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { isSoldOut, toProductTile } from '../products';
import { allProductsBody, type ShopProduct, requests as shop } from '../requests';
import { requests } from './requests';
import { stockLists, totalItems } from './rules';
import { MonthlySales } from './Sales';

const buyerTile = (product: ShopProduct) => ({
  ...toProductTile(product),
  ...(isSoldOut(product) && { price: formatPhp(product.price) }),
});

/** The list has the products of all members; the seller's own are under "Manage Products". */
export function SellerPortal() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const products = useQuery(requests.BuyerProducts);
  // Refresh the shop's list, from which the product page takes its price: the seller may have
  // changed it.
  const catalogue = useQuery(shop.FetchProductList, { body: allProductsBody, silent: true });

  function refetch() {
    products.refetch();
    catalogue.refetch();
  }

  return (
    <ScreenLayout white noAnimation scroll={false}>
      <PictureGrid
        header={
          <View style={styles.panels}>
            <SellerServicesPanel />
            <MonthlySales />
          </View>
        }
        items={recordsIn(products.reply?.data)}
        tile={buyerTile}
        onPress={({ product_code }) => navigate('AddtoCart', { product: product_code })}
        query={{ ...products, refetch }}
        contents="the products"
        empty="No products yet."
      />
    </ScreenLayout>
  );
}

const silentQuery = { silent: true, refetchOnFocus: true };
const withAddButton = { navigator: 'NewProduct' };

function SellerServicesPanel() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const { all, outStock } = stockLists(
    useQuery(requests.FetchSellerProducts, silentQuery).reply?.data,
  );
  const uploads = useQuery(requests.FetchUploadProduct, silentQuery).reply;
  const tiles: [name: string, count: number | undefined, open: () => void][] = [
    ['Manage Products', all.length, () => navigate('AllProducts', { type: 0, ...withAddButton })],
    ['Orders', 0, () => navigate('OrderStatus', { type: 0 })],
    ['Return / Refund', 0, showComingSoon],
    [
      'Upload Status',
      uploads && totalItems(uploads.data),
      () => navigate('UploadStatus', { type: 0, ...withAddButton }),
    ],
    ['Out of Stock', outStock.length, () => navigate('AllProducts', { type: 2, ...withAddButton })],
    ['Pending', 0, showComingSoon],
    ['Sold This Month', 0, showComingSoon],
    ['Total Sold', 0, showComingSoon],
  ];
  return (
    <View style={styles.tiles}>
      {tiles.map(([name, count, open]) => (
        <Pressable
          key={name}
          role="button"
          onPress={open}
          style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
        >
          <View style={styles.count}>
            <Txt size={20} weight="semibold" color="text12" center>
              {count}
            </Txt>
          </View>
          <Txt size={11} center>
            {name}
          </Txt>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panels: { gap: 20, marginBottom: 20 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  tile: {
    width: '23.5%',
    minHeight: 95,
    gap: 6,
    padding: 6,
    borderRadius: 14,
    backgroundColor: Colors.bg9,
  },
  pressed: { backgroundColor: Colors.bg8 },
  count: {
    justifyContent: 'center',
    minHeight: 42,
    borderRadius: 10,
    backgroundColor: Colors.colorPrimary,
  },
});
