import type { App } from './core/app';
import { expect, flow } from './core/flow';
import {
  dismissAlert,
  expectErrorAlert,
  expectNoSecrets,
  fill,
  requiredMessage,
} from './core/steps';

const rich = { member: { wallets: { Wallet: 60_000 } } };
const password = { 'Transaction Password': 'Secret#1' };
const terms = 'I agree to the Terms & Conditions';
const bidding = '/portfolio/proceed_bidding';
const refusal = { status: 200, body: { code: 400, message: 'Closed for today' } };

async function payIn(app: App, Amount: string) {
  await fill(app, { Amount });
  await app.press('Compute');
  await fill(app, password);
  await app.press(terms);
  await app.press('Accept');
  await app.press('Submit');
  await app.press('Okay');
}

const plans = [
  {
    plan: 'Sefto',
    texts: ['Minimum amount is P1,000.00', 'Yearly'],
    amount: 2000,
    earnings: '120.00',
    termsAlert: /^Error$/,
    payout: ['Tracking No:', 'PHP 120.00', 'PAYOUT OPTION'],
    button: 'Submit',
    option: 'Withdraw Principal + Interest',
    payouttype: 'WITHDRAW',
    balance: '60,120.00',
  },
  {
    plan: 'Ravenholt',
    texts: ['Portfolio • Ravenholt', 'Minimum amount is P50,000.00', 'Yearly (2 years minimum)'],
    amount: 50_000,
    earnings: '8,000.00',
    termsAlert: /^Error!$/,
    payout: ['Tracking Number', 'Total Earning', 'Payout Options'],
    button: 'Confirm',
    option: 'Withdraw Interest',
    payouttype: 'REINVEST',
    balance: '18,000.00',
  },
];

for (const { plan, amount, button, ...expected } of plans) {
  const method = (name: string) => `kzr_${plan.toLowerCase()}/${name}`;

  flow(`pays into ${plan} and withdraws the money`, rich, async ({ app, server }) => {
    const sent = (name: string) => server.requests(method(name));
    await app.press('Portfolio');
    await app.see('Services Offered');
    await app.press(plan);
    await app.see(...expected.texts);
    await fill(app, { Amount: '.' });
    await app.press('Compute');
    await app.see(requiredMessage);
    await fill(app, { Amount: '999' });
    await app.press('Compute');
    await expectErrorAlert(app, 'The minimum amount');
    await app.seeNot('Earnings');
    await fill(app, { Amount: String(amount) });
    await server.interceptNext({ path: 'maturity_computation', ...refusal });
    await app.press('Compute');
    await expectErrorAlert(app, 'Closed for today');
    await app.press('Compute');
    await app.see('Earnings', expected.earnings);

    await app.press(terms);
    await app.see(`${plan.toUpperCase()} - Terms and Conditions`, '8. Contact Information');
    await app.press('care@support.example');
    await expect.poll(async () => (await app.openedLinks())[0]).toMatch(/^mailto:care@/);
    await app.press('Dismiss');
    await app.press('Submit');
    await app.see(expected.termsAlert);
    await dismissAlert(app, 'Please review and accept the Terms and Conditions to continue.');
    await app.see(requiredMessage);
    await fill(app, password);
    await app.press('Submit');
    await dismissAlert(app, 'Please review and accept the Terms and Conditions to continue.');
    await app.press(terms);
    await app.press('Accept');
    expect(await sent('payin_transaction')).toEqual([]);
    expect(await server.requests('_ledger')).toEqual([]);

    await app.press('Reports');
    await app.see('No Transactions');
    await app.screenshot('empty');
    await app.press('Amount');
    await server.interceptNext({ path: 'payin_transaction', ...refusal });
    await app.press('Submit');
    await expectErrorAlert(app, 'Closed for today');
    await app.screenshot('filled');
    await app.pressTwice('Submit');
    await app.see('Transaction Complete');
    const { report, wallets } = await server.member();
    await app.see(`Tracking No.: ${report[0]?.trackingNumber}`);
    expect(wallets.Wallet).toBe(60_000 - amount);
    await app.press('Okay');
    await app.seeNot('Earnings');
    await app.seeField('Amount', String(amount));
    await app.press('Compute');
    await app.see('Earnings');
    expect(await app.isSelected(terms)).toBe(true);

    await app.press('Reports');
    await app.see('ONGOING');
    await app.seeNot('Payout');
    await server.runControl('portfolio/mature');
    await app.press('Amount');
    await app.press('Reports');
    await app.see('MATURE', 'Payout');
    await app.screenshot('mature');
    await app.press('Payout');
    await app.see('Payout Summary', ...expected.payout);
    expect(await server.requests('_ledger')).toHaveLength(3);
    await app.press(button);
    await expectErrorAlert(app, 'Please select payout option to continue.');
    await app.see(requiredMessage);
    await fill(app, { 'Transaction Password': 'wrong' });
    await app.press(button);
    await expectErrorAlert(app, 'Please select payout option to continue.');
    await app.press(expected.option);
    await app.press(button);
    await expectErrorAlert(app, 'Invalid transaction password.');
    await fill(app, password);
    await server.interceptNext({ path: 'payout_transaction', ...refusal });
    await app.press(button);
    await expectErrorAlert(app, 'Closed for today');
    await app.pressTwice(button);
    await app.see('Transaction Complete');
    const payouts = await sent('payout_transaction');
    expect(payouts.map(({ fields }) => fields.payouttype)).toEqual(
      Array(3).fill(expected.payouttype),
    );
    await app.press('Okay');
    await app.seeRoute('Home');
    await app.see(expected.balance);
    await expectNoSecrets(app);
  });
}

flow('offers no second payout after an unknown outcome', rich, async ({ app, server }) => {
  const payOut = async (fault: object) => {
    await server.runControl('portfolio/mature');
    await app.press('Amount');
    await app.press('Reports');
    await app.press('Payout');
    await app.press('Withdraw Interest');
    await fill(app, password);
    await server.interceptNext({ path: 'payout_transaction', ...fault });
    await app.press('Submit');
  };
  await app.open('PortfolioNavigator/Sefto');
  await payIn(app, '2000');
  await payOut({ drop: 'reply' });
  await expectErrorAlert(app, 'may have gone through');
  await server.interceptNext({ path: '_ledger', delay: 'untilReleased', ...refusal });
  await app.press('Back');
  expect(await app.isEnabled('Payout')).toBe(false);
  await server.releaseRequests();
  await expectErrorAlert(app, 'Closed for today');
  await app.see('We could not load your pay-ins.');
  await app.seeNot('Payout');
  await app.press('Refresh');
  await app.see('ONGOING');

  await payOut({ delay: 'untilReleased' });
  await expect.poll(() => server.requests('payout_transaction')).toHaveLength(2);
  await app.open('BuyloadNavigator');
  await server.releaseRequests();
  await dismissAlert(app, 'Transaction Complete', /Sefto payout CV\d+/);
  await app.press('Back');
  await app.seeRoute('Sefto');
});

flow('filters the reports', { width: 320, now: '2025-06-30T12:00' }, async ({ app, server }) => {
  const record = (tracking_no: string, status: string, day: string) => ({
    id: tracking_no,
    tracking_no,
    status,
    amount: '1000.00',
    maturity_type: 'YEARLY',
    posting_time: `${day} 23:30:00`,
  });
  const D = [record('SF-ONE', 'Pending', '2025-06-20'), record('SF-TWO', 'Active', '2025-06-10')];
  await app.press('Portfolio');
  await app.press('Sefto');
  await server.interceptNext({
    path: '_ledger',
    status: 200,
    body: { S: 0, M: 'Ledger is closed' },
  });
  await app.press('Reports');
  await expectErrorAlert(app, 'Ledger is closed');
  await server.interceptNext({ path: '_ledger', status: 200, body: 'Back soon' });
  await app.press('Refresh');
  await expectErrorAlert(app, 'SERVER ERROR!');
  await server.interceptNext({ path: '_ledger', status: 200, body: { S: 1, D } });
  await app.press('Refresh');
  await app.type('Search', 'two');
  await app.see('SF-TWO');
  await app.seeNot('SF-ONE');
  await app.press('Clear');
  await app.choose('Status', 'Pending');
  await app.see('SF-ONE');
  await app.seeNot('SF-TWO');
  await app.pickDate('From', '2025-05-28');
  await app.inBrowser(async (page) => {
    const date = page.getByText('2025-05-28');
    expect(await date.evaluate((text) => text.scrollWidth <= text.clientWidth)).toBe(true);
  });
  await app.pickDate('To', '2025-06-10');
  await app.see('No record found');
  await app.choose('Status', 'All');
  await app.see('SF-TWO');
  await app.seeNot('SF-ONE');
  await app.screenshot('narrowed');
});

flow('shows the portfolio figures', {}, async ({ app, server }) => {
  await app.press('Portfolio');
  await app.press('Dashboard');
  await app.see('Sefto Savings', 'PHP 0.00');
  await app.press('Back');
  await server.interceptNext({ path: '_dashboard', ...refusal });
  await app.press('Dashboard');
  await expectErrorAlert(app, 'Closed for today');
  await server.interceptNext({ path: '_dashboard', status: 200, body: 'Back soon' });
  await app.press('Refresh');
  await expectErrorAlert(app, 'SERVER ERROR!');
  await app.see('We could not load your portfolio.');
  // A member without investments may get nothing but empty figures.
  await server.interceptNext({ path: '_dashboard', status: 200, body: { Bids: null } });
  await app.press('Refresh');
  await app.see('Bids', /^0$/);
  await app.back();
  await server.interceptNext({ path: '_dashboard', status: 200, body: { Bids: null, Parts: [1] } });
  await app.press('Dashboard');
  await app.see('Bids', /^0$/);
  await app.seeTimes(/^Total$/, 1);
});

flow('tops up and bids on a property', { ...rich, width: 360 }, async ({ app, server }) => {
  await app.press('Portfolio');
  const data = { availableRavenholtWallet: null, totalCurrentBid: null };
  await server.interceptNext({ path: 'available_wallet', times: 2, body: { code: 200, data } });
  await app.pressTwice('Ravenholt Property');
  await app.seeTimes('Uh oh! You don’t have enough balance.', 1);
  await app.press('Top-up');
  await app.seeRoute('Ravenholt');
  await payIn(app, '50000');
  await app.press('Back');
  await app.press('Ravenholt Property');
  await app.see('PHP 12,500,000.00 left');
  await app.type('Search Property', 'HABAGAT');
  await app.seeNot('Amihan Tower');
  await app.press('Portfolio Management');
  await app.see('No current bidding');
  await app.seeField('Search Property', '');
  await app.press('Available Property');

  await app.press('Habagat Offices');
  await app.see('Php 0.00 left');
  await app.seeNot(/^Bid$/);
  await app.press('Property Update');
  await dismissAlert(app, 'No current update');
  await app.press('Back');
  await app.press('Dalampasigan Lots');
  await app.press('Details');
  await app.screenshot('without pictures');
  await app.press('Back');
  await app.press('Amihan Tower');
  await app.press('View pictures');
  await app.press('Next picture');
  await app.see('2/2');
  await app.press('Close');
  await app.press('Property Update');
  await app.see('The roof is on', 'The building permit');
  await app.seeTimes('as of', 1);
  await app.press('Back');
  expect(await server.requests('get_property_list')).toHaveLength(2);

  await app.press('Bid');
  await app.see('Available Ravenholt Wallet: Php 50,000.00');
  await app.press('Confirm and Pay');
  await app.seeTimes(requiredMessage, 2);
  for (const amount of ['0.5', '.']) {
    await fill(app, { 'Enter Amount': amount, ...password });
    await app.press('Confirm and Pay');
    await app.see('Amount must be Php 1 or more.');
  }
  await fill(app, { 'Enter Amount': '2000' });
  await server.interceptNext({ path: bidding, ...refusal });
  await app.press('Confirm and Pay');
  await expectErrorAlert(app, 'Closed for today');
  for (const body of ['OK', {}]) {
    await server.interceptNext({ path: bidding, status: 200, body });
    await app.press('Confirm and Pay');
    await expectErrorAlert(app, 'this bid may have gone through');
    await app.seeField('Transaction Password', '');
    await fill(app, password);
  }
  await app.pressTwice('Confirm and Pay');
  await app.see('Transaction Completed!', 'Php 2,000.00');
  const bids = await server.requests(bidding);
  expect(bids).toHaveLength(4);
  const { TN } = (bids[3].reply as { data: { TN: string } }).data;
  await app.see(`Tracking No. ${TN}`);
  await expectNoSecrets(app);

  // To see the properties, a member needs PHP 50,000.00 for bids, or an earlier bid, as here.
  await app.press('New Transaction');
  await app.press('Ravenholt Property');
  await app.see('PHP 12,498,000.00 left', 'Current Bid');
  await app.press('Portfolio Management');
  await app.see('PHP 2,000.00');
  await app.screenshot('bids');
  await app.press('Amihan Tower');
  await app.see(TN, 'Php 2,000.00');
  await app.press('Bid');
  await app.see('Amihan Tower', 'Available Ravenholt Wallet: Php 48,000.00');
});
