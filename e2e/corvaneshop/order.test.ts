import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { expectAlert, walletBalance } from '../core/steps';
import { coffee, fillCart, oil, order, pickUpAt, productList, purchases, soap, tea } from './steps';

const rates = 'kzr_mlm_location/ShippingRate';
const street = 'Unit/Bldg./House No./Street/Barangay';

const sent = async (server: SandboxClient) =>
  (await server.requests(order)).map(({ fields }) => fields);

async function payWithGiftChecks(app: App) {
  await app.press('WENZO');
  await app.press('Gift Check (PHP 2,000.00)');
}

flow('orders for pickup, follows the order and buys again', {}, async ({ app, server, member }) => {
  await fillCart(app, { [soap]: 3, [tea]: 1, [coffee]: 1 });
  await app.press(soap);
  await app.press(coffee);
  await pickUpAt(app, 'Quezon City');
  await app.see('2 ITEM(S)', 'FOR PICKUP', 'PHP 552.25');
  await app.screenshot('selected');
  await server.interceptNext({ path: productList, delay: 'untilReleased' });
  await app.press('Checkout');
  // While the checkout loads, the outlet can't be changed.
  await app.press('FOR PICKUP');
  await server.releaseRequests();
  await app.press('Cancel');
  await app.seeRoute('ShoppingCart');
  await app.press('Checkout');
  await app.see('4 Items • 2 Products', 'PHP 100.75 • 3 Items', 'FREE', 'PHP 552.25');
  await app.pressTwice('Place Order');
  await app.see('Transaction completed!', /^P100 \* 3\s+P200 \* 1$/, 'PHP 552.25');
  expect(await sent(server)).toMatchObject([
    {
      outlet: 'H000010',
      delivery_address: 'Quezon City',
      shippingrates: '0',
      payment: 'WENZO',
      cart: 'P100|3,P200|1',
      contact_person: 'Ana Santos',
      contact_no: member.mobile,
    },
  ]);
  const [{ trackingNumber }] = (await server.member()).report;
  await app.see(`Transaction No. ${trackingNumber}`);
  expect(await walletBalance(server)).toBe(9447.75);

  await app.press('New Transaction');
  await app.press('Transaction Reports');
  await app.see(`- ${trackingNumber}`, 'PHP -552.25', 'PHP 9,447.75');
  await app.press('Back');
  await app.press('My Purchases');
  await app.see('FOR PICKUP', 'PHP 302.25', '4 Items • 2 Products');
  await app.press('Back');
  await server.runControl('shop/order', { remarks: 'CLAIMED' });
  await app.press('My Purchases');
  await app.press('Completed');
  await app.press('BUY AGAIN', 2);
  await expectAlert(app, 'Item added to cart.');
  await app.screenshot('completed');
  await app.press('Back');
  await app.press('Cart');
  await app.see(tea, coffee, 'PHP 250.00', '0 ITEM(S)', 'FOR DELIVERY');
  await app.seeNot(soap);

  await app.press(coffee);
  await payWithGiftChecks(app);
  await app.see('GC not applicable');
  await app.press('Checkout');
  await expectAlert(app, 'Please complete delivery information!');
  await app.see('PHP 300.00');
});

flow(
  'orders for delivery after the address and the fee are known',
  { width: 360 },
  async ({ app, server }) => {
    await server.interceptNext({ path: rates, times: 2, body: { S: 0, M: 'No rates today.' } });
    await fillCart(app, { [soap]: 2 });
    await app.press(soap);
    await app.press('Checkout');
    await expectAlert(app, 'Please complete delivery information!');
    await app.press('FOR DELIVERY');
    await app.see('Please select location');
    await app.press('Confirm');
    await app.seeTimes('This field is required.', 6);
    await app.screenshot('missing');
    // If the title scrolled away, the fields would scroll under the dialog's close button.
    await app.inBrowser(async (page) => {
      const title = page.getByRole('heading', { name: 'Payment Term' });
      const position = await title.boundingBox();
      await page.getByLabel(street).scrollIntoViewIfNeeded();
      expect(await title.boundingBox()).toEqual(position);
    });
    await app.type('Contact Person', 'Lito Cruz');
    await app.type('Contact Number', '0917123456');
    await server.interceptNext({ path: 'MLMProvince', body: { S: 0, M: 'No provinces today.' } });
    await app.choose('Location', 'Luzon');
    await expectAlert(app, 'No provinces today.');
    // The cities are of no interest yet, so their error must not cover the form.
    await server.interceptNext({ path: 'MLMCity', body: { S: 0, M: 'Unknown province.' } });
    await app.choose('Location', 'Mindanao');
    await app.choose('Province', 'Davao del Sur');
    await app.choose('City/Municipality', 'Davao City');
    // Choosing the same location again keeps the province and the city.
    await app.choose('Location', 'Mindanao');
    await app.see('Davao del Sur', 'Davao City');
    await app.type(street, '12 Rizal St');
    await app.choose('Location', 'Luzon');
    await app.press('Confirm');
    await app.see('Invalid mobile number.');
    await app.seeTimes('This field is required.', 2);
    await app.choose('Province', 'Batangas');
    await app.choose('City/Municipality', 'Lipa');
    await app.choose('Province', 'Cavite');
    await app.see('City/Municipality');
    await app.choose('City/Municipality', 'Bacoor');
    await app.type('Contact Number', '09171234567');
    await app.screenshot('filled');
    await app.press('Confirm');

    await app.press('Checkout');
    await expectAlert(app, 'No rates today.');
    await app.press('Checkout');
    await app.press('Cancel');
    await app.press('Show totals');
    await app.see('PAYMENT TERM', 'PHP 120.50', 'PHP 322.00');
    await app.screenshot('sums');
    await app.press('Checkout');
    await app.see('Total Payment', 'PHP 120.50', 'PHP 322.00');
    await app.press('Place Order');
    await app.see('Transaction completed!', 'For Delivery', 'PHP 322.00');
    expect(await sent(server)).toMatchObject([
      {
        outlet: 'REG123',
        delivery_address: '12 Rizal St Bacoor Cavite Luzon',
        shippingrates: '120.50',
        contact_person: 'Lito Cruz',
        contact_no: '09171234567',
      },
    ]);
    expect(await walletBalance(server)).toBe(9678);
    await server.runControl('shop/order', { remarks: 'CANCELLED' });
    expect(await walletBalance(server)).toBe(10_000);
  },
);

flow(
  'pays with gift checks if the product and the balance allow it',
  { width: 360 },
  async ({ app, server }) => {
    await fillCart(app, { [oil]: 1, [tea]: 2 });
    await app.press(oil);
    await app.press(tea);
    await payWithGiftChecks(app);
    await app.press('Checkout');
    await expectAlert(app, 'not allowed in the payment option: P300.');
    await app.screenshot('barred');
    await app.press(oil);
    await app.see('1 ITEM(S)');
    await app.press('Checkout');
    await expectAlert(app, 'Insufficient GC amount!');
    await app.press(`Fewer ${tea}`);
    await pickUpAt(app, 'Makati');
    await app.press('Checkout');
    await app.press('Place Order');
    await app.see('Transaction completed!', 'Gift Check', 'PHP 1,536.00');
    expect(await sent(server)).toMatchObject([{ payment: 'GC', cart: 'P400|1' }]);
    expect(await walletBalance(server)).toBe(10_000);
    await app.back();
    await app.see('Home');
  },
);

flow(
  'keeps the cart when an order fails',
  { member: { wallets: { Wallet: 300 } } },
  async ({ app, server }) => {
    await server.interceptNext({
      path: purchases,
      times: 3,
      body: { S: 0, M: 'No outlets today.' },
    });
    await fillCart(app, { [coffee]: 2 });
    await app.press(coffee);
    await app.press('FOR DELIVERY');
    await app.choose('Payment Term', 'For Pickup');
    await app.press('Confirm');
    await app.see('This field is required.');
    await app.press('Cancel');
    await app.press('Checkout');
    await expectAlert(app, 'Please complete pickup information!');
    await app.press('FOR PICKUP');
    await app.press('Outlet');
    await expectAlert(app, 'No outlets today.');
    await app.back();
    await app.choose('Outlet', 'Makati');
    await app.press('Confirm');

    await app.press('Checkout');
    await app.press('Place Order');
    await expectAlert(app, 'Insufficient balance.');
    await app.press('Cancel');
    await app.see('1 ITEM(S)');
    await app.press('Checkout');
    await server.interceptNext({ path: order, drop: 'request' });
    await app.press('Place Order');
    await expectAlert(app, 'press "My Purchases"');
    await app.press('Cancel');
    // After an unknown outcome the products are unselected, so one press can't buy them again.
    await app.see('PHP 500.00', '0 ITEM(S)');
    await app.press(coffee);
    await app.press(`Fewer ${coffee}`);
    await app.seeNot('PHP 500.00');

    // A product that is added while the order is pending stays in the cart.
    await server.interceptNext({ path: order, delay: 'untilReleased' });
    await app.press('Checkout');
    await app.press('Place Order');
    await app.see('Do you want to pay again?');
    await app.press('Yes');
    await app.press('Back');
    await app.press(`More ${coffee}`);
    await app.see('PHP 500.00');
    await server.releaseRequests();
    await expectAlert(app, 'Transaction completed!');
    await app.seeRoute('Shop');
    await app.press('Cart');
    await app.see(coffee, 'PHP 250.00', '0 ITEM(S)');
    expect(await walletBalance(server)).toBe(50);
  },
);

flow(
  'orders at current prices and shows the outcome after a logout',
  {},
  async ({ app, server, member }) => {
    const withNewPrice = { product_code: 'P200', product_name: coffee, price: '312.50' };
    await fillCart(app, { [coffee]: 1, [soap]: 1 });
    await app.press(coffee);
    await app.press(soap);
    await pickUpAt(app, 'Makati');
    await server.interceptNext({ path: productList, body: '' });
    await app.press('Checkout');
    await expectAlert(app, 'SERVER ERROR!');
    await server.interceptNext({ path: productList, body: [withNewPrice] });
    await app.press('Checkout');
    await expectAlert(app, `No longer available: ${soap}.`);
    await app.see('1 ITEM(S)');
    await server.interceptNext({ path: productList, body: [{ ...withNewPrice, price: 320 }] });
    await app.press('Checkout');
    await app.see('Place Order', 'PHP 320.00');

    await server.interceptNext({ path: order, delay: 'untilReleased' });
    await app.press('Place Order');
    await expect.poll(() => sent(server)).toHaveLength(1);
    await app.open('TabsWithDrawer');
    await app.press('Menu');
    await app.press('Logout');
    await app.see('Login');
    await server.releaseRequests();
    await app.type('Enter your username', member.username);
    await app.type('Enter your password', member.password);
    await app.press('Sign In');
    await expectAlert(app, 'PHP 320.00: It was accepted');
    await app.press('Corvane Shop');
    await app.press('Cart');
    await app.see(soap);
    await app.seeNot(coffee);
  },
);

flow('unselects products that were ordered before a restart', {}, async ({ app, server }) => {
  await fillCart(app, { [coffee]: 1 });
  await app.press(coffee);
  await pickUpAt(app, 'Makati');
  await server.interceptNext({ path: order, delay: 'untilReleased' });
  await app.press('Checkout');
  await app.press('Place Order');
  await expect.poll(() => sent(server)).toHaveLength(1);
  await app.reload();
  await server.releaseRequests();
  await expectAlert(app, 'press "My Purchases"');
  await app.open('CorvaneShopNavigator/ShoppingCart');
  await app.see(coffee, '0 ITEM(S)');
});

flow('refuses an order above the stock', {}, async ({ app }) => {
  await fillCart(app, { 'Wild Honey': 3 });
  await app.press('Wild Honey');
  await app.press('More Wild Honey');
  await pickUpAt(app, 'Makati');
  await app.press('Checkout');
  await app.press('Place Order');
  await expectAlert(app, 'Not enough stock for Wild Honey: 3 left.');
});
