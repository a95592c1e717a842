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

const submit = 'submitSmartpaymaya';
const release = 'smartpayamayaUnhold';
const sent = 'Transfer MY000001 was sent to the Maya account.';
const noneHint = 'If not applicable, please input N/A.';
const failure = (path: string, message: string) => ({
  path,
  status: 400,
  body: { code: 400, message },
});

async function pick(app: App, field: string, name: string) {
  await app.type(field, name);
  await app.press('Search');
  await app.press(new RegExp(`^${name}`));
  await app.screenshot(field);
  await app.press('Next');
}

async function toAmount(app: App, sender = 'Ana') {
  await app.open('SendMoneyNavigator/CorvanePayToMaya');
  await pick(app, 'Search Sender', sender);
  await pick(app, 'Search Beneficiary', 'Cora');
}

async function toSummary(app: App, amount: string) {
  await app.choose('ID Type', /^PASSPORT/);
  await fill(app, { 'Smart Money Number': '0557.7519.1234', Amount: amount });
  await app.press('Next');
  await app.type('Transaction Password', 'Secret#1');
}

async function submitCode(app: App, code: string) {
  await app.type('Code', code);
  await app.press('Submit');
}

async function lookUp(app: App, number: string) {
  await app.type('Tracking Number', number);
  await app.press('Search');
}

flow('sends to Maya at once, and only once', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('CorvanePay to Maya');
  await app.press('Search');
  await app.see(requiredMessage);
  await app.type('Search Sender', 'Nobody');
  await app.press('Search');
  await app.see('No match found');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Sender');
  await pick(app, 'Search Sender', 'Ana');
  await app.see('Showing most recent records');
  await pick(app, 'Search Beneficiary', 'Cora');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 3);

  await toSummary(app, '1500.25');
  await app.see('055775191234', 'PHP 1,500.25', 'Php 22.50', 'PHP 1,522.75');
  await server.interceptNext(failure(submit, 'This account is closed.'));
  await app.press('Submit');
  await dismissAlert(app, 'This account is closed.');
  await app.pressTwice('Submit');
  await app.see('Information', sent);
  await expectNoSecrets(app);
  await app.press('Close');
  await app.seeRoute('SendMoney');
  const order = { fields: { accountNumber: '055775191234', totalAmount: '1500.25' } };
  expect(await server.requests(submit)).toMatchObject([order, order]);
  expect((await server.member()).wallets.Wallet).toBe(8477.25);
});

flow('releases a Maya transfer on hold with its OTP', {}, async ({ app, server, member }) => {
  await toAmount(app);
  await toSummary(app, '6000');
  await app.press('Submit');
  await app.see('OTP Verification', member.mobile, member.email);
  await app.back();
  await app.press('Submit');
  await app.see('This field is required!');
  expect(await server.requests(release)).toEqual([]);
  await submitCode(app, '000000');
  await app.see('Incorrect code, please try again.');

  await server.interceptNext(refusalReply('wenzo_to_paymaya_otp_resend', 'No SMS today.'));
  await app.press('Resend OTP');
  await dismissAlert(app, 'No SMS today.');
  await app.seeNot('Code sent!');
  await app.press('Resend OTP');
  await app.see('Code sent!', /^Resend OTP \(\d+s\)/);

  await server.interceptNext(failure(release, 'The partner is offline.'));
  await submitCode(app, '123456');
  await dismissAlert(app, 'The partner is offline.');
  await app.seeNot('Incorrect code');
  await app.press('Submit');
  await app.see('Information', sent);
  await app.back();
  await app.seeRoute('SendMoney');
  expect(await server.requests(submit)).toHaveLength(1);
  expect((await server.member()).wallets.Wallet).toBe(3977.5);
});

flow('finds a Maya transfer on hold by its number', {}, async ({ app, server }) => {
  async function toCheck() {
    await app.press('CorvanePay to Maya');
    await app.press('Check Transaction Status >');
  }

  await toAmount(app);
  await toSummary(app, '6000');
  await app.press('Submit');
  await app.see('MY000001');
  await app.press('Cancel');
  await app.seeRoute('SendMoney');
  await toCheck();
  await lookUp(app, 'MY9');
  await dismissAlert(app, 'Tracking number not found.');
  await lookUp(app, 'MY000001');
  await submitCode(app, '123456');
  await app.see(sent);
  await app.press('Close');
  await toCheck();
  await lookUp(app, 'MY000001');
  await dismissAlert(app, 'Information', sent);
  expect((await server.member()).wallets.Wallet).toBe(3977.5);
});

flow('shows the outcome of a Maya transfer on any screen', {}, async ({ app, server }) => {
  await toAmount(app);
  await toSummary(app, '100');
  await server.interceptNext({ path: submit, delay: 'untilReleased' });
  await app.press('Submit');
  await expect.poll(() => server.requests(submit)).toHaveLength(1);
  await app.open('SendMoneyNavigator/CheckStatus');
  await server.releaseRequests();
  await dismissAlert(app, sent);
  await app.seeRoute('CheckStatus');
  await app.press('Cancel');
  await app.see(sent);
  await app.seeNot('Submit');
  await app.press('Close');
  await app.seeRoute('SendMoney');

  await toAmount(app);
  await toSummary(app, '6000');
  await server.interceptNext({ path: submit, delay: 'untilReleased' });
  await app.press('Submit');
  await expect.poll(() => server.requests(submit)).toHaveLength(2);
  await app.back();
  await app.seeRoute('MayaSenderID');
  await server.releaseRequests();
  await app.see('on hold', 'MY000002');
  await app.press('View');
  await server.interceptNext({ path: release, delay: 'untilReleased' });
  await submitCode(app, '123456');
  await expect.poll(() => server.requests(release)).toHaveLength(1);
  await app.press('Cancel');
  await app.seeRoute('SendMoney');
  await server.releaseRequests();
  await dismissAlert(app, 'Transfer MY000002 was sent');
  expect((await server.member()).wallets.Wallet).toBe(3862.5);
});

// Shortly after and shortly before midnight on the same day in Manila, which are two days in UTC.
for (const [timeOfDay, now] of [
  ['early', '2026-03-09T16:30:00Z'],
  ['late', '2026-03-10T15:30:00Z'],
])
  flow(`registers a Maya sender ${timeOfDay} in the day`, { now }, async ({ app, server }) => {
    await app.open('SendMoneyNavigator/CorvanePayToMaya');
    await app.press('New Sender >');
    await app.press('Proceed');
    await app.seeTimes(requiredMessage, 9);
    await app.seeTimes(noneHint, 14);
    await fill(app, {
      ...person('Ines'),
      'Place of Birth': 'Iloilo',
      Nationality: 'Filipino',
      'Source of Income': 'Salary',
      Occupation: 'Teacher',
    });
    await app.pickDate('Birth Date', '1990-03-01');
    for (const part of addressParts) {
      await app.type(part, `Present ${part}`, 1);
      await app.type(part, 'N/A', 2);
    }
    await app.choose('Country', 'Japan', 1);
    await app.type('Country', 'N/A');
    await app.screenshot('addresses');
    await app.pressTwice('Proceed');
    await dismissAlert(app, 'Sender Successfully Added!');
    await pick(app, 'Search Sender', 'Ines');
    const sentPerson = { birthDate: '1990-03-01', mobileNumber: '9171234567' };
    const places = { pcity: 'Present City', pcountry: 'Japan', acity: 'N/A', acountry: 'N/A' };
    expect(await server.requests('createSmartmoneySender')).toMatchObject([
      { fields: { ...sentPerson, ...places } },
    ]);
  });

const addressParts = ['House Number', 'Street', 'Barangay', 'City', 'Province', 'Zip Code'];

const person = (first: string) => ({
  'First Name': first,
  'Middle Name': 'N/A',
  'Last Name': 'Uy',
  'Mobile Number': '09171234567',
});

flow('registers a Maya beneficiary and an ID', {}, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/CorvanePayToMaya');
  await pick(app, 'Search Sender', 'Ana');
  await app.press('New Beneficiary >');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 5);
  await app.seeTimes(noneHint, 6);
  await fill(app, person('Joy'));
  for (const part of addressParts) await app.type(part, 'N/A');
  await app.choose('Country', 'Philippines');
  await server.interceptNext(failure('createSmartmoneyBeneficiary', 'Please try later.'));
  await app.press('Proceed');
  await dismissAlert(app, 'Please try later.');
  // A reply that is not JSON counts as no reply.
  await server.interceptNext({ path: 'createSmartmoneyBeneficiary', status: 200, body: 'Hello' });
  await app.press('Proceed');
  await dismissAlert(app, 'We did not get a clear response');
  await app.press('Proceed');
  await dismissAlert(app, 'Beneficiary Successfully Added!');
  await pick(app, 'Search Beneficiary', 'Joy');

  // "Upload ID" also refreshes the list of approved IDs.
  await app.choose('ID Type', /^PASSPORT/);
  await server.interceptNext(refusalReply('fetch_available_remitpayout_ids', 'NO DATA'));
  await app.press('Upload ID');
  await app.back();
  await app.seeNot('PASSPORT');
  await app.press('Upload ID');
  await app.press('Submit');
  await app.seeTimes(requiredMessage, 4);
  await app.choose('ID Type', 'UMID');
  await app.type('ID Number', '0111-222');
  await app.pickDate('Expire Date', idExpiry);
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await server.interceptNext(refusalReply('create_remitpayout_id3', 'The picture is blurred.'));
  await app.press('Submit');
  await dismissAlert(app, 'The picture is blurred.');
  await app.pressTwice('Submit');
  await dismissAlert(app, 'Your Identification Card is successfully submitted for verification');
  await app.seeRoute('CorvanePayToMaya');
  const id = { fields: { transtype: 'Corvane to Maya', expiry: `${idExpiry}T00:00:00.000Z` } };
  expect(await server.requests('create_remitpayout_id3')).toMatchObject([id, id]);
});

flow('shows the Maya summaries that no menu opens', {}, async ({ app }) => {
  const client = {
    fname: 'Ana',
    lname: 'Reyes',
    bdate: '1988-04-12',
    address: '3 Luna Street, Iloilo',
    email: 'ana@example.com',
    mobileno: '9175550201',
  };
  await app.open('SendMoneyNavigator/MayaSenderSummary', { sender: client });
  await app.see('CorvanePay to Maya', 'ana@example.com');
  await app.press('Continue');
  await app.seeRoute('CorvanePayToMaya');
  await app.open('SendMoneyNavigator/MayaBeneficiarySummary', { beneficiary: client });
  await app.see('Corvane Padala', 'ana@example.com');
  await app.press('Continue');
  await app.seeRoute('MayaBeneficiaryDetails');
});
