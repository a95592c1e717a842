import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { expectAlert } from '../core/steps';
import { openProduct, pickUpAt } from './steps';

const gif = { name: 'fun.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') };
const wrongFormat = 'Invalid File Format, Only JPG/JPEG/PNG are accepted';
const upload = '/src/upload/product_images';
const long =
  'Woven by hand from abaca that grows on the slopes of Mayon, dyed with bark and leaves, lined with cotton, and wide enough for a day at the market or a weekend at the beach.';

const sent = async (server: SandboxClient, method: string) =>
  (await server.requests(`/v2-seller-portal/${method}`)).map(({ fields }) => fields);

const tile = (count: number, name: string) => new RegExp(`^${count}\\s*${name}$`);

async function fillProduct(app: App, name: string, code: string) {
  await app.type('Product Name', name);
  await app.type('Product Description', long);
  await app.choose('Category', 'Home and Living');
  await app.type('Product Code', code);
  await app.type('Price', '1,150.75');
  await app.type('Weight', '0.4');
  await app.type('Stocks', '11');
  await app.press('More Stocks');
}

async function submit(app: App) {
  await app.press('Submit');
  await app.seeRoute('ProductSummary');
  await app.pressTwice('Submit');
  await app.see('Product under Review!');
}

async function offer(app: App, name: string, code: string) {
  await app.press(/Upload Status/);
  await app.press('Add');
  await app.attach('Choose photo');
  await app.see('Remove Image');
  await fillProduct(app, name, code);
  await submit(app);
  await app.back();
  await app.seeRoute('UploadStatus');
}

const openPortal = (app: App) => app.open('CorvaneShopNavigator/MarketPlace');

flow(
  'offers a product, which another member buys',
  {},
  async ({ app, server, member, openAnotherApp }) => {
    await app.press('Search services');
    await app.type(/Search/, 'market');
    await app.press(/Market Place/);
    await app.see('Market Place', 'Sample figures', 'Jun', 'Honey Pili Nuts');
    await offer(app, 'Abaca Basket', `A ${member.regcode}`);
    await app.see(
      'Abaca Basket',
      'Home and living',
      'Total Items: 1',
      'PHP 1,150.75',
      'Stocks: 12',
    );
    await app.screenshot('pending');
    const [{ reply }] = await server.requests(upload);
    expect(await sent(server, 'add_products')).toMatchObject([
      {
        product_code: `SP-A${member.regcode}`,
        product_image: expect.stringContaining((reply as { data: { url: string } }).data.url),
      },
    ]);
    await server.runControl('shop/review', { remarks: 'APPROVED' });
    await app.press('Back');
    await app.press(tile(1, 'Manage Products'));
    await app.see('Available');

    const { app: buyer } = await openAnotherApp();
    await openPortal(buyer);
    await buyer.scroll('Monthly Sales Report', 2000);
    await buyer.see('PHP 1,250.00');
    await buyer.screenshot('offers');
    expect(await buyer.isEnabled(/Ylang-Ylang/)).toBe(false);
    await openProduct(buyer, 'Abaca Basket');
    await buyer.press('Add to cart');
    await expectAlert(buyer, 'Item added to cart.');
    await buyer.press('Cart');
    await buyer.press('Abaca Basket');
    await pickUpAt(buyer, 'Makati');
    await buyer.press('Checkout');
    await buyer.press('Place Order');
    await buyer.see('Transaction completed!', 'PHP 1,150.75');
    await buyer.press('New Transaction');
    await buyer.seeRoute('Shop');

    await app.press('Back');
    await app.press(tile(1, 'Upload Status'));
    await app.press('APPROVED');
    await app.see('Stocks: 11');
  },
);

flow('resubmits a denied product', { width: 360 }, async ({ app, server, member }) => {
  const code = `D${member.regcode}`;
  await openPortal(app);
  await offer(app, 'Banig Mat', code);
  await app.press(/Banig Mat/);
  await app.see('12 item(s)');
  await app.seeNot('Resubmit Item');
  await server.runControl('shop/review', {
    remarks: 'DENIED',
    comment: 'The name says too little.',
  });
  await app.press('Back');
  await app.press('DENIED');
  await app.press(/Banig Mat/);
  await app.see('Item Denied', 'The name says too little.');
  await app.screenshot('denied');
  await app.press('Resubmit Item');
  await app.seeField('Product Code', code);
  await app.type('Product Code', `${code} 2`);
  await app.attach('Choose photo');
  await submit(app);
  expect(await sent(server, 'resubmit_product')).toMatchObject([
    { old_product: `SP-${code}`, product_code: `SP-${code} 2`, category: 'Home and Living' },
  ]);
  expect(await server.requests(upload)).toHaveLength(2);
  await app.back();
  await app.see('NO RECORDS FOUND!');
  await app.press('PENDING');
  await app.see(`SP-${code} 2`);
});

flow('takes a product off sale and edits it', {}, async ({ app, server, member }) => {
  await openPortal(app);
  await offer(app, 'Capiz Lamp', `E${member.regcode}`);
  await server.runControl('shop/review', { remarks: 'APPROVED' });
  await app.press('Back');
  await app.press(/Manage Products/);
  await app.press(/Capiz Lamp/);
  await app.press('Product menu');
  await server.interceptNext({ path: 'edit_status', body: { code: 400, message: 'Not today.' } });
  await app.press('Set as unavailable');
  await expectAlert(app, 'Not today.');
  await server.interceptNext({ path: 'edit_status', body: { code: 200 } });
  await app.press('Set as unavailable');
  await expectAlert(app, 'The product is now unavailable.');
  await app.press('Set as available');
  await expectAlert(app, 'Product status has been updated.');
  await app.press('Set as unavailable');
  await expectAlert(app, 'Product status has been updated.');
  await app.see('Set as available');
  await app.back();
  await app.press('Back');
  await app.see('Unavailable');

  await app.press(/Capiz Lamp/);
  await app.press('Product menu');
  await app.press('Edit');
  await app.see('Upload New Image');
  await app.attach('Choose photo', gif);
  await app.see('Remove Image');
  await app.type('Price', '99.5');
  await app.press('Submit');
  await expectAlert(app, wrongFormat);
  await app.seeRoute('ProductSummary');
  await app.press('Submit');
  await app.press('View All Products');
  await app.see('Capiz Lamp');
  const [{ product_image, product_code }] = await sent(server, 'add_products');
  expect(await sent(server, 'update_product')).toMatchObject([
    { price: 99.5, product_image, product_code },
  ]);
  await app.press('Back');
  await app.press(tile(2, 'Upload Status'));
});

flow(
  'keeps the form of an incomplete or refused product',
  { width: 360 },
  async ({ app, server }) => {
    await app.open('CorvaneShopNavigator/NewProduct');
    await app.press('Submit');
    await app.see('Product image is required.');
    await app.seeTimes('This field is required.', 6);
    await app.screenshot('empty');
    await fillProduct(app, 'Pili Again', 'PILI');
    await app.screenshot('filled');
    await app.attach('Choose photo', gif);
    await app.see('Remove Image');
    await app.press('Submit');
    await app.see('Error', wrongFormat);
    await app.press('OK');
    await app.seeRoute('NewProduct');
    await app.press('Remove Image');
    await app.attach('Choose photo');
    await app.see('Remove Image');
    await app.press('Submit');
    await app.seeRoute('ProductSummary');

    await server.interceptNext({ path: upload, body: { code: 200, data: {} } });
    await app.press('Submit');
    await expectAlert(app, 'Something went wrong!');
    await server.interceptNext({ path: 'add_products', body: {} });
    await app.press('Submit');
    await expectAlert(app, 'check "Upload Status"');
    await app.press('Submit');
    await expectAlert(app, 'Product code already exists.');
    await app.press('Cancel');
    await app.seeField('Product Name', 'Pili Again');
  },
);

flow('submits a product only once', {}, async ({ app, server }) => {
  await app.open('CorvaneShopNavigator/NewProduct');
  await app.attach('Choose photo');
  await app.see('Remove Image');
  await fillProduct(app, 'Pandan Tray', `T${Date.now()}`);
  await server.interceptNext({ path: upload, delay: 'untilReleased' });
  await app.press('Submit');
  await app.press('Submit');
  await expect.poll(() => server.requests(upload)).toHaveLength(1);
  await app.press('Back');
  await app.press('Submit');
  await app.press('Submit');
  await expectAlert(app, 'Your previous request is still being processed.');
  await server.releaseRequests();
  await expectAlert(app, 'Product under Review!');
  await app.seeNot('Pandan Tray');
  expect(await server.requests(upload)).toHaveLength(1);
  expect(await sent(server, 'add_products')).toHaveLength(1);
});

flow(
  "shows a new seller's empty lists and the samples",
  { width: 360 },
  async ({ app, server }) => {
    await server.interceptNext({
      path: '/v2-buyer-portal/fetch_products',
      body: { code: 200, data: [] },
    });
    await server.interceptNext({
      path: '/v2-seller-portal/fetch_products',
      times: 2,
      body: { code: 500, message: 'Try again later.' },
    });
    await openPortal(app);
    await app.see("MLM Seller's Portal", 'No products yet.');
    await app.press(tile(0, 'Total Sold'));
    await expectAlert(app, 'This service will be available soon.');
    await app.press(tile(0, 'Out of Stock'));
    await expectAlert(app, 'Try again later.');
    await app.press('Refresh');
    await app.see('NO RECORDS FOUND!');
    expect(await app.isSelected('Out of Stock')).toBe(true);
    await app.press('Back');
    await app.press(tile(0, 'Orders'));
    await app.see('NO RECORDS FOUND!');
    await app.press('To Receive');
    await app.seeNot('NO RECORDS FOUND!');
    await app.press('Back');
    await app.press('View All');
    await app.see('Monthly Statistics', 'Dec', 'Item T (20.00%)', 'Others (38.33%)');
    await app.seeTimes('Sample figures', 2);
    await app.screenshot('bars');
    await app.scroll('Monthly Statistics', 2000);
    await app.screenshot('ring');
    await app.open('CorvaneShopNavigator/SalesHistory');
    await app.press('For Pickup');
    await app.see('ForPickup');

    const product = { product_code: 'P100', product_name: 'Pili Nuts', category: 'Food' };
    await server.interceptNext({
      path: '/v2-seller-portal/fetch_products',
      body: { code: 200, data: Array(500).fill(product) },
    });
    await app.open('CorvaneShopNavigator/AllProducts', { type: 0 });
    await app.see('Total Items: 500');
    // Only the visible products are drawn.
    await app.inBrowser(async () => expect((await app.texts('Pili Nuts')).length).toBeLessThan(50));
  },
);
