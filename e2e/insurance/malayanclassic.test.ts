import { expect, flow } from '../core/flow';
import { expectAlert, expectNoSecrets, fill } from '../core/steps';
import { choosePlace, placeWithoutFee } from './steps';

const rates = '/insurance/malayan/get_rates';
const purchase = '/insurance/malayan/proceed_transaction';
const plan = /^Option 1 \(PA00101\)/;

flow('buys classic Malayan cover', {}, async ({ app, server }) => {
  await app.open('InsuranceNavigator/Malayanv2');
  await app.press('Details', 3);
  await app.see('Product Details', 'TBD');
  await app.back();
  await app.press('Next');
  await app.see('Error! Please select insurance option.');
  await app.screenshot('no plan');
  await app.press(plan);
  await app.press('Next');

  await app.press('Continue');
  await app.seeTimes('This field is required.', 12);
  await fill(app, { 'First Name': 'ana1', 'Last Name': 'Peña' });
  await app.pickDate('Date of Birth', '2015-05-17');
  await choosePlace(app, placeWithoutFee);
  await fill(app, {
    'Street Address': '12 main st',
    'Postal Code': '730',
    Occupation: 'Pupil',
    'Mobile No': '0917123456',
    'Email Address': 'ana@example.com',
  });
  await app.press('Continue');
  await app.see('Invalid Postal Code.', 'Invalid Mobile No.');
  await app.screenshot('person');
  await fill(app, { 'Postal Code': '7306', 'Mobile No': '09171234567' });
  await app.back();
  await app.see('Selected');
  await app.press('Next');
  await app.seeField('Last Name', 'PEÑA');
  await app.press('Continue');

  await app.see('Primary Beneficiary');
  await app.press('Continue');
  await app.seeTimes(/^This field is required$/, 3);
  await fill(app, { 'First Name': 'Jose', 'Last Name': 'Reyes', Relationship: 'Father' });
  await app.screenshot('beneficiary');
  await server.interceptNext({ path: rates, body: { code: 404, message: 'No rates today.' } });
  await app.press('Continue');
  await expectAlert(app, 'No rates today.');
  await app.pressTwice('Continue');
  await app.see('Assure Details Summary', 'PHP 500', 'PHP 15', 'PHP 515.00');
  expect(await server.requests(rates)).toHaveLength(2);

  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({
    path: purchase,
    body: { code: 400, message: 'The insurer is offline.' },
  });
  await app.press('Confirm');
  await expectAlert(app, 'The insurer is offline.');
  await server.interceptNext({ path: purchase, status: 200, body: 'OK then' });
  await app.press('Confirm');
  await expectAlert(app, 'this payment may have gone through');
  await app.seeRoute('MalayanSummaryv2');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm');

  await app.see('Transacation Completed!', 'ANA PEÑA', 'JOSE REYES', 'MI-');
  const { wallets, report } = await server.member();
  const [{ trackingNumber }] = report;
  await app.see(`Transaction No. ${trackingNumber}`);
  expect(wallets.Wallet).toBe(9485);
  expect((await server.requests(purchase))[2].fields).toMatchObject({
    policy: 'PA00101',
    email: 'ANA@EXAMPLE.COM',
    address: `12 MAIN ST CADDAYAN AKBAR BASILAN ${placeWithoutFee[0]}`,
  });
  await app.press('Download');
  await expectAlert(app, 'You can now view your receipt in your gallery');
  const links = await app.openedLinks();
  expect(links).toEqual([expect.stringContaining(`/portal/malayan_receipt/${trackingNumber}`)]);
  expect(await (await fetch(links[0])).text()).toContain('PHP 515.00');
  await app.press('New Transaction');
  await app.seeRoute('Insurance');
  await expectNoSecrets(app);
});
