/*
 * Helpers that drive the shop's screens, from picking products to choosing the outlet where they
 * are collected, with the request paths and product names that go with them. fillCart starts at
 * the shop and ends in the cart.
 */
import type { App } from '../core/app';
import { expectAlert } from '../core/steps';

export const order = 'kzr_mlm_test/mlm_payout';
export const productList = 'kzr_mlm_test/fetch_product_list';
export const purchases = 'kzr_mlm_test/mlm_get_purchase';

export const soap = 'Papaya Soap';
export const coffee = 'Barako Coffee';
export const oil = 'Virgin Coconut Oil';
export const tea = 'Malunggay and Turmeric Herbal Tea with Lemongrass, Family Pack of 60 Bags';

export async function openProduct(app: App, name: string) {
  // The name is used as a pattern, so special characters in it would need escaping.
  await app.press(new RegExp(name));
  await app.seeRoute('AddtoCart');
}

export async function fillCart(app: App, wanted: Record<string, number>) {
  await app.open('CorvaneShopNavigator/Shop');
  for (const [name, quantity] of Object.entries(wanted)) {
    await openProduct(app, name);
    // The quantity starts at one, so 3 takes two presses and 1 takes none.
    for (let more = 1; more < quantity; more += 1) await app.press('More Quantity');
    await app.press('Add to cart');
    await expectAlert(app, 'Item added to cart.');
    await app.press('Back');
  }
  await app.press('Cart');
}

export async function pickUpAt(app: App, outlet: string) {
  await app.press('FOR DELIVERY');
  await app.choose('Payment Term', 'For Pickup');
  await app.choose('Outlet', outlet);
  await app.press('Confirm');
}
