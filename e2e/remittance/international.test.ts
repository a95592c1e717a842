import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { dismissAlert, expectNoSecrets, fill, requiredMessage } from '../core/steps';

const payout = 'payout_international_remittance';
const upload = 'upload/cebuana_international';
const missing = 'This Field is Required!';
const notice = /Beneficiary details is not updated/;
const outdated = "The beneficiary's details are out of date.";

async function search(app: App, number: string) {
  await app.type('Control No.', number);
  await app.press('Search');
}

async function fillId(app: App) {
  await app.choose('ID Type', 'Passport');
  await app.type('ID Number', 'ab-12 3ñ');
  await app.choose('Country', 'Japan');
  await app.attach('Upload ID Front');
  await app.attach('Upload ID Back');
  await app.press('Submit');
}

async function toSummary(app: App, number: string) {
  await search(app, number);
  await app.press('Next');
  await fillId(app);
  await app.press('Confirm');
  await app.type('Transaction Password', 'Secret#1');
}

flow('pays out an international remittance once', {}, async ({ app, server }) => {
  await app.press('Remittance');
  await app.see('International Partners', 'Tahanan Remit');
  for (const name of ['BM Express', 'Pacific Padala']) await app.seeNot(name);
  await app.press('Pearl Line');
  await app.press('Search');
  await app.see(missing);
  await search(app, '999');
  await dismissAlert(app, 'Reference number not found.');
  const withoutAmount = { code: 200, data: { ControlNumber: '1' } };
  await server.interceptNext({ path: 'find_international_payout', body: withoutAmount });
  await search(app, '1');
  await dismissAlert(app, 'SERVER ERROR!');
  await search(app, '1-235025');
  await app.see('Remmitance Details', '2,350.25', 'Nov 05, 1992', /^\w+ \d\d, \d{4} at [\d:]{8}$/);
  await server.interceptNext({
    path: 'get_country',
    status: 400,
    body: { message: 'No countries.' },
  });
  await app.press('Next');
  await dismissAlert(app, 'No countries.');
  await app.press('Refresh');
  await app.seeNot('Refresh');
  await app.press('Submit');
  await app.see('Please select ID type.', 'Please select a Country.');
  await app.seeTimes(requiredMessage, 3);
  await fillId(app);
  await app.see('Confirmation', 'ab123ñ');
  await server.interceptNext({ path: 'intl_rates', body: { code: 400, message: 'No rates.' } });
  await app.press('Confirm');
  await dismissAlert(app, 'No rates.');
  await server.interceptNext({
    path: 'intl_rates',
    body: { code: 200, data: { kzrServiceCharge: null } },
  });
  await app.press('Confirm');
  await dismissAlert(app, 'SERVER ERROR!');
  await app.press('Confirm');
  await app.see('Summary', 'Japan', 'PHP 50.00', 'PHP 2,300.25');
  await app.press('Confirm');
  await app.see(missing);

  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({
    path: upload,
    status: 400,
    body: { message: 'The store is full.' },
  });
  await app.press('Confirm');
  await dismissAlert(app, 'The store is full.');
  await server.interceptNext({
    path: payout,
    body: { code: 202, message: 'The partner is busy.' },
  });
  await app.press('Confirm');
  await dismissAlert(app, /may have gone through.*The partner is busy\./s);
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm');
  await app.see('Transaction Completed!', 'PHP 2.00', '2,352.25', /Transaction No\. CV\d+/);
  const sent = (await server.requests()).filter(({ path }) => /upload|_remittance$/.test(path));
  const round = [upload, upload, payout];
  expect(sent.map(({ path }) => (path.endsWith(upload) ? upload : payout))).toEqual([
    upload,
    ...round,
    ...round,
  ]);
  const [front, back, { fields }] = sent.slice(-3);
  expect(front.reply).toMatchObject({ data: { url: fields.id_front_attachment } });
  expect(back.reply).toMatchObject({ data: { url: fields.id_back_attachment } });
  expect(fields.idBack).not.toBe(fields.idFront);
  expect(fields).toMatchObject({ idissuingcountry: 'Japan', transactionpartnercode: 'PL0004' });
  expect((await server.member()).wallets.Wallet).toBe(12300.25);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.type('Search Partners', 'nobody');
  await app.see('No data found');
  await app.type('Search Partners', 'M EXP');
  await app.press('BM Express');
  await app.seeField('Control No.', '');
  await search(app, '1235025');
  await dismissAlert(app, 'This remittance has already been paid out.');
  await app.back();
  await app.seeRoute('CebuanaInternationalPayout');
  await app.back();
  await app.seeRoute('Remittance');
});

flow(
  'updates the beneficiary if the partner asks for it',
  { now: '2026-03-10T09:00:00+08:00', timeZone: 'America/Los_Angeles' },
  async ({ app, server }) => {
    await app.press('Remittance');
    await app.press('Atlas Transfer');
    await toSummary(app, '1050402');
    await app.press('Confirm');
    await app.see(notice);
    await app.press('Update');
    await app.see('Beneficiary Details');
    await app.press('Next');
    await app.seeTimes(missing, 7);
    await app.pickDate('Birth Date', '2008-03-10');
    await app.choose('Country', 'Canada');
    await fill(app, {
      'Mobile Number': '0917123456',
      City: 'Las Piñas 4',
      Province: 'Rizal',
      'Zip Code': '1740',
      Occupation: 'Nurse',
    });
    await app.press('Next');
    await app.see('You must be 18 years old or above', 'Invalid Phone number');
    await app.pickDate('Birth Date', '2008-03-09');
    await fill(app, { 'Mobile Number': '09171234567', City: 'Las Piñas' });
    await app.press('Next');
    await app.see('Mar 09, 2008');
    await server.interceptNext({ path: 'update_beneficiary', body: 'OK' });
    await app.press('Update');
    await dismissAlert(app, 'SERVER ERROR! PLEASE TRY AGAIN LATER');
    await app.pressTwice('Update');
    await app.see('Success!');
    await app.press('Proceed');
    expect(await server.requests('update_beneficiary')).toMatchObject([
      {},
      { fields: { birthdate: '2008-03-09', middlename: '', address: 'Las Piñas, Rizal' } },
    ]);

    await app.see('PHP 50.00', 'PHP 454.02');
    await server.interceptNext({
      path: payout,
      body: { code: 402, message: 'Still not updated.' },
    });
    await app.press('Confirm');
    await dismissAlert(app, 'Still not updated.');
    await app.press('Confirm');
    await app.see('Transaction Completed!');

    // The server refuses outdated details of a beneficiary with 402. Until the next successful
    // payout, only the first 402 shows the notice that offers to update them, even if the app
    // restarts.
    await app.press('New Transaction');
    await app.press('Roxas Overseas');
    await toSummary(app, '1060402');
    await server.interceptNext({ path: payout, body: { code: 402, message: outdated } });
    await app.press('Confirm');
    await app.see(notice);
    await app.press('Close');
    await app.reload();
    await app.press('Remittance');
    await app.press('Roxas Overseas');
    await toSummary(app, '1060402');
    await app.press('Confirm');
    await dismissAlert(app, outdated);
  },
);

flow('shows a payout of dollars in dollars', {}, async ({ app }) => {
  await app.open('RemittanceNavigator/PayoutSummary', {
    partner: {},
    transactionInfo: { PrincipalAmount: 234.5, SendCurrencyCode: 'USD' },
    params: { idNumber: '1', countryObj: { CountryName: 'Japan' } },
    rates: { kzrServiceCharge: 50 },
  });
  await app.see('USD 234.50', 'PHP 50.00', /^184\.50$/);
});

flow('opens the menu even if the partners fail to load', {}, async ({ app, server }) => {
  await server.interceptNext({ path: 'get_international_partner', status: 500 });
  await app.press('Remittance');
  await app.press('Credit to Bank');
  await app.see('E-Wallet');
  await app.back();
  await app.seeRoute('Remittance');
  await app.seeNot('International Partners');
});
