import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { dismissAlert, walletBalance } from '../core/steps';

const search = '/api/courier/one/search';
const check = '/check-transaction-password';
const book = '/api/courier/one/book';
const actions = '/api/gateway/action';
const record = 'courier/courier_transaction';
const history = 'courier/fetch_courier_transactions';
const cancelRecord = 'courier/cancelBooking';
const geocode = '/geocode/json';

const refusal = { description: 'Too late', message: 'The partner says no.' };
const refusedRecord = { body: { S: 0, M: 'The books are closed.' } };

const count = async (server: SandboxClient, path: string) => (await server.requests(path)).length;

async function requestsTo(server: SandboxClient, ...paths: string[]) {
  const sent = await server.requests();
  return sent.flatMap(({ path }) => paths.filter((end) => path.endsWith(end)));
}

/** Stop 0 is the pickup. */
async function chooseAddress(app: App, stop: number, name: string) {
  const address = new RegExp(`^${name}.*Philippines$`);
  await app.press(stop ? `Drop Off ${stop}` : 'Pick Up');
  await app.type(/^Search (Pick|Drop)/, name);
  await app.press(address);
  await app.press(stop ? 'Set dropoff location' : 'Set pickup location');
  await app.see(address);
}

async function contact(app: App, stop: number, phone = `0917123456${stop}`) {
  await app.type('Name', `Person ${stop}`, stop + 1);
  await app.type('Contact Number', phone, stop + 1);
}

async function describeItem(app: App) {
  await app.choose('Type', 'Food');
  await app.type('Quantity', '2 boxes');
  await app.choose('Weight', 'LESS_THAN_3KG');
  await app.choose('Handling instruction', 'FRAGILE');
}

async function acceptQuote(app: App) {
  await app.press(/^Lalamove\s*PHP/);
  await app.press('Continue');
  await app.type('Transaction Password', 'Secret#1');
}

/** The price is 175.50, but the member pays only 175. */
async function toSummary(app: App) {
  await app.press('Courier');
  await describeItem(app);
  for (const [stop, name] of ['Rizal Park', 'Ortigas'].entries()) {
    await chooseAddress(app, stop, name);
    await contact(app, stop);
  }
  await app.press('Continue');
  await acceptQuote(app);
}

async function countFetches(app: App, server: SandboxClient, seconds: number) {
  const before = await count(server, history);
  await app.advanceTime(seconds);
  await app.checkScreen();
  return (await count(server, history)) - before;
}

flow('books a rider and shows his status', {}, async ({ app, server, member }) => {
  await app.press('Courier');
  await app.see('Corvane Courier', 'SELECTED');
  await describeItem(app);
  await chooseAddress(app, 0, 'Rizal Park');
  await chooseAddress(app, 1, 'Ortigas');
  await app.press('+ Add Drop Off');
  await app.press('Drop Off 2');
  await app.drag('Drag me!', { x: 40, y: 60 });
  await app.see(/^\d+ Paseo de Roxas, Makati/);
  await app.screenshot('dropped pin');
  await app.press('Set dropoff location');
  for (const stop of [0, 1, 2]) await contact(app, stop);
  await app.type('Special Delivery Instructions', 'Ring twice', 2);
  await app.type('Landmark', 'Blue gate', 2);
  await app.press('Continue');
  await app.see('Available couriers', 'PHP 250.75');
  expect(await requestsTo(server, search, '/api/login')).toEqual([search, '/api/login', search]);
  const [refused, quoted] = await server.requests(search);
  expect(refused.reply).toEqual({ message: 'Unauthenticated.' });
  const stop = (address: RegExp) => ({ address: expect.stringMatching(address) });
  expect(quoted.fields.fields).toMatchObject({
    location_pickup: [stop(/^Rizal Park/), stop(/^Ortigas/), stop(/Paseo de Roxas/)],
    item: { quantity: '2', categories: ['Food'] },
  });
  expect(JSON.stringify(quoted.fields)).not.toContain('Ring twice');

  await app.press('Continue');
  await dismissAlert(app, 'Please select couriers!');
  await acceptQuote(app);
  await app.see('Dropoff Location 2', '250.75', 'PHP 250.00');
  await app.pressTwice('Proceed');
  await app.seeOnWebPage('Looking for a rider');
  expect(await requestsTo(server, check, book, record)).toEqual([check, book, record]);
  expect((await server.requests(check))[0].fields.amount).toBe(250.75);
  expect((await server.requests(book))[0].fields.fields).toMatchObject({
    total_amount: 250,
    sender: { phone: '+639171234560' },
    recipients: [{ remarks: 'Ring twice; Blue gate' }, { remarks: '' }],
  });
  expect(await walletBalance(server)).toBe(9750);

  await app.see('Cancel Booking');
  await expect.poll(() => count(server, history)).toBeGreaterThan(0);
  expect(await countFetches(app, server, 4)).toBeGreaterThan(0);
  const [{ fields }] = await server.requests(history);
  expect(Object.keys(fields.session as object)).toEqual(['session', 'regcode', 'fullname']);
  await app.pressOnWebPage('Assign a rider');
  await app.seeOnWebPage('The rider is on the way');
  await app.advanceTime(4);
  await app.seeNot('Cancel Booking');
  expect(await countFetches(app, server, 12)).toBe(0);
  const saved = await app.savedStore();
  expect(saved).not.toContain(member.transpass);
  expect(JSON.parse(saved).riderservices.orders).toEqual([]);

  await app.open('RiderServicesNavigator/RiderTracking');
  await app.seeOnWebPage('The rider is on the way');
  await app.back();
  await app.seeRoute('WebView');
  await app.back();
  await app.seeRoute('Home');
  await app.see('9,750.00');
});

flow('shows what is wrong with the form', { position: false }, async ({ app, server }) => {
  const expectRefusal = async (...texts: string[]) => {
    await app.press('Continue');
    await dismissAlert(app, ...texts);
  };
  await app.press('Courier');
  await dismissAlert(app, 'Permission Denied');
  await expectRefusal("Please input valid pick up address'");
  await chooseAddress(app, 0, 'Rizal Park');
  await contact(app, 0, '0917123456');
  await expectRefusal('Pickup Contact number should be a valid 11-digit number');
  await contact(app, 0);
  await chooseAddress(app, 1, 'Burnham');
  await contact(app, 1);
  await app.press('+ Add Drop Off');
  await expectRefusal('Notice', 'Please input a valid Drop Off Address (2)');
  await app.seeNot('This field is required.');
  await app.press('- Remove Drop Off');
  await app.press('Continue');
  await app.seeTimes('This field is required.', 4);
  await describeItem(app);
  await app.seeTimes('This field is required.', 4);
  expect(await count(server, search)).toBe(0);
  await expectRefusal('Out of service area', 'A drop-off is too far from the pickup.');
  await app.seeNot('This field is required.');

  // A pin in the bay has no address, so the old address is cleared.
  await chooseAddress(app, 1, 'Manila Bay');
  await app.press('Drop Off 1');
  await app.drag('Drag me!', { x: 30, y: 30 });
  await app.seeField(/^Search Drop/, '');
  await app.press('Set dropoff location');
  await expectRefusal('Please input a valid Drop Off Address (1)');
});

flow('shows a late address at the right stop', { width: 360 }, async ({ app, server }) => {
  const drop = async (stop: number) => {
    await app.press(`Drop Off ${stop}`);
    await server.interceptNext({ path: geocode, delay: 'untilReleased' });
    const before = await count(server, geocode);
    await app.drag('Drag me!', { x: 20 * stop, y: 40 });
    await expect.poll(() => count(server, geocode)).toBe(before + 1);
    await app.press('Dismiss');
  };
  await app.press('Courier');
  for (const _ of [2, 3, 4]) await app.press('+ Add Drop Off');
  for (const stop of [1, 2, 4]) await drop(stop);
  await chooseAddress(app, 2, 'Ninoy');
  await app.press('- Remove Drop Off');
  await app.press('+ Add Drop Off');
  await server.releaseRequests();
  await app.seeTimes('Paseo de Roxas', 1);
  await app.seeTimes('Select Drop Off Location', 2);

  // If the coordinates of a place arrive late, they don't replace a place that was chosen since.
  await server.interceptNext({ path: '/details/json', delay: 'untilReleased' });
  await app.press('Pick Up');
  await app.type(/^Search Pick/, 'Burnham');
  await app.press(/^Burnham.*Philippines$/);
  await app.press('Dismiss');
  await chooseAddress(app, 0, 'University');
  await server.releaseRequests();
  await chooseAddress(app, 3, 'Quezon Memorial');
  await chooseAddress(app, 4, 'Bonifacio');
  for (const stop of [4, 3, 0, 1, 2]) await contact(app, stop);
  await app.screenshot('four drop-offs');
  await app.inBrowser((page) => page.getByText('OksXpress').scrollIntoViewIfNeeded());
  await app.screenshot('partners');
  await describeItem(app);
  await app.see(/^University.*Philippines$/);
  await app.press('Continue');
  await acceptQuote(app);
  await app.see('Dropoff Location 4', 'PHP 401.00');
});

flow('books no rider after a refusal, and cancels an order', {}, async ({ app, server }) => {
  const expectRefusal = async (...texts: string[]) => {
    await app.press('Proceed');
    await dismissAlert(app, ...texts);
    await app.seeRoute('RiderSummary');
  };
  await toSummary(app);
  await app.type('Transaction Password', '');
  await app.press('Proceed');
  await app.see('This field is required.');
  await app.type('Transaction Password', 'wrong');
  await expectRefusal('Error!', 'Invalid transaction password.');
  await server.interceptNext({ path: check, body: { code: 400, message: 'Wrong password.' } });
  await expectRefusal('Error!', 'Wrong password.');
  await server.interceptNext({ path: check, body: '{"code":4' });
  await expectRefusal('SERVER ERROR!');
  await app.seeField('Transaction Password', 'wrong');
  expect(await count(server, book)).toBe(0);

  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: book, status: 422, body: refusal });
  await expectRefusal('Too late', 'The partner says no.');
  await server.interceptNext({
    path: book,
    body: { status: 204, body: { Lalamove: { result: 'failed' } } },
  });
  await expectRefusal('An issue occurred during the booking of your transaction.');
  for (const fault of [{ drop: 'request' }, { body: '{"body":' }] as const) {
    await server.interceptNext({ path: book, ...fault });
    await expectRefusal('a rider may have been booked');
    await app.seeField('Transaction Password', '');
    await app.type('Transaction Password', 'Secret#1');
  }
  expect(await count(server, record)).toBe(0);

  await app.press('Proceed');
  await app.press('Cancel Booking');
  await app.see('Are you sure you want to cancel?');
  await app.press('Cancel');
  await server.interceptNext({ path: actions, status: 422, body: refusal });
  await app.press('Cancel Booking');
  await app.press('Okay');
  await dismissAlert(app, 'The partner says no.');
  expect(await requestsTo(server, actions, cancelRecord)).toEqual([actions]);
  await app.press('Cancel Booking');
  await app.press('Okay');
  await dismissAlert(app, 'Transaction Cancelled');
  await app.seeRoute('Home');
  expect(await requestsTo(server, actions, cancelRecord)).toEqual([actions, actions, cancelRecord]);
  expect(await walletBalance(server)).toBe(10_000);
  expect(await countFetches(app, server, 8)).toBe(0);
});

async function cancel(app: App, ...answer: string[]) {
  await app.press(/^Cancel( Booking)?$/);
  await app.press('Okay');
  await dismissAlert(app, ...answer);
}

flow('cancels a rider whose record was refused', {}, async ({ app, server }) => {
  async function startAgain() {
    await app.back();
    await app.seeRoute('SelectCourier');
    await app.back();
    await app.seeRoute('Courier');
    await app.press('Continue');
    await acceptQuote(app);
  }
  await toSummary(app);
  await server.interceptNext({ path: record, ...refusedRecord });
  await server.interceptNext({ path: actions, delay: 'untilReleased' });
  await app.press('Proceed');
  await dismissAlert(app, 'Notice', 'Error Adding to General Reports');
  await expect.poll(() => count(server, actions)).toBe(1);
  expect(await app.isEnabled('Proceed')).toBe(false);
  await server.releaseRequests();
  await dismissAlert(app, 'Transaction Cancelled');
  await expect.poll(() => app.isEnabled('Proceed')).toBe(true);
  const [{ fields: written }] = await server.requests(record);
  expect(await server.requests(actions)).toMatchObject([
    { status: 200, fields: { action: 'Cancel Order', fields: { orderId: written.orderid } } },
  ]);
  expect(await count(server, cancelRecord)).toBe(0);

  // Our server records the booking, but its reply is lost. So is the delivery partner's reply to
  // the cancellation.
  await startAgain();
  await server.interceptNext({ path: record, drop: 'reply' });
  await app.press('Proceed');
  await app.see('Cancel Booking');
  expect(await walletBalance(server)).toBe(9825);
  await server.interceptNext({ path: actions, drop: 'reply' });
  await cancel(app, 'your rider may still come');
  expect(await count(server, cancelRecord)).toBe(0);
  await cancel(app, 'Transaction Cancelled');
  await app.seeRoute('Home');
  expect((await server.requests(actions)).at(-1)).toMatchObject({ status: 422 });
  expect(await walletBalance(server)).toBe(10_000);
});

/**
 * Books a rider, but the server refuses to record the booking, and the partner refuses to cancel
 * it.
 */
async function bookWithoutRecord(app: App, server: SandboxClient) {
  await toSummary(app);
  await server.interceptNext({ path: record, ...refusedRecord });
  await server.interceptNext({ path: actions, status: 422, body: refusal });
  await app.press('Proceed');
  await dismissAlert(app, 'Error Adding to General Reports');
  await dismissAlert(app, 'The partner says no.');
  await app.see('Your rider is booked', /^Rizal Park/);
}

flow('books no second rider while one has no record', {}, async ({ app, server, member }) => {
  await bookWithoutRecord(app, server);
  await app.screenshot('booked without a record');
  await app.reload();
  // On a shared phone, only the member who booked the rider sees him.
  for (const [username, password, shown] of [
    ['maria', 'Corvane#1', 'Item Details'],
    [member.username, member.password, 'Your rider is booked'],
  ]) {
    await app.press('Menu');
    await app.press('Logout');
    await app.type('Enter your username', username);
    await app.type('Enter your password', password);
    await app.press('Sign In');
    await app.press('Courier');
    await app.see(shown);
    if (username === 'maria') await app.back();
  }
  await app.type('Transaction Password', 'wrong');
  await app.press('Proceed');
  await dismissAlert(app, 'Invalid transaction password.');
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: record, drop: 'reply' });
  await app.press('Proceed');
  await app.see('Cancel Booking', 'Return Home');
  expect(await walletBalance(server)).toBe(9825);
  expect([await count(server, book), await count(server, record)]).toEqual([1, 2]);
  await app.press('Return Home');

  await bookWithoutRecord(app, server);
  await cancel(app, 'Transaction Cancelled');
  await app.seeRoute('Home');
  expect(await count(server, cancelRecord)).toBe(0);

  await toSummary(app);
  await server.interceptNext({ path: book, delay: 'untilReleased' });
  await app.press('Proceed');
  await expect.poll(() => count(server, book)).toBe(3);
  await app.back();
  await app.seeRoute('SelectCourier');
  await server.releaseRequests();
  await app.see('Your rider is booked.');
  await app.press('View');
  await app.see('Cancel Booking');
  expect(await walletBalance(server)).toBe(9650);

  // The cancellation succeeds, but its reply arrives after the timeout.
  const { orderid } = (await server.requests(record)).at(-1)?.fields ?? {};
  await server.interceptNext({ path: cancelRecord, delay: 'untilReleased' });
  await app.press('Cancel Booking');
  await app.press('Okay');
  await expect.poll(() => count(server, cancelRecord)).toBe(1);
  await app.advanceTime(180);
  await dismissAlert(app, 'your refund is not confirmed');
  await server.releaseRequests();
  await dismissAlert(app, `Courier booking ${orderid}: Your courier booking was cancelled.`);
  await app.advanceTime(4);
  await app.seeNot('Cancel Booking');
  expect(await walletBalance(server)).toBe(9825);
});

flow('charges nothing for a cancelled rider', {}, async ({ app, server }) => {
  await bookWithoutRecord(app, server);
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: history, delay: 'untilReleased' });
  await app.press('Proceed');
  await expect.poll(() => count(server, history)).toBe(1);
  await app.back();
  await app.press('Courier');
  // A rider can be cancelled at the delivery partner even while our own server is down.
  await server.interceptNext({ path: history, status: 500 });
  await cancel(app, 'your refund is not confirmed');
  await app.see('Item Details');
  await server.releaseRequests();
  await dismissAlert(app, 'You have not been charged');
  await app.back();

  await bookWithoutRecord(app, server);
  await server.interceptNext({ path: actions, drop: 'request' });
  await cancel(app, 'your rider may still come');
  const { orderid } = (await server.requests(record))[1].fields;
  await server.runControl('rider', { orderid, status: 'active' });
  await cancel(app, 'or your rider may still come');
  await app.seeRoute('Home');
  expect([await count(server, record), await count(server, cancelRecord)]).toEqual([2, 0]);
  expect(await walletBalance(server)).toBe(10_000);
});

flow('continues with a rider whose reply was late', {}, async ({ app, server }) => {
  await toSummary(app);
  await server.interceptNext({ path: book, delay: 'untilReleased' });
  await app.press('Proceed');
  await expect.poll(() => count(server, book)).toBe(1);
  await app.advanceTime(180);
  await dismissAlert(app, 'a rider may have been booked');
  await server.releaseRequests();
  await dismissAlert(app, 'Your rider is booked.');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Proceed');
  await app.see('Return Home');
  expect(await requestsTo(server, book, record)).toEqual([book, record]);
  expect(await walletBalance(server)).toBe(9825);

  await app.press('Return Home');
  await toSummary(app);
  for (const path of [book, record]) await server.interceptNext({ path, delay: 'untilReleased' });
  await app.press('Proceed');
  await expect.poll(() => count(server, book)).toBe(2);
  await app.goToBackground();
  await server.releaseRequests();
  await expect.poll(() => count(server, record)).toBe(2);
  await app.reload();
  await dismissAlert(app, 'your booking may not be complete');
  await app.press('Courier');
  await app.see('Your rider is booked');
});

flow('keeps the history up to date', {}, async ({ app, server }) => {
  const add = (status: string, more = {}) =>
    server.runControl<{ orderid: string }>('courier', { courier: 'Lalamove', status, with: more });
  await server.interceptNext({ path: history, status: 500, delay: 'untilReleased' });
  await app.press('Courier History');
  await expect.poll(() => count(server, history)).toBe(1);
  expect(await countFetches(app, server, 5)).toBe(0);
  await app.seeNot('No recent transaction.');
  await server.releaseRequests();
  await dismissAlert(app, 'Internal Error occured.');
  await app.see('No recent transaction.');

  await add('canceled');
  await add('pending', { trackUrl: '' });
  await app.see('CANCELLED', 'PENDING', '1,500.00');
  await app.seeNot(/^(View Map|Cancel|Rider Name)$/);
  const { orderid } = await add('planned');
  await app.see('WAITING FOR RIDER TO PICK UP', /^Cancel$/);
  await app.screenshot('waiting');
  await app.press('View Map');
  await app.pressOnWebPage('Assign a rider');
  expect(await countFetches(app, server, 1.6)).toBeGreaterThan(0);
  await app.back();
  await app.see('RIDER IS ON THE WAY', 'Ramon Villanueva', 'View Map');
  await app.seeNot(/^Cancel$/);

  await server.interceptNext({ path: history, status: 500, times: 2 });
  const before = await count(server, history);
  await expect.poll(() => count(server, history), { timeout: 15_000 }).toBeGreaterThan(before + 1);
  await app.see('RIDER IS ON THE WAY');
  await app.seeNot('SERVER ERROR!');
  await server.runControl('rider', { orderid, status: 'finished' });
  await app.see('DELIVERED');
  await app.seeNot('View Map');
  await app.back();
  await app.seeRoute('Home');
  await app.advanceTime(1);
  expect(await countFetches(app, server, 8)).toBe(0);
});

flow('cancels from the history', {}, async ({ app, server }) => {
  const { orderid } = await server.runControl<{ orderid: number }>('courier', {
    courier: 'Borzo',
    status: 'planned',
  });
  await app.open('RiderServicesNavigator/RiderServices');
  await app.see('Services Offered', 'OksXpress');
  await app.press('Courier Service');
  await app.see('Courier Service', 'Item Details');
  await app.back();
  await app.press('History');
  await app.press('Cancel');
  await app.see('Courier Booking');
  await app.press('Cancel');
  await server.interceptNext({ path: actions, body: { body: { is_successful: false } } });
  await cancel(app, 'The courier did not accept the cancellation');
  await server.interceptNext({
    path: actions,
    body: { status: 400, message: 'Not now.', body: {} },
  });
  await cancel(app, 'Not now.');
  expect(await requestsTo(server, actions, cancelRecord)).toEqual([actions, actions]);

  await server.interceptNext({ path: cancelRecord, ...refusedRecord });
  await cancel(app, 'The books are closed.');
  const sent = await server.requests(actions);
  expect(sent.at(-1)?.fields).toMatchObject({ fields: { order_id: orderid } });
  await app.reload();
  await app.press('Courier History');
  await cancel(app, 'Transaction Cancelled');
  await app.seeRoute('Home');

  const outdated = { S: 1, T_DATA: [{ orderid, courier: 'Borzo', status: 'planned' }] };
  await server.interceptNext({ path: history, times: 99, body: outdated });
  await app.press('Courier History');
  await cancel(app, 'Transaction Cancelled');
  expect(await count(server, actions)).toBe(sent.length);
  expect(await count(server, cancelRecord)).toBe(2);
  expect(await walletBalance(server)).toBe(10_000);
});

flow('refunds nothing before the rider is cancelled', {}, async ({ app, server }) => {
  await server.runControl('courier', { courier: 'Borzo', status: 'planned' });
  await app.press('Courier History');
  await server.interceptNext({ path: actions, drop: 'request' });
  await cancel(app, 'your rider may still come');
  // The gateway to the delivery partners sends these errors before it looks at the cancellation, so
  // the rider still comes.
  for (const [status, message] of [
    [429, 'Too Many Attempts.'],
    [401, 'Unauthenticated'],
  ] as const) {
    await server.interceptNext({ path: actions, status, body: { message } });
    await cancel(app, message);
  }
  expect(await count(server, cancelRecord)).toBe(0);
  await cancel(app, 'Transaction Cancelled');
});
