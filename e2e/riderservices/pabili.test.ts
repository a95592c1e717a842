import type { App } from '../core/app';
import { expect, flow } from '../core/flow';

const search = '/api/courier/one/search';
const actions = '/api/gateway/action';
const cancelRecord = 'courier/cancelBooking';

const open = (app: App, name: string, params?: Record<string, unknown>) =>
  app.open(`RiderServicesNavigator/${name}`, params);

async function place(app: App, field: string | RegExp, name: string) {
  const suggestion = new RegExp(`^${name}.*Philippines$`);
  await app.type(field, name);
  await app.press(suggestion);
  await app.seeNot(suggestion);
}

flow('quotes, books and cancels an errand', {}, async ({ app, server }) => {
  await app.press('Search services');
  await app.type('Search services', 'Rider Services');
  await app.see('Pabili');
  await app.press('Rider Services', 2);
  await app.see('Corvane Pabili');
  await app.press('Proceed');
  await app.seeTimes('This field is required.', 3);
  await app.seeTimes('Invalid Mobile Number.', 2);
  await app.screenshot('untouched');

  await app.choose('Type', 'Food');
  await place(app, 'Pick up Location', 'Rizal Park');
  await place(app, 'Drop off Location', 'Burnham');
  await app.type('Contact Number', '09171234560', 1);
  await app.type('Contact Number', '09171234561', 2);
  expect(await server.requests(search)).toEqual([]);
  await app.press('Proceed');
  await app.see('Out of service area', 'A drop-off is too far from the pickup.');
  await app.press('OK');

  const before = (await server.requests(search)).length;
  await app.type('Drop off Location', 'Nowhere');
  await app.press('Proceed');
  await app.seeTimes('This field is required.', 1);
  await place(app, 'Drop off Location', 'Ortigas');
  await app.pressTwice('Proceed');
  await app.press(/^Lalamove\s*PHP/);
  const [quoted, ...more] = (await server.requests(search)).slice(before);
  expect(more).toEqual([]);
  expect(quoted.fields.fields).toMatchObject({
    location_pickup: [
      {
        coordinates: { lat: '14.5826', lng: '120.9787' },
        contact_person: { phone: '09171234560' },
      },
      {
        coordinates: { lat: '14.5846', lng: '121.0614' },
        contact_person: { phone: '09171234561' },
      },
    ],
    item: {
      quantity: '1',
      weight: 'LESS_THAN_3KG',
      categories: ['Food'],
      handlingInstructions: ['NO_PREF'],
    },
  });
  await app.press('Continue');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Proceed');
  await app.seeOnWebPage('Looking for a rider');

  // Without an order id, "Cancel Searching" can't know what to cancel, so it only goes back.
  await open(app, 'FindRider');
  await app.press('Cancel Searching');
  await app.seeRoute('WebView');
  expect(await server.requests(actions)).toEqual([]);

  const [{ fields }] = await server.requests('courier/courier_transaction');
  await open(app, 'FindRider', { courier: 'Lalamove', orderid: fields.orderid });
  await server.interceptNext({
    path: actions,
    status: 422,
    body: { message: 'The partner says no.' },
  });
  await app.press('Cancel Searching');
  await app.see('The partner says no.');
  await app.press('OK');
  await app.pressTwice('Cancel Searching');
  await app.see('Transaction Cancelled');
  await app.press('OK');
  await app.seeRoute('Home');
  expect(await server.requests(actions)).toHaveLength(2);
  expect(await server.requests(cancelRecord)).toHaveLength(1);
  expect((await server.member()).wallets.Wallet).toBe(10_000);
});

const lateEvening = { now: '2027-01-31T23:30:00+08:00', timeZone: 'Asia/Manila' };

flow('shows the price of an order and both summaries', lateEvening, async ({ app }) => {
  await open(app, 'PabiliOrder');
  await app.see('PHP 0', 'Pickup Location', 'Drop Off Location');
  await place(app, 'Pick Up Location', 'Rizal Park');
  await place(app, /^Location$/, 'Manila City Hall');
  await place(app, /^Location$/, 'Quiapo');
  await place(app, /^Location$/, 'Ortigas');
  await app.press('Remove stop 4');
  await app.seeNot(/^Ortigas/);
  await app.see('Quiapo Church Quezon Boulevard', /^Standard Fare [1-9]/);
  const [fare] = (await app.texts(/^₱ \d+$/)).map((text) => Number(text.slice(2)));
  await app.see(`PHP ${fare}.00`);

  await app.press('Cash Handling');
  await app.press('Purchase(Pabili) Service');
  await app.press('Confirm');
  await app.see('This field is required.');
  await app.screenshot('purchase');
  await app.press('+ Add more item');
  await app.type('Item 2', 'Apple');
  await app.press('Remove item 1');
  await app.press('Close');
  await app.see(`PHP ${fare + 25}.00`);
  await app.press('Purchase(Pabili) Service');
  await app.seeField('Item 1', 'Apple');
  await app.type('Qty', '1pcs');
  await app.type('Max: PHP 1,500.00', '2000');
  await app.press('Confirm');
  await app.see(`PHP ${fare + 65}.00`, 'Purchase Service Fee');
  await app.screenshot('priced');
  // The price: 2.3 km at 40 each, one stop at 90, the base fare of 50, and services for 300.
  await app.press(/^L300/);
  await app.see('Standard Fare 2.3km', 'PHP 532.00');
  await app.press(/^Motorcycle/);
  await app.press('About Cash Handling');
  await app.screenshot('reminder');
  await app.press('BACK');

  await app.press('Deliver Now');
  await app.see('Quick Booking', `PHP ${fare + 65}.00`);
  await app.inBrowser(async (page) => {
    const top = async () => (await page.getByText('VOUCHER/PROMO').boundingBox())?.y ?? 0;
    const rest = await top();
    for (const [y, rise] of [
      [-40, 0],
      [-60, (page.viewportSize()?.height ?? 0) / 9],
      [80, 0],
    ]) {
      await app.drag('VOUCHER/PROMO', { y });
      await expect.poll(async () => rest - (await top())).toBeCloseTo(rise, 0);
    }
    // Dragging the panel by one of its buttons doesn't press that button.
    await page.mouse.move(100, rest);
    await page.mouse.down();
    await page.mouse.move(100, rest - 30, { steps: 5 });
    await page.mouse.up();
    await expect.poll(top).toBeCloseTo(rest, 0);
    await app.seeNot('Promo Code');
  });
  await app.press(/^PAYMENT METHOD/);
  await app.screenshot('payment');
  await app.press(/^Tolvo Wallet/);
  await app.see('Wallet >');
  await app.press(/^VOUCHER/);
  await app.type(/^Promo Code$/, 'Hello');
  await app.screenshot('promo');
  await app.press('SUBMIT');
  await app.see('Hello >');
  await app.press('Confirm Booking');
  await app.see('Assigning Driver');
  await app.press('Cancel Searching');
  await app.press(/^VOUCHER/);
  await app.press('CANCEL');
  await app.seeRoute('PabiliOrder');

  await app.press('Schedule');
  await app.see(/^Tomorrow, 01 February 2027, 12:3\d AM$/);
  await app.screenshot('pickup time');
  await app.inBrowser(async (page) => {
    await app.press('Date & Time');
    await page.getByRole('option', { name: 'Feb 2', exact: true }).click();
    await app.screenshot('wheels');
    await app.press('SET TIME');
    await app.see(/^Tuesday, 02 February/);
  });
  await app.press('SET PICKUP TIME');
  await app.see('Scheduled Booking', /^0\d February 2027, 12:3\d AM$/);
  await app.scroll('Item to Purchase', 600);
  await app.screenshot('stops');
  await app.press('Confirm Booking');
  await app.see('Assigning Driver');
});

flow('shows the sample screens', { member: { isActivated: false } }, async ({ app }) => {
  await open(app, 'QuickBooking');
  await app.press(/^PAYMENT METHOD/);
  await app.press(/^Tolvo Wallet/);
  await app.see('Please activate your wallet first!');
  await app.press('OK');
  await app.press('Gcash');
  await app.see('Gcash >');

  await open(app, 'PabiliOrder');
  await app.press(/^Pickup Location/);
  await app.press('Select on map');
  await app.seeRoute('SelectOnMap');
  await app.seeNot('Set Drop Off Location');
  await app.press('Set Pick Up Location');
  await app.type('Building / Block', ' 4 Tower B');
  await app.seeField('Building / Block', 'Tower B');
  await app.press('Cancel');
  await open(app, 'PabiliOrder');
  await app.press(/^Drop Off Location/);
  await app.see('Search Stop Location');
  await app.press('Search');
  await app.see('Search Result');
  await app.press('Select on map');
  await app.press('Set Drop Off Location');
  await app.see('Drop Off Information');

  await open(app, 'TestFound', {
    courier: { courierName: 'Ben Cruz', courierMobile: '09170000104' },
  });
  await app.see('Ben Cruz');
  await app.press('Track Rider');
  await app.seeRoute('RiderTracking');
  await open(app, 'TestMap');
  await app.see('3 Stops');
  await open(app, 'PabiliChats');
  await app.type('Enter message', 'At the gate');
  await app.press('Send');
  await app.see('At the gate');
  await app.press('Call');
  await expect.poll(() => app.openedLinks()).toEqual(['tel:000']);

  await open(app, 'DeliveryDetails');
  await app.press('Proceed');
  await app.type('Leave a comment', 'Fast and kind');
  await app.press('Save');
  await expect.poll(() => app.downloads()).toBe(1);
  await app.press('OK');
  expect(await app.share('Share')).toBe('picture: A copy of receipt');
  await app.press('New Transaction');
  await app.seeRoute('Pabili');
});
