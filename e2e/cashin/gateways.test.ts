import { expect, flow } from '../core/flow';
import { dismissAlert, expectAlert, walletBalance } from '../core/steps';
import { expectDeclined, openHub, tile } from './steps';

flow('pays with Visa through Wenzopay', {}, async (window) => {
  const { app, server } = window;
  const rates = 'wenzopay_rates_updated';
  await openHub(app);
  await app.press(tile('Debit/Credit Card'));
  await app.press('Continue');
  await app.type('Amount', '0.99');
  await app.press('Confirm Payment');
  await app.see('Amount must not be less than 1.00');
  await app.type('Amount', '500');
  await expectDeclined(window, rates, 'Confirm Payment');
  for (const data of [{ charge: 5 }, { amount: 500, charge: 'n/a' }]) {
    await server.interceptNext({ path: rates, body: { code: 200, data } });
    await app.press('Confirm Payment');
    await expectAlert(app, 'SERVER ERROR!');
  }
  await app.press('Confirm Payment');

  await app.see('Wenzopay Gateway', 'Available Balance: 10,000.00', 'PHP 17.50', 'PHP 517.50');
  await app.type('Transaction Password', 'Secret#1');
  await expectDeclined(window, 'create_wenzopay_transaction', 'Confirm Payment');
  await app.pressTwice('Confirm Payment');
  await app.seeOnWebPage('PHP 517.50');
  expect(await server.requests('create_wenzopay_transaction')).toHaveLength(2);
  await app.pressOnWebPage('Pay');
  await app.seeOnWebPage('Payment received.');
  await app.press('Back to Home');
  await app.see('10,500.00');
  await app.reload();
  await app.see('10,500.00');
  await app.seeNot('Your last transaction');
});

flow('pays from an e-wallet within two minutes', {}, async (window) => {
  const { app, server } = window;
  await openHub(app);
  await app.press('E-wallet');
  await app.type('Amount', '19.99');
  await app.press('Submit');
  await app.see('Minimum amount is 20.');
  await app.seeTimes('This field is required.', 4);
  await app.choose('Wallet Type', 'Maya');
  await app.type('Amount', '20');
  await app.type('First Name', 'Ana');
  await app.type('Last Name', 'Santos');
  await app.type('Transaction Password', 'Secret#1');
  await expectDeclined(window, '/paynamics/wallet', 'Submit');
  await app.press('Submit');
  await app.seeOnWebPage('PHP 20.00');
  await app.back();
  await app.seeField('Last Name', 'Santos');
  await app.advanceTime(125);
  await app.seeNot('Transaction Expired');

  // If the reply arrives while another screen is open, the gateway's web page opens after "back".
  await server.interceptNext({ path: '/paynamics/wallet', delay: 'untilReleased' });
  await app.press('Submit');
  await app.open('BuyloadNavigator/Regular');
  await server.releaseRequests();
  const charges = () => server.requests('/paynamics/wallet');
  await expect.poll(async () => (await charges()).at(-1)?.status).toBe(200);
  await app.see('SMART 10');
  await app.back();
  await app.pressOnWebPage('Pay');
  await app.seeOnWebPage('Payment received.');
  await app.advanceTime(100);
  await app.seeNot('Transaction Expired');
  await app.advanceTime(21);
  await expectAlert(app, 'If you have already paid, your wallet will be credited.');
  await app.seeRoute('Home');
  expect(await walletBalance(server)).toBe(10_020);
  const [sent] = await server.requests('/paynamics/wallet');
  expect(sent?.fields).toMatchObject({ ewalletservice: 'PYMY', mname: '', amount: '20' });
});

flow('shows that a payment has failed at the gateway', {}, async ({ app }) => {
  await app.open('CashInNavigator/WenzopayGateway');
  await app.type('Amount', '100001');
  await app.press('Local Card');
  await app.press('Confirm Payment');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Confirm Payment');
  await app.see('Information', 'The amount is above the limit of PHP 100,000.00.');
  await app.press('Close');
  await app.seeRoute('Home');
});

flow('pays by card after the address forms', {}, async (window) => {
  const { app, server } = window;
  await openHub(app);
  await app.press(tile('Credit/Debit Card'));
  await app.type('Zip Code', '123');
  await app.press('Next');
  await app.see('Invalid Zipcode.');
  await app.seeTimes('This field is required.', 11);
  for (const which of [1, 2]) {
    await app.type('Unit no. / House no. / Building name', `Blk ${which}, Lot #4`, which);
    await app.type('Street / Subdivision / Barangay', 'Rizal St.', which);
    await app.type('City', 'Makati', which);
    await app.type('State / Province', 'Metro Manila', which);
    await app.type('Country', 'Philippines', which);
    await app.type('Zip Code', `120${which}`, which);
  }
  await app.press('Next');
  await app.type('Amount', '250');
  await app.type('First Name', 'Ana');
  await app.type('Last Name', 'Santos');
  await app.press('Next');
  await expectAlert(app, 'transpass is required');
  await app.type('Transaction Password', 'Secret#1');
  await expectDeclined(window, '/paynamics/card', 'Next');
  await app.press('Next');
  await app.seeOnWebPage('PHP 250.00');
  await app.pressOnWebPage('Pay');
  await expect.poll(() => walletBalance(server)).toBe(10_250);
  await app.reload();
  await dismissAlert(
    app,
    'Your last transaction',
    /PHP 250.00: If you have already paid.* "Reports"/,
  );
  const [sent] = await server.requests('/paynamics/card');
  expect(sent?.fields).toMatchObject({ billing_zip: '1201', shipping_address1: 'Blk 2, Lot #4' });
});
