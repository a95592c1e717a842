import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  idExpiry,
  refusalReply,
  requiredMessage,
} from '../core/steps';
import { addId, fetchIds, fillNewId } from './steps';

const payout = 'payout_domestic_new_latest_loan';
const luz = { fname: 'Luz', lname: 'Abad', birthdate: '1959-01-18' };

async function search(app: App, field: string, number: string) {
  await app.type(field, number);
  await app.press('Search');
}

flow('pays out a Cebuana remittance and shows the proof', {}, async ({ app, server }) => {
  await server.runControl('remittance', {
    service: 'cebuana',
    number: 'C77',
    amount: '2350.25',
    ...luz,
  });
  await server.runControl('payoutIds', { ...luz, ids: [] });
  await server.interceptNext(refusalReply('check_user_agreement', 'Not agreed.'));
  await app.open('RemittanceNavigator/Cebuana');
  await app.see('Reminders');
  await app.press('Cebuana Reference');
  await search(app, 'Reference Number', '999');
  await dismissAlert(app, 'Reference number not found.');
  const noAmount = { S: 1, T_DATA: { Rates: { CUR_CODE: 'PHP' } } };
  await server.interceptNext({
    path: 'get_domestic_remittance_details_new_latest',
    body: noAmount,
  });
  await search(app, 'Reference Number', 'C77');
  await dismissAlert(app, 'SERVER ERROR! PLEASE TRY AGAIN LATER');
  await app.seeNot('Search Result');
  // A field that came as `null` goes back to the server as an empty text.
  const Beneficiary = { B_FN: 'Luz', B_LN: null };
  await server.interceptNext({
    path: 'get_domestic_remittance_details_new_latest',
    body: { S: 1, T_DATA: { Sender: null, Beneficiary, Rates: { PA: '5' } } },
  });
  await search(app, 'Reference Number', 'C77');
  await app.press('Next');
  await dismissAlert(app, 'lname is required');
  expect((await server.requests(fetchIds))[0].fields).toMatchObject({ fname: 'Luz', lname: '' });
  await app.press('Back');
  await search(app, 'Reference Number', 'C-77');
  await app.see('Luz Abad', '1959-01-18', 'Available for payout');
  await app.screenshot('found');
  await app.press('Next');
  await app.press('Back');
  await app.seeNot('Available for payout');
  await app.press('Search');
  await app.see('Available for payout');
  await app.type('Reference Number', '1000');
  await app.press('Next');
  await app.see('2,350.25');
  await app.press('Register');
  await app.seeTimes(requiredMessage, 2);

  await app.press('Upload ID');
  await fillNewId(app, 'Expiry Date');
  await app.attach('Upload Image of Id');
  await app.screenshot('new ID');
  await app.press('Register');
  await app.see('The ID is registered.');
  await app.press('Close');
  await app.seeField('ID Number', '');
  expect(await server.requests(addId)).toMatchObject([
    { fields: { expiry: idExpiry, trackno: 'C77' } },
  ]);
  await fillNewId(app, 'Expiry Date');
  await app.attach('Upload Image of Id');
  await server.interceptNext({ path: addId, body: { S: 1 } });
  await app.press('Register');
  await app.see('The ID is registered.');
  await app.press('Close');

  await app.press('Choose ID');
  await app.seeNot(requiredMessage);
  await app.press('Refresh ID List');
  await app.choose('ID Type', /^UMID/);
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext(refusalReply(payout, 'The partner is closed.'));
  await confirmWithOtp(app, 'Register');
  await dismissAlert(app, 'The partner is closed.');
  await confirmWithOtp(app, 'Register');
  await app.see('Transaction Successful!', 'Php 2,350.25', 'Tracking No. C77');
  expect((await server.member()).wallets.Wallet).toBe(12350.25);
  await app.back();

  await app.press('Search services');
  await app.type('Search services', 'Cebuana');
  await app.see(/Proof of disbursement/i);
  await app.press('Cebuana', 3);
  await server.interceptNext({ path: 'gettrno', body: { S: 1 } });
  await search(app, 'Tracking Number', 'C77');
  await app.see('Tracking number found.');
  await app.press('Close');
  await search(app, 'Tracking Number', 'C77');
  await app.see('PHP 2350.25 was paid out to Luz Abad.');
});
