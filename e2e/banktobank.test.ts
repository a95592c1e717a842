import type { App } from './core/app';
import { expect, flow } from './core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  expectErrorAlert,
  expectNoSecrets,
  fill,
  otpChannelQuestion,
  requiredMessage,
} from './core/steps';

const transact = '/cashoutv2/netbank/transact';
const senderSearch = '/cashoutv2/netbank/search-sender';
const addSender = 'remittance_add_user_bsp';
const upload = '/src/upload/kyc/remittance';
const tala = 'Tala Savings Bank';
const longName =
  'Cooperative Bank of the Farmers and Fisherfolk of Northern Mindanao, Incorporated';

const openRails = (app: App) => app.open('BankToBankNavigator/CashOut');

async function toSender(app: App, rail = 'INSTAPAY', bank = tala) {
  await app.press(rail);
  await app.press(bank);
}

async function search(app: App, first: string, last = 'Garcia') {
  await fill(app, { 'First name': first, 'Last name': last });
  await app.press('Search');
}

async function toPayment(app: App, receiver = 'Pedro') {
  await search(app, receiver);
  await app.press(new RegExp(`^${receiver} `));
  await app.press('Next');
}

async function toSummary(app: App, amount: string, account = '1234567890') {
  await fill(app, { 'Account Number': account, Purpose: 'Rent', Amount: amount });
  await app.press('Proceed');
  await app.see('Sender Information');
  await app.type('Transaction Password', 'Secret#1');
}

flow('sends money by InstaPay, opened from the search', {}, async ({ app, server }) => {
  await app.press('Search services');
  await app.type('Search services', 'bank to');
  await app.press(/^Bank to Bank/);
  await app.see('Credit to Bank', 'Available Services');
  await app.press('INSTAPAY');
  await app.see('INSTAPAY Banks', 'Isla Digital Bank');
  await app.seeNot('Mayon Rural Bank');
  await app.type('Search', 'FISHER');
  await app.seeNot(tala);
  await app.press(longName);
  await app.press('View more details >');
  await app.see('12 Mabini Street Poblacion Makati Metro Manila', (await server.member()).mobile);
  await app.press('Continue');

  await app.press('Search');
  await app.seeTimes(requiredMessage, 2);
  await search(app, 'Pe');
  await app.press(/^Perla Garcia/);
  await app.screenshot('receivers');
  await app.press('Search');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Beneficiary');
  await toPayment(app, 'Perla');
  await app.seeField('Account Name', 'Perla Garcia');
  await fill(app, { 'Email Address': 'perla@example.com', 'ZIP Code': '1200' });
  await toSummary(app, '1000.50');
  await app.see('Php 15.00', 'Php 1,015.50');
  await app.press('View more details >', 2);
  await app.see('Receiver Details', '1992-11-20');
  await app.press('Continue');
  await confirmWithOtp(app, 'Proceed');
  await app.see(
    'Transaction For Settlement',
    'Perla Garcia',
    'Php 1,015.50',
    /Reference No\. NB\d+/,
  );

  const [code] = await server.requests('/v2-otp/sendotptransactions');
  expect(code?.fields.type).toBe('Bank to bank');
  expect(await server.requests(transact)).toMatchObject([
    {
      fields: {
        sender_details: { accountName: 'Ana Reyes Santos', zipCode: '1200' },
        receiver_details: { email: 'perla@example.com', bank: { code: 'KOOPPHM1XXX' } },
        representative_details: { email: null, middleName: '' },
        transaction_details: { amount: 1000.5 },
        bankinfo: { code: 'I106' },
        service: 'INSTAPAY',
      },
    },
  ]);
  expect((await server.member()).wallets.Wallet).toBe(8984.5);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.seeRoute('CashOut');
  await app.press('Back');
  await app.seeNot('Available Services');
  await app.seeNot('Transaction For Settlement');
});

flow('sends money from both tiles and shows its status', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('Cash Out');
  await server.interceptNext({ path: 'transaction_history', status: 500 });
  await app.press('History');
  await expectErrorAlert(app, 'SERVER ERROR');
  await app.see('We could not load your transactions.');
  await app.press('Back');
  await server.interceptNext({ path: 'transaction_history', body: 'null\n' });
  await app.press('History');
  await app.see('There is no recent transaction.');
  await app.press('Back');
  await toSender(app);
  await toPayment(app);
  await app.seeNot('Email Address');
  await toSummary(app, '100');
  await confirmWithOtp(app, 'Proceed');
  await app.press('Tap here to return home');

  await app.press('Send Money');
  await app.press('Credit To Bank');
  await toSender(app, 'PESONET', 'Mayon Rural Bank');
  await toPayment(app);
  await toSummary(app, '2500');
  await confirmWithOtp(app, 'Proceed');
  await app.press('New Transaction');
  expect((await server.member()).wallets.Wallet).toBe(7370);

  await app.press('History');
  await expect.poll(() => app.texts(/^PHP \d+$/)).toEqual(['PHP 2500', 'PHP 100']);
  await app.screenshot('history');
  await app.press('PENDING');
  await app.see('i2i Reference');
  await server.interceptNext({
    path: 'ubx_v2_checkstatus',
    body: { code: 202, message: 'Ask again later.' },
  });
  await app.press('Inquire');
  await dismissAlert(app, 'Ask again later.');
  await app.press('Inquire');
  await app.seeNot('Transaction Details');
  await app.seeTimes('SUCCESS', 2);
});

flow('checks the minimum and maximum of a transfer', {}, async ({ app, server }) => {
  await openRails(app);
  await toSender(app);
  await toPayment(app);
  await app.type('Address (Street & Barangay)', '');
  for (const [amount, message] of [
    ['99.99', 'Amount must not be less than 100.00'],
    ['50000.01', 'Amount must not be more than 50,000'],
    ['50000', requiredMessage],
  ] as const) {
    await app.type('Amount', amount);
    await app.press('Proceed');
    await dismissAlert(app, 'Error', message);
  }
  await app.type('Address (Street & Barangay)', '12 Rizal');
  await app.seeTimes(requiredMessage, 3);
  await toSummary(app, '50000');
  await app.type('Transaction Password', '');
  await app.press('Proceed');
  await dismissAlert(app, 'Error', requiredMessage);
  expect(await server.requests('/v2-otp/sendotptransactions')).toEqual([]);

  await openRails(app);
  await toSender(app, 'PESONET');
  await toPayment(app);
  await toSummary(app, '50000.01');
  await app.see('Php 50,015.01');
});

flow('distinguishes refused, rejected and unknown transfers', {}, async ({ app, server }) => {
  await openRails(app);
  await toSender(app);
  await toPayment(app);
  await toSummary(app, '9990');
  await confirmWithOtp(app, 'Proceed');
  await dismissAlert(app, 'Insufficient balance.');
  for (const [fault, message] of [
    [{ body: { message: 'queued' } }, 'may have gone through'],
    [{ status: 410, body: { code: 410, message: 'Session ended.' } }, 'Session ended.'],
  ] as const) {
    await app.type('Transaction Password', 'Secret#1');
    await server.interceptNext({ path: transact, ...fault });
    await confirmWithOtp(app, 'Proceed');
    await dismissAlert(app, 'Error!', message);
    await app.seeRoute('TransactionSummary');
  }

  await app.press('Back');
  await toSummary(app, '500', '00001111');
  await confirmWithOtp(app, 'Proceed');
  await app.see('Transaction Failed (Error Code 1234)');
  await app.seeNot(otpChannelQuestion);
  expect((await server.member()).wallets.Wallet).toBe(10_000);
});

flow('shows a rejection that arrives after the logout', {}, async ({ app, server, member }) => {
  await openRails(app);
  await toSender(app);
  await toPayment(app);
  await toSummary(app, '500', '00001111');
  await server.interceptNext({ path: transact, delay: 'untilReleased' });
  await confirmWithOtp(app, 'Proceed');
  await expect.poll(() => server.requests(transact)).toHaveLength(1);
  await server.interceptNext({ path: '/user/details', body: { code: 410 } });
  await app.open('TabsWithDrawer');
  await app.press('Okay');
  await app.see('Login');
  await server.releaseRequests();
  await fill(app, { Username: member.username, 'Enter your password': member.password });
  await app.press('Sign In');
  await app.see('Your last transaction', 'Transaction Failed (Error Code 1234)');
});

flow('does not ask for a registration when a search fails', {}, async ({ app, server }) => {
  await openRails(app);
  await server.interceptNext({
    path: 'bank-list',
    status: 400,
    body: { message: 'Closed today.' },
  });
  await app.press('INSTAPAY');
  await dismissAlert(app, 'Closed today.');
  await app.see('We could not load this list.');
  await server.interceptNext({
    path: 'bank-list',
    body: { banks: { X: { settlement_rail: { INSTAPAY: {} } } } },
  });
  await app.press('Refresh');
  for (const [fault, message] of [
    [{ drop: 'reply' }, 'could not connect'],
    [{ status: 502, body: '<html>Bad gateway</html>' }, 'SERVER ERROR!'],
    [{ status: 500, body: { message: 'Internal error' } }, 'Internal error'],
    [{ status: 401, body: { message: 'Token not found.' } }, 'Token not found.'],
    [{ status: 200, body: 'ok' }, 'SERVER ERROR!'],
    [{ status: 200, body: {} }, 'SERVER ERROR!'],
  ] as const) {
    await server.interceptNext({ path: senderSearch, ...fault });
    await app.press('CANT FOUND');
    await dismissAlert(app, message);
    await app.seeRoute('CashoutServices');
  }

  await app.press('CANT FOUND');
  await search(app, 'Nobody');
  await app.see('No match found');
  await server.interceptNext({
    path: 'search-beneficiary',
    status: 400,
    body: { message: 'Not now.' },
  });
  await app.press('Search');
  await dismissAlert(app, 'Not now.');
  await app.seeNot('Receiver Search Result');

  await app.press('Back');
  await server.endSession();
  await app.press('CANT FOUND');
  await app.see(/session/i);
  await app.seeRoute('CashoutServices');
});

async function fillAddress(app: App, street: string, which?: number) {
  const address = { Region: 'VII', Province: 'Cebu', City: 'Mandaue', Barangay: 'Tipolo' };
  for (const [field, text] of Object.entries({ ...address, Street: street, 'Postal Code': '6014' }))
    await app.type(field, text, which);
}

const contact = { 'Mobile Number': '09171234567', 'Email Address': 'ana@example.com' };

async function toIdForm(app: App) {
  await fill(app, { 'First Name': 'Ana', 'Last Name': 'Peña', Birthplace: 'Cebu' });
  await fill(app, { Occupation: 'Nurse', Nationality: 'Filipino' });
  await app.pickDate('Birth Date', '1990-05-17');
  await app.choose('Source of Fund', 'Others');
  await app.type('Please specify source of fund', 'Pension');
  await app.press('Proceed to Contact form');
  await app.press('Proceed to Identification form');
  await app.see('Please enter 10-digit number.');
  await app.seeTimes(requiredMessage, 13);
  await fillAddress(app, '1 Osmena', 1);
  await fillAddress(app, '2 Colon', 2);
  await fill(app, contact);
  await app.press('Proceed to Identification form');
}

flow('registers a sender with a primary ID, and a receiver', {}, async ({ app, server }) => {
  await server.runControl('forgetBankSender');
  await app.open('BankToBankNavigator/BankToBank');
  const notFound = { status: 500, body: { message: 'Sender not found.' } };
  await server.interceptNext({ path: senderSearch, ...notFound });
  await toSender(app);
  await app.see('Personal Form');
  await app.back();
  await app.press(tala);
  await app.see('Personal Form');
  await app.press('Proceed to Contact form');
  await app.seeTimes(requiredMessage, 7);
  await toIdForm(app);
  await app.press('Proceed to Register');
  await app.seeTimes(requiredMessage, 1);
  await app.see('Please select ID #1');
  await app.choose('ID #1', 'UMID');
  await app.type('ID Number', 'A-123');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await app.pressTwice('Proceed to Register');
  await app.see('Sender registration success!');
  expect(await server.requests(addSender)).toMatchObject([
    {
      fields: {
        ...{ lname: 'Pena', birthdate: '1990-05-17', sourcefund: 'Pension', mobile: '09171234567' },
        address_details: '1 Osmena',
        permanent_address: '2 Colon, Tipolo, Mandaue, Cebu, Philippines, 6014',
        ...{ idtype1: '4', idno1: 'A123', idexpiration1: '', imageUrl2: '', idlink2: '' },
      },
    },
  ]);
  await app.press('Close');
  await app.seeRoute('CashOut');

  await toSender(app);
  await app.see('Ana Pena');
  await search(app, 'Lito', 'Cruz');
  await app.see('No match found');
  await app.press('+ New receiver');
  await fill(app, { 'First Name': 'Lito', 'Last Name': 'Cruz', ...contact });
  await app.pickDate('Birth Date', '1980-01-31');
  await fillAddress(app, '3 Rizal');
  await server.interceptNext({
    path: 'remittance_add_beneficiary_bsp',
    body: { S: 0, M: 'Try later.' },
  });
  await app.press('Register');
  await dismissAlert(app, 'Try later.');
  await app.press('Register');
  await app.see('Receiver registration success!');
  await app.back();
  await app.press(/^Lito Cruz/);
  await app.press('Next');
  await app.seeField('ZIP Code', '6014');
});

flow('registers a sender with two secondary IDs', {}, async ({ app, server }) => {
  await server.runControl('forgetBankSender');
  await openRails(app);
  await toSender(app);
  await server.interceptNext({ path: 'fetch_remitpayout_id_types', status: 502 });
  await toIdForm(app);
  await dismissAlert(app, 'SERVER ERROR!');
  await app.press('Refresh');
  await app.seeNot('Refresh');
  await app.choose('ID #1', 'NBI CLEARANCE');
  await app.type('ID Number', 'N1');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image', 'you need to upload 2 SECONDARY ID');
  await app.choose('ID #2', 'POSTAL ID');

  await app.choose('ID #1', 'TIN ID');
  await app.seeField('ID Number', '');
  await app.seeNot('Remove Image');
  await app.seeNot('POSTAL ID');
  await app.type('ID Number', 'T1');
  await app.attach('Upload Image of Id');
  await app.see('Remove Image');
  await app.choose('ID #2', 'POSTAL ID');
  await app.type('ID Number', 'P2', 2);
  const expiry = `${new Date().getFullYear() + 2}-03-09`;
  await app.pickDate('Expiry Date', expiry);
  await app.attach('Upload Image of Id');
  await app.seeTimes('Remove Image', 2);
  await app.screenshot('two IDs');

  await server.interceptNext({ path: upload, status: 400, body: { message: 'The disk is full.' } });
  await app.press('Proceed to Register');
  await dismissAlert(app, 'The disk is full.');
  expect(await server.requests(upload)).toHaveLength(1);
  expect(await server.requests(addSender)).toEqual([]);
  await app.press('Proceed to Register');
  await app.see('Sender registration success!');
  expect(await server.requests(addSender)).toMatchObject([
    {
      fields: { idtype1: '7', idexpiration1: '', idtype2: '5', idno2: 'P2', idexpiration2: expiry },
    },
  ]);
});
