import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  expectNoSecrets,
  fill,
  refusalReply,
  requiredMessage,
  submitOtp,
} from '../core/steps';
import { pickClient, registerClient } from './steps';

const quote = 'remittance_send_wenzo_padala';
const confirmation = 'remittance_send_wenzo_padala_confirm';

async function fillSend(app: App) {
  await app.choose('ID Type', 'PASSPORT');
  await fill(app, { 'ID Number': 'P123-45', Amount: '820.50', 'Transaction Password': 'Secret#1' });
}

flow('sends a Padala', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('CorvanePay Padala');
  await app.type('Search Sender', 'Mendoza');
  await app.press(/^Rosa Lim Mendoza/);
  await app.screenshot('senders');
  await app.type('Search Sender', '');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Sender');
  await pickClient(app, 'Search Sender', 'Rosa');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Beneficiary');
  await app.type('Search Beneficiary', 'Mendoza');
  await app.press(/^Carlos Mendoza/);
  await app.seeTimes('Rosa Lim Mendoza', 1);
  await app.press('Next');

  await app.see('Rosa Lim Mendoza ID');
  expect(await server.requests('transaction_sendOTP')).toEqual([]);
  await app.press('Next');
  await app.seeTimes(requiredMessage, 4);
  await fillSend(app);
  await app.type('Amount', '.');
  await app.press('Next');
  await app.see('Invalid. Please input a valid amount.');
  await app.type('Amount', '820.50');
  await app.pressTwice('Next');
  await app.see('PHP 820.50', 'Php 30', 'Php 6', 'PHP 844.50');
  await expectNoSecrets(app);
  await app.press('View more details >', 2);
  await app.see('Corvane Padala', 'carlos@example.com');
  await app.press('Continue');

  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Transaction completed!', 'Corvane Padala', 'PHP 844.50');
  const { wallets, report } = await server.member();
  await app.see(`Transaction No. ${report[0]?.trackingNumber}`);
  expect(wallets.Wallet).toBe(9155.5);
  expect(await server.requests(quote)).toHaveLength(1);
  expect(await server.requests(confirmation)).toMatchObject([{ fields: { amount: '820.50' } }]);
  await app.press('New Transaction');
  await app.seeField('Search Sender', '');
});

const withSmsCheck = { member: { smsBeforeTransfers: true } };

flow('sends a Padala after an SMS check and refusals', withSmsCheck, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/WenzopadalaSenderDetails');
  await pickClient(app, 'Search Sender', 'Rosa');
  await app.type('Search Beneficiary', 'Lito');
  await app.press(/^Lito/);
  await app.pressTwice('Next');
  await app.type('Code', '000000');
  const expired = { code: 401, message: 'Expired' };
  await server.interceptNext({ path: 'transaction_validateOTP', status: 401, body: expired });
  await app.press('Submit Code');
  await app.see('Code does not match');
  expect(await server.requests('transaction_sendOTP')).toHaveLength(1);
  const sent = (await server.requests()).length;
  await app.press('Dismiss');
  await app.seeNot('Mobile Validation');
  await app.seeRoute('BeneficiaryDetails');
  expect(await server.requests()).toHaveLength(sent);
  await app.press('Next');
  await submitOtp(app);

  await fillSend(app);
  await server.interceptNext(refusalReply(quote, 'The counter is closed.'));
  await app.press('Next');
  await dismissAlert(app, 'The counter is closed.');
  await app.seeField('Amount', '820.50');
  await app.press('Next');
  await server.interceptNext(refusalReply(confirmation, 'Please try later.'));
  await confirmWithOtp(app, 'Confirm Payment');
  await dismissAlert(app, 'Please try later.');
  await app.seeRoute('FinalSummary');
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Transaction completed!');
  expect((await server.member()).wallets.Wallet).toBe(9155.5);
});

flow('registers the people of a Padala', {}, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/WenzopadalaSenderDetails');
  await app.press('New');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 9);
  await registerClient(app, 'Ines');
  await app.see('Corvane Padala', '1990-05-17', /^09171234567$/);
  await app.press('Continue');

  await pickClient(app, 'Search Sender', 'Ines');
  await app.press('New');
  await registerClient(app, 'Ines');
  await dismissAlert(app, 'This client is already registered.');
  await app.type('First Name', 'Joy');
  await app.press('Proceed');
  await pickClient(app, 'Search Beneficiary', 'Joy');
  await app.see('Ines Uy ID');
  const added = await server.requests('remittance_add_user');
  expect(added.map(({ fields }) => fields.mobileno)).toEqual(Array(3).fill('09171234567'));
  await app.press('Cancel');
  await app.seeRoute('SendMoney');
});

flow('shows that the short Padala form is not available yet', {}, async ({ app }) => {
  await app.open('SendMoneyNavigator/PadalaSendMoney');
  await app.choose('Partner', 'Corvane Padala');
  await app.press('Next');
  await dismissAlert(app, 'This service is yet unavailable.');
});
