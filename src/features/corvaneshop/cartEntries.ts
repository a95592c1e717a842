import { recordsIn } from '@/core/api/recordsIn';
import type { ShopProduct } from './requests';
import { parseQuantity } from './rules';

/** `price` is what this member pays. */
export type CartProduct = Pick<
  ShopProduct,
  'product_code' | 'product_name' | 'price' | 'gc_allow' | 'gc_price'
>;

export type CartEntry = CartProduct & {
  /** Product code and quantity, such as "P100|3". */
  cart: string;
  /** Whether the entry is selected for the checkout. */
  payout: boolean;
};

/** Global dealers pay `dealer_price`. The code becomes text, since the server may send a number. */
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

/** Leaves out invalid entries. Anything but a list counts as an empty cart. */
export const parseEntries = (stored: unknown) =>
  recordsIn(stored as CartEntry[]).filter(
    (entry) => typeof entry.cart === 'string' && quantityOf(entry) > 0,
  );

const withQuantity = (entry: CartEntry, quantity: number) => ({
  ...entry,
  cart: `${entry.cart.split('|')[0]}|${quantity}`,
});

const changeEntry =
  (code: string, change: (entry: CartEntry) => CartEntry): CartChange =>
  (entries) =>
    entries.map((entry) => (entry.product_code === code ? change(entry) : entry));

export const changeQuantity = (code: string, by: number) =>
  changeEntry(code, (entry) => withQuantity(entry, Math.max(quantityOf(entry) + by, 1)));

export const toggleSelected = (code: string) =>
  changeEntry(code, (entry) => ({ ...entry, payout: !isSelected(entry) }));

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

/** A bar or comma in a code would be read as a separator within an order. */
export const isPlainCode = (code: string) => !/[|,]/.test(code);

/** Updates the entries from the shop's list, and deselects products that are no longer sold. */
export const updatePrices =
  (products: ShopProduct[], isDealer: boolean): CartChange =>
  (entries) => {
    const cartProducts = recordsIn(products).map((product) => toCartProduct(product, isDealer));
    return entries.map((entry) => {
      const { product_code: code } = entry;
      const cartProduct =
        isPlainCode(code) && cartProducts.find((each) => each.product_code === code);
      return cartProduct ? { ...entry, ...cartProduct } : { ...entry, payout: false };
    });
  };

export const removeSelected: CartChange = (entries) =>
  entries.filter((entry) => !isSelected(entry));

/** Finds the entry's part of an order: "P100|3" in "P100|3,P200|1". */
const partFor = ({ product_code }: CartEntry, order: string) =>
  order.split(',').find((part) => part.split('|')[0] === product_code);

export const selectOrder =
  (order: string, payout: boolean): CartChange =>
  (entries) =>
    entries.map((entry) => (partFor(entry, order) ? { ...entry, payout } : entry));

/** Removes the ordered quantities; items added while the order was pending stay in the cart. */
export const removeOrdered =
  (order: string): CartChange =>
  (entries) =>
    entries.flatMap((entry) => {
      const sent = partFor(entry, order);
      if (!sent) return entry;
      const remaining = quantityOf(entry) - parseQuantity(sent);
      return remaining > 0 ? { ...withQuantity(entry, remaining), payout: false } : [];
    });
