import { ApiConfig } from '@/core/api/config';
import type { PictureUrl } from '@/core/images';
import { isPositiveAmount } from '@/core/money';
import type { SessionRecord } from '@/core/session';
import { contains } from '@/core/text';
import type { ShopProduct } from './requests';

export const portalPicture = (code: string): PictureUrl =>
  `${ApiConfig.reportsPortal}/assets/images/MLMProducts/${encodeURIComponent(code)}.jpg`;

/** A product without an inventory count never sells out. */
export function stockOf({ inventory }: Pick<ShopProduct, 'inventory'>) {
  const stock = Number(inventory);
  return Number.isNaN(stock) ? Number.POSITIVE_INFINITY : stock;
}

export const isSoldOut = (product: Pick<ShopProduct, 'inventory'>) => stockOf(product) <= 0;

export const isDealer = ({ USERLEVEL }: SessionRecord) => String(USERLEVEL) === '6';

export const searchProducts = (products: ShopProduct[], search: string) =>
  products.filter(({ product_name }) => contains(product_name, search));

/** False for a product added by "BUY AGAIN" until "Checkout" adds its price in gift checks. */
export const acceptsGiftChecks = ({
  gc_allow,
  gc_price,
}: Pick<ShopProduct, 'gc_allow' | 'gc_price'>) => gc_allow !== '0' && isPositiveAmount(gc_price);

export const toProductTile = (product: ShopProduct) => ({
  picture: product.product_image || portalPicture(product.product_code),
  price: `PHP ${product.price ?? '–'}`,
  name: product.product_name ?? '',
  soldOut: isSoldOut(product),
});
