import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  dismissAlert,
  expectNoSecrets,
  fill,
  idExpiry,
  refusalReply,
  requiredMessage,
} from '../core/steps';
import { addId } from './steps';

const createRequest = 'create_payout_western_request';
const addClient = 'remittance_add_user';
const fetchIdTypes = 'fetch_remitpayout_id_types';
const moreDetails = 'View more details >';

async function pick(app: App, party: string, name: string) {
  await app.type(`Search ${party}`, name);
  await app.press('Search');
  await app.press(new RegExp(`^${name}`));
  await app.press('Next');
}

async function fillDetails(app: App) {
  await fill(app, {
    'Reference Number': '1-150050',
    Occupation: ' Niñera 2',
    'Relationship to Beneficiary': 'Sister',
    Employer: 'Acme',
    'Source of Fund': 'Salary',
    'Country (Birth)': 'Philippines',
    Nationality: 'Filipino',
    Amount: '1,500.50',
  });
  await app.choose('Sender Country', 'Qatar');
}

async function toIds(app: App) {
  await pick(app, 'Sender', 'Rosa');
  await pick(app, 'Beneficiary', 'Lito');
  await fillDetails(app);
  await app.press('Proceed');
}

flow('requests a Western Union payout once and shows its status', {}, async ({ app, server }) => {
  await app.press('Remittance');
  await app.press('Western Union');
  await app.press('Search');
  await app.see(requiredMessage);
  await app.type('Search Sender', ' Peña-1');
  await app.seeField('Search Sender', 'Pena');
  await app.press('Search');
  await app.see('No match found');
  await app.type('Search Sender', 'Mendoza');
  await app.press('Search');
  await app.press(/^Carlos/);
  await app.screenshot('chosen');
  const nameless = ['Ana Uy', 'Bea Uy'].map((fullname) => ({ fullname, ids: '' }));
  await server.interceptNext({ path: 'remittance_search_user', body: { S: 1, result: nameless } });
  await app.press('Search');
  await app.press('Ana Uy');
  expect([await app.isSelected('Ana Uy'), await app.isSelected('Bea Uy')]).toEqual([true, false]);
  await app.type('Search Sender', '');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Sender');
  await pick(app, 'Sender', 'Rosa');
  await app.see('Select Beneficiary', 'Rosa Lim Mendoza');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Beneficiary');
  await pick(app, 'Beneficiary', 'Lito');

  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 9);
  await fillDetails(app);
  await app.type('Amount', '.');
  await app.press('Proceed');
  await app.see('Invalid. Please input a valid amount.');
  await app.type('Amount', '1,500.50');
  await app.press('Proceed');
  await app.see('Western Rosa Lim Mendoza ID');
  await app.press('Next');
  await app.see(requiredMessage);
  await app.choose('Primary ID', /^PASSPORT/);
  await app.press('Next');

  await app.see('Sender Details', 'Beneficiary Details', '1150050', 'PHP 0.00');
  await app.seeTimes('PHP 1,500.50', 2);
  for (const [which, text] of ['1985-03-09', '1978-12-02', 'Qatar'].entries()) {
    await app.press(moreDetails, which + 1);
    await app.see(text);
    await app.press('Continue');
    await app.seeRoute('WesternUnionPayoutFinalSummary');
  }
  await app.press('Confirm Payment');
  await app.see(requiredMessage);
  await app.type('Transaction Password', 'wrong');
  await app.press('Confirm Payment');
  await dismissAlert(app, 'Invalid transaction password.');
  await app.seeField('Transaction Password', 'wrong');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm Payment');
  await app.see('PAYOUT', 'Transaction is pending for approval!', /Transaction No\. WU\d+/);
  const [, { fields }, ...further] = await server.requests(createRequest);
  expect(further).toEqual([]);
  expect(fields).toMatchObject({ secondaryId: fields.primaryId, country: 'QA' });
  expect((await server.member()).wallets.Wallet).toBe(10000);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.seeField('Search Sender', '');
  await app.press('Completed');
  await app.see('No Completed Transaction');
  await app.press('Pending');
  await app.see('PENDING', 'Rosa Mendoza', 'Lito Ramos', '1500.50');
  await app.screenshot('pending');
  await server.interceptNext(
    refusalReply('get_pending_wu_txn_status', 'Western Union does not answer.'),
  );
  await app.press('Check Status');
  await dismissAlert(app, 'Western Union does not answer.');
  await app.press('Check Status');
  await app.see('Information', 'This request was approved.');
  await app.press('Close');
  expect(await server.requests('fetch_pending_payout_western_request')).toHaveLength(1);
  await app.press('Refresh');
  await app.see('No Pending Transaction');
  await app.press('Completed');
  await app.see('DONE', 'Rosa Lim Mendoza');
  await app.screenshot('completed');
  await app.press('Refresh');
  const types = async () =>
    (await server.requests('payout_donecancelled')).map((request) => request.fields.TYPE);
  await expect.poll(types).toEqual(['9', '9', '10']);
  expect((await server.member()).wallets.Wallet).toBe(11500.5);
});

flow('submits another ID of the sender for approval', {}, async ({ app, server }) => {
  await app.open('RemittanceNavigator/WesternUnionPayout');
  await toIds(app);
  // The refreshed list no longer contains "TIN ID", so this choice is cleared.
  await expect.poll(() => server.requests(fetchIdTypes)).toHaveLength(1);
  await server.interceptNext({
    path: fetchIdTypes,
    body: { S: 1, T_DATA: [] },
    delay: 'untilReleased',
  });
  await app.press('Upload ID');
  await app.choose('ID Type', 'SECONDARY');
  await app.choose('SECONDARY ID', 'TIN ID');
  await server.releaseRequests();
  await app.seeNot('TIN ID');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 5);
  await app.press('Choose ID');

  await app.press('Upload ID');
  await app.seeNot('ID Number');
  await app.choose('ID Type', 'SECONDARY');
  await app.choose('SECONDARY ID', 'POSTAL ID');
  await app.press('Next');
  await app.see('Already registered.');
  await app.seeTimes(requiredMessage, 4);
  await app.choose('SECONDARY ID', 'TIN ID');
  await app.type('ID Number', '12-3');
  await app.pickDate('Expire Date', idExpiry);
  await app.choose('ID Country Issued', 'Japan');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await app.screenshot('filled');
  await server.interceptNext(refusalReply(addId, 'The picture is blurred.'));
  await app.press('Next');
  await dismissAlert(app, 'The picture is blurred.');
  await app.pressTwice('Next');
  await app.see('SECONDARY ID [TIN ID] #12-3 is still being process for approval!');
  await app.press('Close');
  await app.seeNot('ID Number');
  const fields = { expiry: `${idExpiry}T00:00:00.000Z`, transtype: 'WESTERN UNION' };
  expect(await server.requests(addId)).toMatchObject([{ fields }, { fields }]);

  await app.press('Choose ID');
  const { ids } = await server.runControl<{ ids: { id: string }[] }>('approveIds');
  await app.press('Refresh ID List');
  await app.choose('Primary ID', /^PASSPORT/);
  await app.choose('Secondary ID', /^TIN ID/);
  await app.press('Next');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Confirm Payment');
  await app.press('New Transaction');
  expect(await server.requests(createRequest)).toMatchObject([
    { fields: { primaryId: ids[0].id, secondaryId: ids[2].id } },
  ]);

  await server.runControl('westernPayout', { status: 'ONGOING' });
  await app.press('Pending');
  await app.see('PENDING');
  await app.screenshot('ongoing');
  await app.press('Check Status');
  await app.see('This request is being processed.');
});

const people = [
  ['Sender', 'Noel', '09175550199', '09175550199'],
  ['Beneficiary', 'Tess', '09175550188', '9175550188'],
];

flow('registers the people of a payout', { timeZone: 'Asia/Tokyo' }, async ({ app, server }) => {
  await app.press('Remittance');
  await app.press('Western Union');
  for (const [party, name, typed, mobileno] of people) {
    await app.press(`New ${party} >`);
    await app.see(`${party} Form`, 'Middle Name (Optional)');
    await app.press('Proceed');
    await app.seeTimes(requiredMessage, 9);
    await fill(app, { 'First Name': name, 'Last Name': 'Bautista', 'Mobile Number': typed });
    await fill(app, { 'Email Address': 'nobody', Address: '5 Luna Street' });
    await app.pickDate('Birth Date', '1988-01-31');
    await app.choose('Gender', 'Male');
    await app.choose('Country', 'Qatar');
    await app.type('Transaction Password', 'Secret#1');
    await app.press('Proceed');
    await app.see('Invalid Email');
    await app.type('Email Address', 'new@example.com');
    await app.pressTwice('Proceed');
    await app.see('Transaction Summary', 'Qatar', '1988-01-31', mobileno);
    await app.press('Continue');
    await pick(app, party, name);
  }
  const birthday = '1988-01-31T00:00:00.000Z';
  expect(await server.requests(addClient)).toMatchObject(
    people.map(([, firstname, , mobileno]) => ({ fields: { firstname, mobileno, birthday } })),
  );
  await app.back();
  await app.press('Cancel');
  await app.seeRoute('Remittance');
});
