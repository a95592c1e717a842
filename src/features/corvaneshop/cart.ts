import { parseJson } from '@/core/api/http';
import { ErrorReporter } from '@/core/errorReporter';
import { showError } from '@/core/errors';
import { ObservableValue, useObservableValue } from '@/core/ObservableValue';
import { alert } from '@/platform/alert';
import { readText, writeText } from '@/platform/storage';
import {
  addProduct,
  type CartChange,
  type CartEntry,
  type CartProduct,
  parseEntries,
} from './cartEntries';

/** The cart belongs to the phone, not to an account, so it is stored apart from the Redux state. */
const key = 'shoppingCart';

const cart = new ObservableValue<CartEntry[]>([], () => {
  changeCart();
  return () => {};
});

export const useCart = () => useObservableValue(cart);

let lastChange = Promise.resolve(true);

/**
 * Makes one change after another; without `change`, only loads the cart. Returns false if storage
 * fails.
 */
export function changeCart(change?: CartChange): Promise<boolean> {
  lastChange = lastChange
    .then(async () => {
      const stored = parseEntries(parseJson((await readText(key)) ?? ''));
      const entries = change?.(stored) ?? stored;
      if (change) await writeText(key, JSON.stringify(entries));
      cart.set(entries);
      return true;
    })
    .catch((error) => {
      ErrorReporter(error, { source: 'Storage' });
      return false;
    });
  return lastChange;
}

export async function addToCart(product: CartProduct, quantity: number) {
  if (await changeCart(addProduct(product, quantity))) alert('Success!', 'Item added to cart.');
  else showError('We could not save your cart on this phone.');
}
