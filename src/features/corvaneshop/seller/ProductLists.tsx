import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import type { ColorName } from '@/core/colors';
import type { Group } from '@/core/groupBy';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { type QueryState, useQuery } from '@/core/requests/useRequest';
import { ProductLine, RecordCard, SpaceBetween } from '../ProductLine';
import { type Review, requests, type SellerProduct } from './requests';
import { byCategory, reviews, stockLists } from './rules';

/** `type` is the index of the open tab. */
type Tabbed = { type?: number };

function TabbedSheet({
  tabs,
  type = -1,
  children,
}: PropsWithChildren<Tabbed & { tabs: readonly string[] }>) {
  const { setParams } = useStackNavigation();
  return (
    <ScreenLayout white scroll={false}>
      <Tabs tabs={tabs} active={tabs[type]} onChange={(_, index) => setParams({ type: index })} />
      {children}
    </ScreenLayout>
  );
}

/**
 * Whatever the tabs' titles, the first three show all products, those in stock, and those out of
 * stock.
 */
function StockLists({ tabs, type = -1 }: Tabbed & { tabs: string[] }) {
  const list = useQuery(requests.FetchSellerProducts, { refetchOnFocus: true });
  const { all, inStock, outStock } = stockLists(list.reply?.data);
  const products = [all, inStock, outStock][type];
  return (
    <TabbedSheet tabs={tabs} type={type}>
      {products ? <Groups key={type} query={list} products={products} /> : null}
    </TabbedSheet>
  );
}

export const AllProducts = ({ type }: Tabbed) => (
  <StockLists tabs={['All', 'In Stock', 'Out of Stock']} type={type} />
);

const stages = [
  'Pending',
  'To Ship',
  'To Deliver',
  'To Receive',
  'Completed',
  'Return / Refund',
  'Cancelled',
];

export const OrderStatus = ({ type }: Tabbed) => <StockLists tabs={stages} type={type} />;

export function UploadStatus({ type = -1 }: Tabbed) {
  const list = useQuery(requests.FetchUploadProduct, { refetchOnFocus: true });
  const review = reviews[type];
  const products = recordsIn(list.reply?.data?.[review]?.data);
  return (
    <TabbedSheet tabs={reviews} type={type}>
      {review ? <Groups key={type} query={list} products={products} review={review} /> : null}
    </TabbedSheet>
  );
}

const salesLines = {
  All: 'MainSales',
  'Sold This Month': 'Sold this Month',
  'For Delivery': 'ForDelivery',
  'For Pickup': 'ForPickup',
  Cancelled: 'Cancelled',
};

export const SalesHistory = ({ type = -1 }: Tabbed) => (
  <TabbedSheet tabs={Object.keys(salesLines)} type={type}>
    <Txt color="text13" center>
      {Object.values(salesLines)[type]}
    </Txt>
  </TabbedSheet>
);

type GroupsProps = {
  query: QueryState;
  products: SellerProduct[];
  /** The review status of all these products. Only the page "Upload Status" sets it. */
  review?: Review;
};

/**
 * Makes one row of each heading and each product, so that the list only draws the visible ones.
 */
const rowsOf = (groups: Group<SellerProduct>[]) =>
  groups.flatMap(({ title, items }) => [
    { title, count: items.length },
    ...items.map((product, index) => ({
      product,
      isFirst: index === 0,
      isLast: index === items.length - 1,
    })),
  ]);

function Groups({ query, products, review }: GroupsProps) {
  return (
    <List
      items={rowsOf(byCategory(products))}
      query={query}
      contents="the products"
      empty="NO RECORDS FOUND!"
      renderRow={(row) =>
        'product' in row ? (
          <RecordCard continuesAbove={!row.isFirst} continuesBelow={!row.isLast}>
            <ProductRow product={row.product} review={review} />
          </RecordCard>
        ) : (
          <View style={styles.heading}>
            <SpaceBetween>
              <Txt role="heading" weight="semibold" color="text12">
                {row.title}
              </Txt>
              <Txt size="small" color="text13">{`Total Items: ${row.count}`}</Txt>
            </SpaceBetween>
          </View>
        )
      }
    />
  );
}

const reviewColors = { PENDING: 'blue1', APPROVED: 'green03', DENIED: 'red1' } as const;

function statusOf(product: SellerProduct, review?: Review): [string | undefined, ColorName] {
  if (review) return [product.remarks, reviewColors[review]];
  return product.status === 0 ? ['Unavailable', 'red'] : ['Available', 'blue1'];
}

function ProductRow({ product, review }: { product: SellerProduct; review?: Review }) {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const [status, color] = statusOf(product, review);
  const origin = review && review !== 'APPROVED' ? 'upload' : undefined;
  return (
    <Pressable role="button" onPress={() => navigate('ViewProduct', { product, origin })}>
      <ProductLine code={product.product_code} picture={product.product_image}>
        <View style={styles.head}>
          <Txt size={13} weight="semibold" color="text12" style={styles.name}>
            {product.product_name}
          </Txt>
          <Txt size={11} weight="medium" color={color}>
            {status}
          </Txt>
        </View>
        <Txt size="small">{product.product_code}</Txt>
        <Txt size="small" color="text13" numberOfLines={3}>
          {product.product_desc}
        </Txt>
        <SpaceBetween>
          <Txt weight="semibold" color="red1">
            {formatPhp(product.price ?? Number.NaN)}
          </Txt>
          <Txt size="small">{`Stocks: ${product.inventory ?? '–'}`}</Txt>
        </SpaceBetween>
      </ProductLine>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flex: 1, minWidth: 0 },
});
