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
import { fillNewId, upload } from './steps';

const sendOtp = 'transaction_sendOTP';
const cashOut = 'process_tolvo_cashout';
const register = 'kzr_tolvo/upload_id';

async function lookUp(app: App, reference: string) {
  await app.type('Reference Number', reference);
  await app.press('Search');
}

async function findCustomer(app: App, name: string) {
  await app.type('Search Existing Account', name);
  await app.press('Search');
}

flow('pays out a Tolvo cash-out once', {}, async ({ app, server, member }) => {
  await app.press('Remittance');
  await app.press('Tolvo Cash-Out');
  await app.press('Search');
  await app.see(requiredMessage);
  await lookUp(app, 'AB-12 3');
  await app.see('Reference number not found.');
  await app.seeField('Reference Number', 'AB123');
  expect(await server.requests(sendOtp)).toEqual([]);

  await server.interceptNext({ path: sendOtp, body: { code: 503, message: 'No SMS now.' } });
  await lookUp(app, '1150000');
  await dismissAlert(app, 'No SMS now.');
  await app.pressTwice('Search');
  await submitOtp(app);
  await app.see('Account Details', 'Showing most recent records');
  const sent = { fields: { mobileNumber: member.mobile } };
  expect(await server.requests(sendOtp)).toMatchObject([sent, sent]);

  await app.press('Proceed');
  await dismissAlert(app, 'Please Select Account');
  await findCustomer(app, 'nobody');
  await app.see('No match found');
  await findCustomer(app, 'o');
  await app.press(/^Divina Ocampo/);
  await app.screenshot('chosen');
  await server.interceptNext(refusalReply('tolvo_account_details', 'The account is locked.'));
  await app.press('Proceed');
  await dismissAlert(app, 'The account is locked.');
  await app.press('Proceed');
  await app.see('Additional Information', 'FEMALE', '09185550202');
  await app.seeNot('Middle Name');
  await app.press('Proceed');

  await app.see('Driver', 'PHP 1,500.00', 'PHP 15.00', 'PHP 5.50', 'PHP 1,520.50');
  await app.press('Confirm Payment');
  await app.see(requiredMessage);
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext(refusalReply(cashOut, 'Tolvo is closed.'));
  await confirmWithOtp(app, 'Confirm Payment');
  await dismissAlert(app, 'Tolvo is closed.');
  await app.pressTwice('Confirm Payment');
  await app.press('MOBILE');
  await submitOtp(app);
  await app.see('Cash Out', 'Transaction completed!', 'Reference No. 1150000', /^CV\d+$/);
  await app.see('PHP 15.00', 'PHP 1,520.50');
  const fields = { client_mname: '', client_mobile: '09185550202' };
  expect(await server.requests(cashOut)).toMatchObject([{ fields }, { fields }]);
  expect((await server.member()).wallets.Wallet).toBe(11500);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.seeField('Reference Number', '');
  await lookUp(app, '1150000');
  await app.see('This remittance has already been paid out.');
});

flow('registers a Tolvo customer', { timeZone: 'Pacific/Auckland' }, async ({ app, server }) => {
  await app.open('RemittanceNavigator/TolvoCashOut');
  const result = { objectId: 'X1', amount: 1000, transactionFee: 15, channelFee: 5, total: 999 };
  await server.interceptNext({
    path: 'check_ref_cashout',
    body: { S: 1, DATA: { code: 200, result } },
  });
  await lookUp(app, 'X1');
  await submitOtp(app);
  await findCustomer(app, 'noel');
  await app.see('No match found');
  await app.press('New Account >');
  await app.press('Register');
  await app.seeTimes(requiredMessage, 16);

  await fill(app, { 'First Name': 'Noel', 'Last Name': 'Bautista', Address: '5 Luna Street' });
  await fill(app, { 'Mobile Number': '09175550199', 'Email Address': 'noel@example.com' });
  await app.pickDate('Birth Date', '1988-01-31');
  await app.choose('Gender', 'Male');
  for (const field of [/^Country(?! of)/, 'Country of Birth', 'Nationality'])
    await app.choose(field, 'Albania');
  await app.choose('Relationship to Sender', 'Self');
  await app.choose('Source of Funds', 'EMPLOYED');
  await app.type('Company', 'Acme');
  await app.choose('Source of Funds', 'UNEMPLOYED');
  await app.seeNot('Company');
  await app.type('Source of Income', 'Pension');
  await fillNewId(app, 'Expiry Date');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await app.screenshot('filled');
  await server.interceptNext(refusalReply(register, 'The picture is blurred.'));
  await app.press('Register');
  await dismissAlert(app, 'The picture is blurred.');
  await app.pressTwice('Register');
  await app.see('The customer is registered.');
  await app.press('Close');
  const fields = { gender: 'M', bdate: '1988-01-31', idExpiration: idExpiry, idType: '4' };
  expect(await server.requests(register)).toMatchObject([{ fields }, { fields }]);
  expect(await server.requests(upload)).toHaveLength(2);

  await app.press(/^Noel Bautista/);
  await app.press('Proceed');
  await app.see('MALE', '09175550199');
  await app.press('Proceed');
  // The total is shown as Tolvo sent it, even if it is not the sum.
  await app.see('PHP 1,000.00', 'PHP 999.00');
  await app.press('Cancel');
  await app.seeRoute('SendMoney');
  await app.back();
  await app.seeRoute('Home');
});
