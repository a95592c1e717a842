import { centavos } from '@/core/money';
import type { Figure } from './requests';

/** Multiplied in centavos. */
export const times = (price: Figure | undefined, quantity: number) =>
  (centavos(price) * quantity) / 100;

/** The 3 of "P100|3". */
export const quantityIn = (part: string) => Number.parseInt(part.split('|')[1], 10);

/** "5 Items • 2 Products" of an order such as "A|2,B|3"; what cannot be counted is left out. */
export function countsOf(cart: string | undefined, products: number | undefined) {
  const items = String(cart)
    .split(',')
    .reduce((sum, part) => sum + quantityIn(part), 0);
  return [items >= 0 && `${items} Items`, products !== undefined && `${products} Products`]
    .filter(Boolean)
    .join(' • ');
}
