import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  expectAlert,
  expectNoSecrets,
  fill,
  idExpiry,
  refusalReply,
  requiredMessage,
} from '../core/steps';
import { pickClient, registerClient } from './steps';

const quote = 'remittance_send_credit_bank';
const confirmation = 'remittance_send_credit_bank_confirm_new';

const transfer = {
  'Account Number': '0012345678',
  Amount: '750.25',
  'Transaction Password': 'Secret#1',
};

async function toBankDetails(app: App) {
  await app.open('SendMoneyNavigator/CreditToBank');
  await pickClient(app, 'Search Sender', 'Rosa');
  await pickClient(app, 'Search Beneficiary', 'Carlos');
}

async function fillSpecial(app: App) {
  await app.choose('Select Bank', 'Bantay Trust Bank');
  await fill(app, {
    'Sender Birthplace': 'Iloilo',
    'Sender Nationality': 'Filipino',
    'Sender Work': 'Nurse',
    'Source of Fund': 'Salary',
    ...transfer,
  });
  await app.choose('Country', 'Qatar');
}

flow('credits a bank account after several refusals', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('Credit to Bank');
  await app.type('Search Sender', 'Nobody');
  await app.see('No match found');
  await server.interceptNext(refusalReply('remittance_search_user', 'The search is closed.'));
  await app.type('Search Sender', 'Mendo');
  await app.see('The search is closed.');
  await app.press('Refresh');
  await app.press(/^Carlos Mendoza/);
  await app.screenshot('senders');
  await app.type('Search Sender', 'Rosa');
  await app.press('Next');
  await dismissAlert(app, 'Must select a sender.');
  await app.press(/^Rosa Lim Mendoza/);
  await app.type('Search Sender', '');
  await app.press('Next');
  await app.type('Search Beneficiary', 'Mendoza');
  await app.press(/^Carlos Mendoza/);
  await app.seeTimes('Rosa Lim Mendoza', 1);
  await app.screenshot('beneficiaries');
  // The bank chosen below needs no ID, so it must not wait for this list.
  await server.interceptNext({ path: 'fetch_available_ids', delay: 'untilReleased' });
  await app.press('Next');

  await app.see('Bank Details');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 4);
  await app.choose('Select Bank', 'Tala Savings Bank');
  await fill(app, { ...transfer, Amount: '.' });
  await app.press('Next');
  await app.see('Invalid. Please input a valid amount.');
  await fill(app, { ...transfer, 'Account Number': '12' });
  await confirmWithOtp(app, 'Next');
  await dismissAlert(app, 'The account number must have 6 to 16 digits.');
  await app.type('Account Number', '0012345678');
  await confirmWithOtp(app, 'Next');
  await app.see('PHP 750.25', 'Php 25.00', 'Php 5.00', 'PHP 770.25');
  await expectNoSecrets(app);
  await app.press('View more details >', 2);
  await app.see('1990-07-21', 'carlos@example.com');
  await app.press('Continue');

  await server.interceptNext(refusalReply(confirmation, 'The bank is closed.'));
  await confirmWithOtp(app, 'Confirm Payment');
  await dismissAlert(app, 'The bank is closed.');
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Transaction completed!', 'PHP 775.25');
  const { TN } = (await server.requests(quote))[1].reply as { TN: string };
  await app.see(`Transaction No. ${TN}`);
  const sent = await server.requests(confirmation);
  expect(sent.map(({ fields }) => fields.transno)).toEqual([TN, TN]);
  expect((await server.member()).wallets.Wallet).toBe(9229.75);
  await app.back();
  await app.seeNot('Transaction completed!');
  await app.see('Search services');
});

const farWest = { timeZone: 'America/Los_Angeles' };

flow('registers a new ID for a bank that needs more details', farWest, async ({ app, server }) => {
  await toBankDetails(app);
  await app.choose('Select Bank', 'Bantay Trust Bank');
  await app.see('Additional Sender Details');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 9);
  await fillSpecial(app);

  await app.press('Add New ID');
  await app.press('Submit');
  await app.seeTimes(requiredMessage, 4);
  await app.choose('ID Type', 'UMID');
  await app.type('ID Number', '0111-222');
  await app.pickDate('Expiry Date', idExpiry);
  await app.attach('Attach ID Picture');
  await app.screenshot('new ID');
  await server.interceptNext(refusalReply('create_remitpayout_id3', 'The picture is blurred.'));
  await app.press('Submit');
  await dismissAlert(app, 'The picture is blurred.');
  await app.press('Submit');
  await dismissAlert(app, 'Congratulations', 'The ID is registered.');
  const [, added] = await server.requests('create_remitpayout_id3');
  expect(added.fields.expiry).toBe(`${idExpiry}T00:00:00.000Z`);

  await app.choose('Primary ID', /^UMID/);
  await app.screenshot('special bank');
  await server.interceptNext({ path: 'remittance_send_sec_bank', delay: 'untilReleased' });
  await confirmWithOtp(app, 'Next');
  // During the request, "Add New ID" is locked, because its dialog would stay open over the next
  // page.
  await expect.poll(() => app.isEnabled('Add New ID')).toBe(false);
  await server.releaseRequests();
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Transaction completed!');
  expect(await server.requests('remittance_send_sec_bank_confirm')).toMatchObject([
    { fields: { id1: '0111-222', country: 'QA', sender_nationality: 'Filipino', benemname: '' } },
  ]);
  await app.press('New Transaction');
  await app.seeField('Search Sender', '');
});

flow('sends no extra details to a bank that needs none', {}, async ({ app, server }) => {
  for (const path of ['get_active_bank', 'fetch_available_ids'])
    await server.interceptNext(refusalReply(path, 'We are closed.'));
  await toBankDetails(app);
  await expectAlert(app, 'We are closed.');
  await app.press('Refresh');
  await fillSpecial(app);
  await app.choose('Primary ID', /^PASSPORT/);
  await app.scroll('Bank Details', -2000);
  await app.pullToRefresh('Bank Details');
  await expect.poll(() => server.requests('get_active_bank')).toHaveLength(3);
  await expect.poll(() => server.requests('fetch_available_ids')).toHaveLength(3);
  await app.see('PASSPORT');
  await app.seeField('Sender Work', 'Nurse');
  await app.choose('Select Bank', 'Mayon Rural Bank');
  await app.seeNot('Additional Sender Details');
  await confirmWithOtp(app, 'Next');
  await confirmWithOtp(app, 'Confirm Payment');
  // The sandbox refuses unknown fields, so this success proves that no extra details were sent.
  await app.see('Transaction completed!');
  expect(await server.requests(confirmation)).toHaveLength(1);
});

const farEast = { timeZone: 'Pacific/Auckland' };

flow('registers a sender and a beneficiary for a bank', farEast, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/CreditToBank');
  await app.type('Search Sender', 'Ines');
  await app.see('No match found');
  await app.press('New');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 9);
  await app.type('Email Address', 'uy@example');
  await app.press('Proceed');
  await app.see('Invalid Email');
  await registerClient(app, 'Ines');
  await app.see('Credit To Bank', '1990-05-17', '9171234567');
  await app.press('Continue');
  expect(await server.requests('remittance_add_user')).toMatchObject([
    { fields: { birthday: '1990-05-17T00:00:00.000Z', middlename: '' } },
  ]);

  await pickClient(app, 'Search Sender', 'Ines');
  await app.press('New');
  await registerClient(app, 'Ines');
  await dismissAlert(app, 'This client is already registered.');
  await app.type('First Name', 'Joy');
  await app.press('Proceed');
  await pickClient(app, 'Search Beneficiary', 'Joy');
  await app.see('Bank Details');
});
