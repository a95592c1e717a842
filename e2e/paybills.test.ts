import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { confirmWithOtp, expectErrorAlert, expectNoSecrets, fill } from './core/steps';

const transact = '/v2-billspayment/billers/process';
const upload = '/src/upload/cagelco';
const account = { 'Account number': '1234567890', 'Account name': 'Ana Santos' };

async function openForm(app: App, biller: string) {
  await app.press('Bills');
  await app.type('Search biller', biller.slice(0, 3).toLowerCase());
  await app.press(biller);
  await app.seeRoute('InputDetails');
}

async function toSummary(app: App) {
  await app.press('Proceed');
  await app.type('Transaction Password', 'Secret#1');
}

async function pay(app: App) {
  await toSummary(app);
  await confirmWithOtp(app, 'Proceed');
  await app.see('Transaction completed!');
}

flow(
  'pays a bill',
  { member: { wallets: { Wallet: 1244.5 } } },
  async ({ app, server, member }) => {
    await app.press('Bills');
    await app.see('Cable tv internet');
    await app.seeNot('Recent Bills Payments');
    await app.press('Read all reminders');
    await app.see('Acknowledgement Receipt');
    await app.press('Close');
    await app.press('Electric');
    await app.press('LUZON ELECTRIC');
    await app.see('Available Balance: 1,244.50');

    await app.press('Proceed');
    await app.seeTimes(/^This field is required$/, 3);
    await app.type('Account number', '123456789');
    await app.seeNot('This field is required');
    for (const Amount of ['0.5', '.']) {
      await fill(app, { Amount });
      await app.press('Proceed');
      await app.see('Invalid format (Ex. 1234567890)', 'Amount should not be 0.');
    }
    await app.screenshot('wrong');
    await fill(app, { ...account, Amount: '1234.509' });
    await toSummary(app);
    await app.see('ACCOUNT NUMBER', 'PHP 10.00', 'PHP 1,244.50', 'More options here very soon!');

    await server.interceptNext({ path: '/user/details', delay: 'untilReleased', times: 5 });
    await confirmWithOtp(app, 'Proceed');
    await app.see('Transaction completed!', 'LUZONEL', 'PHP 1,244.50');
    await app.see(`Transaction No. ${(await server.member()).report[0]?.trackingNumber}`);
    expect((await server.requests(transact)).map(({ fields }) => fields)).toEqual([
      {
        regcode: member.regcode,
        transpass: 'Secret#1',
        billerCode: 101,
        billerName: 'LUZONEL',
        provider: 'CORVANE',
        accountno: '1234567890',
        accountname: 'Ana Santos',
        amount: '1234.50',
      },
    ]);
    await expectNoSecrets(app);

    await app.press('New Transaction');
    await app.see('Recent Bills Payments', 'PHP 1,234.50');
    await app.seeTimes('Luzon electric', 1);
    await app.scroll('Services Offered', 2000);
    await app.screenshot('recent');
    await app.press('See all', 2);
    await app.seeRoute('Recent');
    await app.see('PHP 1,234.50');
    await app.press('Back');
    await app.seeRoute('Bills');
    await app.press('Back');
    // The new balance is from the payment's reply: the requests for balances are still held back.
    await app.see('Search services', /^0\.00$/);
    await server.releaseRequests();
  },
);

flow('saves a biller and pays it again', {}, async ({ app, server, member }) => {
  const year = new Date().getFullYear() + 1;
  await app.press('Bills');
  await app.press('Add Biller');
  await app.see('Bills Payment • Add Biller', 'LUZON ELECTRIC');
  await app.type('Search biller', 'tar');
  await app.seeNot('LUZON ELECTRIC');
  await app.press(/^Water/);
  await app.seeField('Search biller', 'tar');
  await app.press('MANILA BAY WATER');
  await fill(app, { ...account, Amount: '300' });
  await app.choose('Service type', 'Commercial');
  await app.pickDate('Due date', `${year}-03-05`);
  await pay(app);
  await app.see('Commercial', 'PHP 305.00');
  await app.seeNot('Ana Santos');
  await app.press('Tap here to return home');

  await app.press('Menu');
  await app.press('Logout');
  await app.see('Login');
  await app.reload();
  await app.type('Enter your username', member.username);
  await app.type('Enter your password', member.password);
  await app.press('Sign In');
  await app.press('Bills');
  await app.press('Manila bay water');
  await app.seeField('Amount', '300');
  await app.see('Commercial', `March 05, ${year}`);
  await app.screenshot('filled');
  await pay(app);
  const [first, second] = await server.requests(transact);
  expect(first?.fields).toMatchObject({ service: 'C', duedate: `March 05, ${year}` });
  expect(second?.fields).toEqual(first?.fields);

  await app.press('New Transaction');
  await app.seeTimes('PHP 300.00', 2);
  await app.screenshot('saved');
  await app.press('See all', 1);
  await app.seeRoute('SaveBillers');
  await app.seeTimes('Manila bay water', 1);

  // If the biller's current fee can't be read, the payment stops instead of using the saved fee.
  const { billerCode } = first?.fields ?? {};
  await server.interceptNext({
    path: '/v2-billspayment/billers',
    body: { code: 200, data: [{ billerCode, transFee: 'ask us' }] },
  });
  await app.reload();
  await app.press('Bills');
  await app.press('Manila bay water');
  await app.press('Proceed');
  await expectErrorAlert(app, 'We could not load the fee for this biller.');
  await app.seeRoute('InputDetails');
});

flow('pays the SSS', { width: 360 }, async ({ app, server }) => {
  async function newPrn() {
    await app.choose('Payment type', 'Contribution');
    await app.choose('Payor type', 'Individual');
    await app.choose('Individual method', 'Generate New PRN');
  }
  await app.press('Bills');
  await app.scroll('Services Offered', 2000);
  await app.screenshot('categories');
  await app.press('Government');
  await app.press('SSS');
  await app.choose('Payment type', 'Member Loan');
  await app.choose('Membership type', 'Self-Employed');
  await newPrn();
  await fill(app, {
    'Ss number / loan account / prn': '3412345678',
    'Full name': 'Ana Santos ',
    'Applicable month from': '012025',
    'Applicable month to': '032025',
    Amount: '4.99',
  });
  await app.press('Proceed');
  await app.see('Minimum amount is 5');
  await app.inBrowser(async (page) => {
    const message = await page.getByText('Minimum amount is 5').boundingBox();
    const button = await page.getByRole('button', { name: 'Proceed' }).boundingBox();
    // The error is visible without scrolling.
    expect(message && message.y + message.height).toBeLessThan(button?.y ?? 0);
  });
  await app.screenshot('all fields');

  await app.choose('Payment type', 'Member Loan');
  await app.seeNot('Applicable month from');
  await newPrn();
  await app.seeField('Applicable month to', '');
  await app.type('Applicable month to', '032025');
  await app.choose('Payment type', 'Member Loan');
  await app.choose('Loan type', 'Salary Loan');
  await app.type('Amount', '5');
  await pay(app);
  await app.see('Self-Employed', 'Salary Loan', 'Ana Santos', 'PHP 13.00');
  const [{ fields } = { fields: {} }] = await server.requests(transact);
  expect(fields).toMatchObject({
    payor_type: '',
    individual_method: '',
    applicable_month_from: '',
    applicable_month_to: '',
    subscriber_name: 'Ana Santos',
  });
  expect(Object.keys(fields).join()).not.toContain('_ddname');
});

flow('pays Pag-IBIG even if its fields fail to load', {}, async ({ app, server }) => {
  await server.interceptNext({
    path: '/fields/1245',
    body: { code: 500, message: 'No fields today' },
  });
  await openForm(app, 'PAG-IBIG FUND');
  await expectErrorAlert(app, 'No fields today');
  await app.choose('Payment type', 'Housing Loan');
  await app.choose('Payor type', 'Employer');
  await app.choose('Payment option', 'Excess Amount Applied to Regular Amortization');
  await fill(app, {
    'Pag-ibig mid': '123456789012',
    'Period covered from': '012025',
    'Period covered to': '02/2025',
    'Mobile number': '09171234567',
    Amount: '.',
  });
  await app.seeField('Period covered from', '01 2025');
  await app.screenshot('filled');
  await app.press('Proceed');
  await app.see('Minimum amount is 5');
  await app.type('Amount', '200');
  await pay(app);
  expect(await server.requests(transact)).toMatchObject([
    { fields: { second_field: ' ', per_cov2: '02 2025', payment_option: 'R' } },
  ]);
});

flow('uploads the picture before the payment', {}, async ({ app, server }) => {
  await openForm(app, 'CAGELCO I');
  await fill(app, { ...account, Amount: '500' });
  await app.press('Proceed');
  await app.see('This field is required.');
  await app.attach('Choose photo');
  await app.see('Remove Image');
  await toSummary(app);
  await server.interceptNext({ path: upload, status: 500, body: { message: 'The disk is full' } });
  await confirmWithOtp(app, 'Proceed');
  await expectErrorAlert(app, 'The disk is full');
  expect(await server.requests(transact)).toEqual([]);

  await confirmWithOtp(app, 'Proceed');
  await app.see('Transaction completed!', 'Account name');
  await app.seeNot(/^Amount$/);
  const stored = (await server.requests(upload))[1]?.reply as { data: { url: string } };
  const [paid] = await server.requests(transact);
  expect(paid?.fields.attachFile).toContain(stored.data.url);
});

flow('saves no biller after a refused payment', {}, async ({ app, server }) => {
  await app.press('Bills');
  await app.press('Add Biller');
  await app.press('LUZON ELECTRIC');
  await fill(app, { ...account, Amount: '100' });
  await toSummary(app);
  for (const [message, reply] of [
    ['Biller offline', { body: { code: 400, message: 'Biller offline' } }],
    [/^Account closed$/, { body: { code: 404, message: { S: 0, M: 'Account closed' } } }],
    ['Session ended', { status: 410, body: { code: 410, message: 'Session ended' } }],
    ['may have gone through', { body: ' ' }],
  ] as const) {
    await server.interceptNext({ path: transact, ...reply });
    await confirmWithOtp(app, 'Proceed');
    await expectErrorAlert(app, message);
    const mayBePaid = message === 'may have gone through';
    await app.seeField('Transaction Password', mayBePaid ? '' : 'Secret#1');
  }
  expect(JSON.parse(await app.savedStore()).bills).toMatchObject({
    saveBiller: [],
    recentTransaction: [],
  });
  await app.press('Back');
  await app.seeField('Amount', '100');

  // A success without a transaction number still counts as paid.
  await server.interceptNext({ path: transact, body: { code: 200 } });
  await pay(app);
  await app.see(/^Transaction No\. ?$/);
});

flow('opens a form from the search and reloads its fields', {}, async ({ app, server }) => {
  await server.interceptNext({
    path: '/fields/120',
    body: { code: 500, message: 'No fields today' },
  });
  await app.press('Search services');
  await app.type('Search services', 'kalinga');
  await app.press('Kalinga children fund');
  await expectErrorAlert(app, 'No fields today');
  await app.see('We could not load this form.');
  await app.seeNot('Proceed');
  await app.screenshot('failed');
  await app.pullToRefresh('We could not load this form.');
  await fill(app, { ...account, Amount: '50.' });
  await pay(app);
  await app.see('PHP 50.00');
  await app.press('New Transaction');
  await app.see('Services Offered');
});

flow('lists the billers after a failure', {}, async ({ app, server }) => {
  const path = '/v2-billspayment/billers';
  await server.interceptNext({ path, status: 500 });
  await app.press('Bills');
  await app.press('OK');
  await app.press('Add Biller');
  await server.interceptNext({ path, delay: 'untilReleased' });
  await app.press('Refresh');
  await app.seeNot('We could not load the billers.');
  await server.releaseRequests();
  await app.see('LUZON ELECTRIC');
});

flow('renders only the visible billers', { needsBrowser: 'layout' }, async ({ app, server }) => {
  const data = Array.from({ length: 2000 }, (_, index) => ({
    billerCode: index,
    billerName: `B${index}`,
    billerDesc: `BILLER ${index}`,
    billerCategory: 'ELECTRIC',
  }));
  await server.interceptNext({ path: '/v2-billspayment/billers', body: { code: 200, data } });
  await app.press('Bills');
  await app.typeQuickly('Search biller', ['b', 'bi', 'bill']);
  await app.see('BILLER 0');
  const logos = (await server.requests()).filter(({ path }) => path.includes('/files/bills/'));
  expect(logos.length).toBeLessThan(200);
  await app.seeField('Search biller', 'bill');
});
