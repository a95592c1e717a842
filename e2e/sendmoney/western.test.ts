import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  dismissAlert,
  expectNoSecrets,
  fill,
  idExpiry,
  refusalReply,
  requiredMessage,
  submitOtp,
} from '../core/steps';
import { pickClient, registerClient } from './steps';

const send = 'kzr_wenzo_service_nes/wenzo_to_western';
const registration = 'create_remitpayout_id3';

async function toId(app: App) {
  await pickClient(app, 'Search Sender', 'Rosa');
  await pickClient(app, 'Search Beneficiary', 'Carlos');
  await app.see('Western Rosa Lim Mendoza ID');
}

async function fillMoreDetails(app: App) {
  await fill(app, {
    City: 'Lucena 1',
    'Postal Code': 'x4301',
    'Name of Employer / Business': 'Tala Foods',
  });
  for (const [field, option] of [
    ['Province', 'ABRA'],
    ['Occupation', 'Driver'],
    ['Position Level', 'Owner'],
    ['Relationship To Beneficiary', 'Trade/Business Partner'],
    ['Source of Fund', 'Borrowed Funds/Loan'],
    ['Country (Birth)', 'Japan'],
    ['Nationality', 'Canada'],
  ])
    await app.choose(field, option);
  await app.screenshot('more details');
  await app.press('Proceed');
  await app.see('Transaction Details');
}

async function fillDetails(app: App, amount: string) {
  await app.type('Amount', amount);
  await app.choose('Sender Country', 'Philippines');
  await app.choose('Transaction Reason', 'Gift');
  await app.press('Proceed');
}

async function pay(app: App) {
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm Payment');
}

flow('sends by Western Union and shows the status', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('Western Union');
  await app.press('Pending');
  await app.see('No Pending Transaction');
  await app.press('Completed');
  await app.see('No Completed Transaction');
  await app.screenshot('none');
  await app.press('Sending');
  await app.type('Search Sender', '4.');
  await app.seeField('Search Sender', '');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Sender');
  expect(await server.requests('remittance_search_user')).toEqual([]);

  await toId(app);
  await app.press('Next');
  await app.seeTimes(requiredMessage, 1);
  await app.choose('ID Type', /^PASSPORT/);
  await app.press('Next');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 10);
  await fillMoreDetails(app);
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 3);
  await fillDetails(app, '60000');
  await dismissAlert(app, 'The maximum amount for Western Union is PHP 50,000.00.');
  await app.type('Amount', '1250.40');
  await app.press('Proceed');

  await app.see('PHP 1,250.40', 'Php 99.75', 'PHP 1,350.15');
  await app.press('View more details >', 2);
  await app.see('carlos@example.com');
  await app.seeNot('Middle Nmae');
  await app.press('Continue');
  await app.press('Confirm Payment');
  await app.see(requiredMessage);
  await pay(app);
  await app.see('Transaction Processing', 'Rosa Mendoza', 'PHP 1,350.15');
  expect(await server.requests(send)).toMatchObject([
    { fields: { city: 'Lucena ', postal_code: '4301', countrybirth: 'Japan', country: 'PH' } },
  ]);
  const { wallets, report } = await server.member();
  const number = report[0]?.trackingNumber ?? 'none';
  expect(wallets.Wallet).toBe(8649.85);
  await app.see(number);
  await expectNoSecrets(app);
  await app.press('Go to home page');

  await app.press('Send Money');
  await app.press('Western Union');
  await app.press('Pending');
  await app.see(number, 'PENDING', /^1250\.40$/);
  await app.screenshot('pending');
  await server.runControl('western', { status: 'DONE' });
  await app.press('Refresh');
  await app.see('No Pending Transaction');
  await app.press('Completed');
  await app.see(number, 'DONE');
  await app.screenshot('completed');
  await server.interceptNext(
    refusalReply('get_western_union_donecancelled', 'The partner is offline.'),
  );
  await app.press('Refresh');
  await dismissAlert(app, 'The partner is offline.');
  await app.seeNot('No Completed Transaction');
  const sent = await server.requests('get_western_union_donecancelled');
  expect(sent.map(({ fields }) => fields.TYPE)).toEqual(['9', '9', '10']);
});

const withSmsCheck = { member: { smsBeforeTransfers: true }, timeZone: 'America/Los_Angeles' };

flow('sends by Western Union with a new ID', withSmsCheck, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/WesternUnion');
  await toId(app);
  await app.choose('ID Type', /^PASSPORT/);
  await server.interceptNext(refusalReply('fetch_available_remitpayout_ids', 'NO DATA'));
  await app.press('Upload ID');
  await expect.poll(() => server.requests('get_western_union_countries')).toHaveLength(2);
  await app.press('Choose ID');
  await app.seeNot('PASSPORT');
  await app.press('Upload ID');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 5);
  await app.choose('ID Type', 'UMID');
  await app.type('ID Number', '0111-222');
  await app.pickDate('Expire Date', idExpiry);
  await app.choose('ID Country Issued', 'Qatar');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await app.screenshot('new ID');
  await server.interceptNext(refusalReply(registration, 'The picture is blurred.'));
  await app.press('Next');
  await dismissAlert(app, 'The picture is blurred.');
  await app.pressTwice('Next');
  await app.see('Additional Information');
  await app.back();
  await app.press('Next');
  await fillMoreDetails(app);
  const [, added, ...again] = await server.requests(registration);
  expect(again).toEqual([]);

  await fillDetails(app, '500.50');
  await submitOtp(app);
  await server.interceptNext(refusalReply(send, 'The partner is offline.'));
  await pay(app);
  await dismissAlert(app, 'The partner is offline.');
  await app.seeField('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: send, delay: 'untilReleased' });
  await app.press('Confirm Payment');
  await expect.poll(() => server.requests(send)).toHaveLength(2);
  await app.back();
  await server.releaseRequests();
  await app.see('Western Union, PHP 550.50', /Transaction No\. CV\d+/);
  await app.press('View');
  await app.see('Transaction Processing', 'PHP 550.50');
  expect((await server.requests(send))[1].fields).toMatchObject({
    primaryId: (added.reply as { T_DATA: { id: string } }).T_DATA.id,
    issue_date: `0103${idExpiry.slice(0, 4)}`,
    id_country_issued: 'Qatar',
  });
  await app.back();
  await app.seeNot('Confirm Payment');
});

flow('registers the people of a Western Union send', {}, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/WesternUnion');
  await app.press('New');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 9);
  await app.type('Middle Name Optional', 'Peña 2');
  await registerClient(app, 'Ines');
  await app.see('Middle Nmae', 'Peña', 'Singapore', /^09171234567$/);
  await app.press('Continue');

  await pickClient(app, 'Search Sender', 'Ines');
  await app.press('New');
  await registerClient(app, 'Joy');
  await app.see('Singapore', /^9171234567$/);
  await app.press('Continue');
  await pickClient(app, 'Search Beneficiary', 'Joy');
  await app.seeRoute('WesternSenderID');
  expect(await server.requests('remittance_add_user')).toHaveLength(2);

  // A field that came as `null` goes back to the server as an empty text.
  const result = [{ ids: '9', fullname: 'Luz', fname: 'Luz', lname: null, bdate: null }];
  await server.interceptNext({ path: 'remittance_search_user', body: { S: 1, result } });
  await app.open('SendMoneyNavigator/WesternUnion');
  await pickClient(app, 'Search Sender', 'Luz');
  await pickClient(app, 'Search Beneficiary', 'Joy');
  await dismissAlert(app, 'lname is required');
  const queries = await server.requests('fetch_available_remitpayout_ids');
  expect(queries.at(-1)?.fields).toMatchObject({ fname: 'Luz', lname: '', birthdate: '' });
});

flow('shows the Western Union screens that no menu opens', {}, async ({ app }) => {
  const sender = { fullname: 'Rosa Lim Mendoza' };
  await app.open('SendMoneyNavigator/IdentificationDetails', { sender });
  await app.see('Rosa Lim Mendoza', 'Select Beneficiary');
  const beneficiary = { fullname: 'Carlos Mendoza' };
  const receipt = { sender, beneficiary, total: 1350.15, TN: 'WU1' };
  await app.open('SendMoneyNavigator/WesternUnionSuccess', receipt);
  await app.see('Transaction completed!', 'PHP 1,350.15', 'Transaction No. WU1');
  await app.press('New Transaction');
  await app.seeRoute('WesternUnion');
});
