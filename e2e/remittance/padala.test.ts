import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  expectNoSecrets,
  fill,
  idExpiry,
  refusalReply,
  requiredMessage,
  submitOtp,
} from '../core/steps';
import { addId, fetchIds, fillNewId, upload } from './steps';

const payout = 'remittance_wenzo_padala_payout_confirm_latest';
const tooYoung = 'You must be 18 years old or above.';
const submitted = 'Your Identification Card is successfully submitted for verification';
const birthdateField = 'Beneficiary Birthdate';
const uploadId = /^\s?Upload ID$/;

async function lookUp(app: App, number: string) {
  await fill(app, { 'Reference Number': number, 'Transaction Password': 'Secret#1' });
  await confirmWithOtp(app, 'Submit');
}

flow(
  'pays out a Corvane Padala once, and only to adults',
  { now: '2026-03-10T09:00:00+08:00' },
  async ({ app, server }) => {
    await app.press('Remittance');
    await app.see('Services Offered', 'Cebuana', 'IRemit');
    await app.press('Corvane Padala');
    await app.press('Submit');
    await app.seeTimes(requiredMessage, 2);
    await fill(app, { 'Reference Number': '1a-150000', 'Transaction Password': 'Secret#1' });
    await app.press('Submit');
    await app.press('MOBILE');
    await app.see('Submit Code');
    expect(await server.requests('payout_checkref')).toEqual([]);
    await submitOtp(app);
    await app.see('Transaction Summary!', '1A150000', 'PHP 1,500.00', 'Php 15', 'PHP 1,485.00');
    await app.see('Please select a valid beneficiary birthdate.');
    expect(await server.requests(fetchIds)).toEqual([]);

    await app.pickDate(birthdateField, '2008-03-11');
    await app.see(tooYoung);
    await app.choose('ID Type', /^PASSPORT/);
    await app.type('Transaction Password', 'Secret#1');
    await app.press(uploadId);
    await app.press('Confirm Payout');
    await app.seeRoute('CorvanePayPadalaSummary');
    // Another birth date means another beneficiary, who has other IDs.
    await app.pickDate(birthdateField, '2008-03-10');
    await app.seeNot(/PASSPORT/);
    await app.press('Confirm Payout');
    await app.see(requiredMessage);
    expect(await server.requests(payout)).toEqual([]);
    await app.press(uploadId);
    await app.see('Corvane Padala Upload ID');
    await app.press('Cancel');

    await app.choose('ID Type', /^POSTAL ID/);
    await server.interceptNext(refusalReply(payout, 'The office is closed.'));
    await app.press('Confirm Payout');
    await dismissAlert(app, 'The office is closed.');
    await server.interceptNext({ path: payout, delay: 'untilReleased' });
    await app.pressTwice('Confirm Payout');
    await expect.poll(() => server.requests(payout)).toHaveLength(2);
    await app.press('Back');
    await server.releaseRequests();
    await app.see('Corvane Padala payout 1A150000, PHP 1,485.00');
    await app.press('View Receipt');
    await app.see('Transaction completed!', 'PHP 1,485.00', /Transaction No\. CV\d+/);
    const { T_DATA } = (await server.requests(fetchIds))[1].reply as { T_DATA: { id: string }[] };
    const sent = await server.requests(payout);
    expect(sent.map(({ fields }) => fields.idone)).toEqual([T_DATA[1].id, T_DATA[1].id]);
    expect((await server.member()).wallets.Wallet).toBe(11485);
    await expectNoSecrets(app);

    await app.press('New Transaction');
    await app.seeField('Reference Number', '');
    await app.seeField('Transaction Password', '');
    await lookUp(app, '1A150000');
    await dismissAlert(app, 'This remittance has already been paid out.');
  },
);

flow('registers an ID for a Padala', { timeZone: 'Pacific/Auckland' }, async ({ app, server }) => {
  await app.open('RemittanceNavigator/CorvanePayPadalaPayout');
  const withoutAmount = { S: 1, TN: '1150000', principal_amount: '1500.00' };
  await server.interceptNext({ path: 'payout_checkref', body: withoutAmount });
  await lookUp(app, '1150000');
  await dismissAlert(app, 'SERVER ERROR!');
  // A field that came as `null` goes back to the server as an empty text.
  const withoutLastName = { ...withoutAmount, Amount: 9, bene_fname: 'Lorna', bene_lname: null };
  await server.interceptNext({ path: 'payout_checkref', body: withoutLastName });
  await lookUp(app, '1150000');
  await app.pickDate(birthdateField, '1979-08-23');
  await dismissAlert(app, 'lname is required');
  expect((await server.requests(fetchIds))[0].fields).toMatchObject({ fname: 'Lorna', lname: '' });
  await app.press('Back');
  await lookUp(app, '1150000');
  await app.pickDate(birthdateField, '1979-08-23');
  await app.press(uploadId);
  await fillNewId(app, 'Expire Date');
  await app.pickDate(birthdateField, '1979-08-23');
  await app.press('Submit');
  await app.seeTimes(requiredMessage, 1);
  expect(await server.requests(upload)).toEqual([]);
  await app.attach('Upload Image of Id');
  await app.screenshot('filled');
  await server.interceptNext(refusalReply(addId, 'The picture is blurred.'));
  await app.press('Submit');
  await dismissAlert(app, 'The picture is blurred.');
  await app.press('Submit');
  await dismissAlert(app, submitted);
  await app.see('Transaction Summary!', 'Lorna Vega Salazar');
  const fields = { fname: 'Lorna', mname: 'Vega', expiry: `${idExpiry}T00:00:00.000Z` };
  expect(await server.requests(addId)).toMatchObject([{ fields }, { fields }]);
  await app.choose('ID Type', /^UMID/);
  await app.press('Cancel');
  await app.seeRoute('Remittance');
});

flow(
  'pays out an iRemit remittance, even to a child',
  { member: { flags: { iremit_payout: 1 } } },
  async ({ app, server }) => {
    await app.open('RemittanceNavigator/Remittance');
    await app.see('IRemit');
    await app.seeNot('Corvane Padala');
    await app.seeNot('Cebuana');
    await app.press('IRemit');
    await fill(app, { 'Reference Number': '1a150000', 'Transaction Password': 'Secret#1' });
    await confirmWithOtp(app, 'Submit');
    await app.see('Salazar, Lorna', 'Php 0.00');
    await app.press('Refresh ID List');
    await app.see(requiredMessage);

    await app.press(uploadId);
    await fillNewId(app, 'Expire Date');
    await app.pickDate(birthdateField, '2015-06-01');
    await expect.poll(() => server.requests(fetchIds)).toHaveLength(1);
    await app.attach('Upload Image of Id');
    await app.press('Submit');
    await dismissAlert(app, 'successfully submitted for verification');
    expect(await server.requests(addId)).toMatchObject([
      { fields: { fname: ' Lorna', lname: 'Salazar', mname: '', trackno: '1150000' } },
    ]);

    await app.choose('ID Type', /^UMID/);
    await app.pickDate(birthdateField, '2015-06-01');
    await app.press('Refresh ID List');
    await expect.poll(() => server.requests(fetchIds)).toHaveLength(3);
    await app.seeNot(requiredMessage);
    await app.type('Transaction Password', 'Secret#1');
    await app.screenshot('ready');
    await app.pressTwice('Confirm Payout');
    await app.see('Transaction completed!', 'PHP 1,500.00', 'Reference No. 1150000');
    const [{ fields }, ...more] = await server.requests('remittance_iremit_payout_confirm_latest');
    expect(more).toEqual([]);
    expect(fields.idtwo).toBe(fields.idone);
    expect((await server.member()).wallets.Wallet).toBe(11500);
  },
);
