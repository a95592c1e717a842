import { toCentavos } from '@/core/money';
import type { StringOrNumber } from './requests';

/** Multiplies in centavos, to avoid rounding errors. */
export const multiplyPrice = (price: StringOrNumber | undefined, quantity: number) =>
  (toCentavos(price) * quantity) / 100;

/** Reads the quantity after the product code: 3 for "P100|3". */
export const parseQuantity = (part: string) => Number.parseInt(part.split('|')[1], 10);

/** "5 Items • 2 Products" for the cart "A|2,B|3" and 2 products; leaves out an unknown number. */
export function itemCountText(cart: string | undefined, products: number | undefined) {
  const items = String(cart)
    .split(',')
    .reduce((sum, part) => sum + parseQuantity(part), 0);
  return [items >= 0 && `${items} Items`, products !== undefined && `${products} Products`]
    .filter(Boolean)
    .join(' • ');
}
