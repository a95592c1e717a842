import { recordsIn } from '@/core/api/recordsIn';
import type { ShopProduct } from './requests';
import { parseQuantity } from './rules';

/** What the cart remembers of a product; `price` is the one that this member pays. */
export type CartProduct = Pick<
  ShopProduct,
  'product_code' | 'product_name' | 'price' | 'gc_allow' | 'gc_price'
>;

export type CartEntry = CartProduct & {
  /** Code and quantity: "P100|3". */
  cart: string;
  /** Ticked for the checkout. */
  payout: boolean;
};

/** A global dealer has a price of his own. The server may write a code as a number, a cart does not. */
export function toCartProduct(product: ShopProduct, isDealer: boolean): CartProduct {
  const { product_code, product_name, price, dealer_price = price, gc_allow, gc_price } = product;
  return {
    product_code: String(product_code),
    product_name,
    price: isDealer ? dealer_price : price,
    gc_allow,
    gc_price,
  };
}

export type CartChange = (entries: CartEntry[]) => CartEntry[];

export const quantityOf = ({ cart }: CartEntry) => parseQuantity(cart);
export const isSelected = ({ payout }: CartEntry) => payout === true;

/** A text that is no list is an empty cart. */
export const parseEntries = (stored: unknown) =>
  recordsIn(stored as CartEntry[]).filter(
    (entry) => typeof entry.cart === 'string' && quantityOf(entry) > 0,
  );

const withQuantity = (entry: CartEntry, quantity: number) => ({
  ...entry,
  cart: `${entry.cart.split('|')[0]}|${quantity}`,
});

const changing =
  (code: string, change: (entry: CartEntry) => CartEntry): CartChange =>
  (entries) =>
    entries.map((entry) => (entry.product_code === code ? change(entry) : entry));

export const changeQuantity = (code: string, by: number) =>
  changing(code, (entry) => withQuantity(entry, Math.max(quantityOf(entry) + by, 1)));

export const toggleSelected = (code: string) =>
  changing(code, (entry) => ({ ...entry, payout: !isSelected(entry) }));

export const addProduct =
  (product: CartProduct, quantity: number): CartChange =>
  (entries) => {
    const { product_code, product_name, price, gc_allow, gc_price } = product;
    if (entries.some((entry) => entry.product_code === product_code))
      return changeQuantity(product_code, quantity)(entries);
    const cart = `${product_code}|${quantity}`;
    return [
      ...entries,
      { cart, product_code, product_name, price, payout: false, gc_allow, gc_price },
    ];
  };

/** A bar or a comma in a code would read as further lines of an order. */
export const isPlainCode = (code: string) => !/[|,]/.test(code);

/** As the shop has them now; what it no longer sells loses its tick. */
export const updatePrices =
  (products: ShopProduct[], isDealer: boolean): CartChange =>
  (entries) => {
    const wares = recordsIn(products).map((product) => toCartProduct(product, isDealer));
    return entries.map((entry) => {
      const { product_code: code } = entry;
      const ware = isPlainCode(code) && wares.find((each) => each.product_code === code);
      return ware ? { ...entry, ...ware } : { ...entry, payout: false };
    });
  };

export const removeSelected: CartChange = (entries) =>
  entries.filter((entry) => !isSelected(entry));

/** What an order such as "P100|3,P200|1" says of an entry. */
const partFor = ({ product_code }: CartEntry, order: string) =>
  order.split(',').find((part) => part.split('|')[0] === product_code);

export const selectOrder =
  (order: string, payout: boolean): CartChange =>
  (entries) =>
    entries.map((entry) => (partFor(entry, order) ? { ...entry, payout } : entry));

/** Takes out an order; what was added while it was on its way stays. */
export const removeOrdered =
  (order: string): CartChange =>
  (entries) =>
    entries.flatMap((entry) => {
      const sent = partFor(entry, order);
      if (!sent) return entry;
      const left = quantityOf(entry) - parseQuantity(sent);
      return left > 0 ? { ...withQuantity(entry, left), payout: false } : [];
    });
