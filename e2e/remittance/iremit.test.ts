import { expect, flow } from '../core/flow';
import { confirm, dismiss, fill, required } from '../core/steps';
import { addId, askIds, fillNewId } from './steps';

const born = 'Beneficiary Birthdate';
const member = { flags: { iremit_payout: 1 } };

flow('pays out an iRemit, also to a child', { member }, async ({ app, server }) => {
  await app.open('RemittanceNavigator/Remittance');
  await app.see('IRemit');
  await app.seeNot('Corvane Padala');
  await app.seeNot('Cebuana');
  await app.press('IRemit');
  await fill(app, { 'Reference Number': '1a150000', 'Transaction Password': 'Secret#1' });
  await confirm(app, 'Submit');
  await app.see('Salazar, Lorna', 'Php 0.00');
  await app.press('Refresh ID List');
  await app.see(required);

  await app.press(/^\s?Upload ID$/);
  await fillNewId(app, 'Expire Date');
  await app.pickDay(born, '2015-06-01');
  await expect.poll(() => server.requests(askIds)).toHaveLength(1);
  await app.attach('Upload Image of Id');
  await app.press('Submit');
  await dismiss(app, 'successfully submitted for verification');
  expect(await server.requests(addId)).toMatchObject([
    { fields: { fname: ' Lorna', lname: 'Salazar', mname: '', trackno: '1150000' } },
  ]);

  await app.choose('ID Type', /^UMID/);
  await app.pickDay(born, '2015-06-01');
  await app.press('Refresh ID List');
  await expect.poll(() => server.requests(askIds)).toHaveLength(3);
  await app.type('Transaction Password', 'Secret#1');
  await app.picture('ready');
  await app.pressTwice('Confirm Payout');
  await app.see('Transaction completed!', 'PHP 1,500.00', 'Reference No. 1150000');
  const [{ fields }, ...more] = await server.requests('remittance_iremit_payout_confirm_latest');
  expect(more).toEqual([]);
  expect(fields.idtwo).toBe(fields.idone);
  expect((await server.member()).wallets.Wallet).toBe(11500);
});
