import { expect, flow } from '../core/flow';
import { expectAlert } from '../core/steps';
import { coffee, fillCart, openProduct, productList, purchases, soap, tea } from './steps';

flow('finds a product and keeps the cart on the phone', {}, async ({ app, server, member }) => {
  await app.press('Corvane Shop');
  await app.see('All Products', 'PHP 100.75');
  expect(await app.isEnabled(/Ube Jam/)).toBe(false);
  await app.type('Search Products', 'A sOa');
  await app.seeNot(coffee);
  await openProduct(app, soap);
  expect(await app.isEnabled('Fewer Quantity')).toBe(false);
  await app.press('More Quantity');
  await app.see('PHP 201.50', '242.00', '0.14 KG');
  await app.seeNot('Total Discounted Amount');
  for (const _ of [1, 2]) {
    await app.press('Add to cart');
    await expectAlert(app, 'Item added to cart.');
  }
  await app.seeTimes(/^1$/, 1);
  await app.screenshot('sums');
  expect((await server.requests(productList)).length).toBeLessThanOrEqual(2);

  await app.reload();
  await app.press('Menu');
  await app.press('Logout');
  await app.type('Enter your username', member.username);
  await app.type('Enter your password', member.password);
  await app.press('Sign In');
  await app.press('Corvane Shop');
  await app.press('Cart');
  await app.see(/^4$/, 'PHP 403.00', '0 ITEM(S)');
  await app.seeNot('Checkout');
});

flow(
  'shows dealer prices and limits orders to the stock',
  { member: { userLevel: 6 }, width: 320 },
  async ({ app }) => {
    await app.open('CorvaneShopNavigator/Shop');
    await app.inBrowser(async (page) => {
      const title = await page.getByRole('heading', { name: 'MLM Shop' }).boundingBox();
      const icon = await page.getByRole('button', { name: 'Transaction Reports' }).boundingBox();
      expect((title?.x ?? 0) + (title?.width ?? 0)).toBeLessThan(icon?.x ?? 0);
    });
    await fillCart(app, { [tea]: 1 });
    await app.see('PHP 1,024.00');
    await app.press('Back');
    await openProduct(app, 'Wild Honey');
    await app.press('More Quantity');
    await app.press('More Quantity');
    expect(await app.isEnabled('More Quantity')).toBe(false);
    await app.see('Only 3 stocks left**', 'PHP 1,260.00', 'PHP 1,008.00', 'GC not applicable');
  },
);

flow('changes and empties the cart', {}, async ({ app }) => {
  await fillCart(app, { [soap]: 1, [coffee]: 1 });
  await app.press('Remove selected');
  await expectAlert(app, 'Please select a product to remove');
  await app.press(soap);
  await app.press('Remove selected');
  await app.press('Cancel');
  await app.see('1 ITEM(S)');
  await app.press('Remove selected');
  await app.press('Remove');
  await app.seeNot(soap);
  await app.pressTwice(`More ${coffee}`);
  await app.see('PHP 750.00');
  await app.press(`Fewer ${coffee}`);
  await app.see('PHP 500.00');
  await app.press(coffee);
  await app.see('1 ITEM(S)');
  await app.press('Remove selected');
  await app.press('Remove');
  await app.see('Your cart is empty.');
  await app.screenshot('empty');
});

flow(
  'opens the shop menus and shows a failed list',
  { member: { flags: { mlm_shop: 1 } } },
  async ({ app, server }) => {
    await app.open('CorvaneShopNavigator/CorvaneShop');
    await app.see('Buy Codes');
    await app.press('MLM Product Selling');
    await app.seeRoute('MLMShop');
    await expect.poll(() => server.requests(productList)).toHaveLength(1);

    await server.interceptNext({ path: purchases, body: { S: 0, M: 'Try again later.' } });
    await app.press('My Purchases');
    await expectAlert(app, 'Try again later.');
    await app.seeNot('NO RECORDS FOUND!');
    await app.press('Refresh');
    await app.see('NO RECORDS FOUND!');
    await app.press('Back');

    await app.press('Shop');
    await app.see(soap);
  },
);

flow('sorts the purchases into tabs by their status', {}, async ({ app, server }) => {
  const Cart = [{ product_code: 'P100' }, { product_code: 'P200' }];
  const Data = [
    {
      remarks: 'FOR DELIVERY',
      wallet: 'PV',
      date_purchased: '2024-03-07 10:00:00',
      cart_content: 'P100|2,P200|3',
      Cart,
    },
    { remarks: 'COMPLETED', wallet: 'wenzo' },
    { remarks: 'For Pickup', wallet: 'GC2', Date: 'soon', trackingNo: 'T1', amount: -50 },
  ];
  await server.interceptNext({ path: purchases, times: 2, body: { S: 1, Data } });
  await app.open('CorvaneShopNavigator/MyPurchases');
  await app.see('NO RECORDS FOUND!');
  await app.seeTimes(/^\d$/, 1);
  await app.press('For Deliver');
  await app.see('Mar 07, 2024', '5 Items • 2 Products');
  await app.seeNot('BUY AGAIN');
  await app.open('CorvaneShopNavigator/TransactionReports');
  await app.see('NO RECORDS FOUND!');
  await app.press('GC');
  await app.see('PHP -50.00', 'T1');
  await app.seeNot('–');
  await app.press('Voucher');
  await app.see('5 Items • 2 Products');
  await app.screenshot('voucher');
});

flow('shows an error when products are missing', {}, async ({ app, server }) => {
  await server.interceptNext({ path: productList, body: { S: 0, M: 'The shop is closed.' } });
  await app.press('Corvane Shop');
  await expectAlert(app, 'The shop is closed.');
  await app.open('CorvaneShopNavigator/AddtoCart', { product: 'P000' });
  await app.see('This product is not available.');
  await app.press('Back');
  await app.see(soap);
});
