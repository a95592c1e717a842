import { expect, flow } from '../core/flow';
import { expectAlert, expectNoSecrets, fill, requiredMessage } from '../core/steps';
import { choosePlace, midJune, placeWithFee, placeWithoutFee } from './steps';

const premium = '/insurance/ctpl/fetch_total_premium';
const upload = '/src/upload/ctpl';
const purchase = '/insurance/ctpl/proceed_transaction';
const regtype = 'Is your vehicle brand new (REGTYPE)';
const consent = /^I HAVE READ/;
const uncheckedMessage = "Don't forget to click the checkbox below";

flow('insures a vehicle', midJune, async ({ app, server }) => {
  await app.press('Insurance');
  await app.press('CTPL');
  await app.see('Upload OR/CR');
  await app.pressTwice('Back');
  await app.seeRoute('Insurance');
  await app.press('CTPL');
  await app.type('TIN No.', '123-456 789');
  await app.choose('ID Type', 'PASSPORT');
  await app.attach('Choose photo');
  await app.see('Remove Image');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 1);
  await app.type('ID Number', 'P1234567');
  await app.screenshot('id');
  await app.press('Next');

  await app.choose(regtype, 'New');
  await app.seeField('CTPL Coverage', '3 YEAR COVERAGE');
  await app.choose('Vehicle Type', 'Private Car');
  await app.pickDate('Date Issued', '2026-05-04');
  await app.choose('Manufactured Year', '2025');
  await app.choose('Transmission', 'Manual');
  await fill(app, {
    'Invoice Refence #': 'INV7',
    Make: 'Tamaro',
    Model: 'Vento',
    Color: 'Red',
    'Plate No.': 'ABC-1234',
    'Chassis No.': 'CH1',
    'Engine No.': 'EN1',
    'MV File No.': 'MV1',
  });
  await server.interceptNext({
    path: premium,
    body: { code: 200, data: { totalamount: '650.40' } },
  });
  await app.press('Next');
  await expectAlert(app, 'SERVER ERROR! PLEASE TRY AGAIN LATER');
  await app.choose(regtype, 'Renewal');
  await app.screenshot('vehicle');
  await app.press('Next');
  await app.see('Total Premium PHP 650.40');
  expect((await server.requests(premium)).map(({ fields }) => fields)).toEqual([
    { vehicle_type: 'PC', coverage: 3 },
    { vehicle_type: 'PC', coverage: 1 },
  ]);

  await fill(app, {
    'Firstname*': 'Ana',
    'Lastname*': 'Peña',
    'Email Address*': 'ana@example.com',
  });
  await app.pickDate('Birth Date*', '2008-06-16');
  await app.press('Next');
  await app.see('Minimum age is 18.', 'Please enter 10-digit number.');
  await app.screenshot('owner');
  await app.type('Mobile Number*', '9171234567');
  await app.pickDate('Birth Date*', '2008-06-15');
  await app.press('Next');

  await app.see('7. National Capital Region (NCR)');
  await app.press('Next');
  await expectAlert(app, uncheckedMessage);
  await app.seeNot(requiredMessage);
  await app.choose('Region', placeWithFee[0]);
  await app.see('Total Premium PHP 710.40');
  await choosePlace(app, placeWithoutFee, 'State/Province');
  await app.see('Total Premium PHP 650.40');
  await app.screenshot('long address');
  await app.choose('Region', placeWithFee[0]);
  await app.press(consent);
  await app.press('Next');
  await app.seeTimes(requiredMessage, 5);
  await fill(app, { Street: '12 Mabini St.', 'Postal Code': '120' });
  await app.seeTimes(requiredMessage, 3);
  await choosePlace(app, placeWithFee, 'State/Province');
  await app.choose('Region', placeWithFee[0]);
  await app.seeTimes(requiredMessage, 3);
  await app.press('Next');

  await app.see('Quotation Information', 'Php 170.40', 'Php 710.40');
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: upload, status: 500, body: 'The disk is full.' });
  await app.press('Next');
  await expectAlert(app, 'The disk is full.');
  expect(await server.requests(purchase)).toEqual([]);
  for (const kept of ['Bel-Air', '2008/06/15', 'Private Car', 'picture.png']) {
    await app.back();
    await app.see(kept);
  }
  for (const heading of ['Vehicle Details', 'General Information', 'Postal Code']) {
    await app.press('Next');
    await app.see(heading);
  }
  await app.press('Next');
  await expectAlert(app, uncheckedMessage);
  await app.press(consent);
  await app.press('Next');
  await app.type('Transaction Password', 'Secret#1');
  await app.screenshot('quotation');
  await server.interceptNext({
    path: purchase,
    body: { code: 409, message: 'This plate is insured.' },
  });
  await app.press('Next');
  await expectAlert(app, 'This plate is insured.');
  await server.interceptNext({ path: purchase, delay: 2000 });
  await app.pressTwice('Next');
  await app.back();

  await app.see('Transaction Successful!', 'Ana Pena', 'Php 710.40');
  const { wallets, report } = await server.member();
  await app.see(`Tracking No. ${report[0].trackingNumber}`);
  expect(wallets.Wallet).toBe(9289.6);
  expect((await server.requests(purchase)).map(({ fields }) => fields)).toMatchObject([
    {},
    {
      insuredname: 'Ana  Pena ',
      tin: '123456789',
      contact: '09171234567',
      year: 2025,
      transmission: 'MT',
      address: `12 Mabini St., ${[...placeWithFee].reverse().join(', ')}, Phillipines 120`,
    },
  ]);
  expect(await app.share('Share')).toBe('picture: A copy of receipt');
  await app.press('Save');
  await expectAlert(app, 'You can now view your receipt in your gallery');
  await app.inBrowser(async (page) => {
    await page.evaluate(
      "void (HTMLAnchorElement.prototype.click = () => { throw new Error('No room.'); })",
    );
    await app.press('Save');
    await expectAlert(app, 'Failed to save image to gallery. Please try again.');
    await app.seeNot('in your gallery');
  });
  await app.back();
  await app.seeRoute('Home');
  await expectNoSecrets(app);
});
