/*
 * Follows a member's network earnings from the menu through the dashboard and the conversion into
 * wallet money, and also covers referrals and the sharing of a retailer code. Screen texts are
 * compared with the server's balances and with the number of requests, which shows whether a
 * repeated press or a lost reply moved money twice. In the conversion flow the amounts build on
 * each other, so changing one step shifts the later figures.
 */
import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { dismissAlert } from '../core/steps';

const conversion = 'network_income_convert';

/**
 * Maps the label of a tile to the route it opens. Both referral tiles lead to the same route, so
 * the keys have to be the labels.
 */
const hub = {
  'Network Dashboard': 'NetworkDashboard',
  Genealogy: 'Genealogy',
  'Network Income': 'NetworkIncome',
  'My Points': 'MyPoints',
  'My Transaction': 'TransactionReport',
  'My Direct Referrals': 'NetworkReferrals',
  'My Indirect Referrals': 'NetworkReferrals',
  'My Network Reports': 'NetworkReport',
  'My Earnings Reports': 'EarningsReport',
  'My Vouchers': 'MyVouchers',
};

flow('opens the services that the account has', {}, async ({ app, openAnotherApp }) => {
  await app.press('Network');
  await app.see('Services Offered');
  for (const [tile, route] of Object.entries(hub)) {
    await app.press(tile);
    await app.seeRoute(route);
    await app.press('Back');
    await app.seeRoute('Network');
  }

  const few = await openAnotherApp({ member: { flags: { genealogy: false } } });
  await few.app.press('Network');
  await few.app.see('Services Offered');
  // Ten tiles without Network Income and the two referral tiles leave 7. The anchors count whole
  // labels, so a longer text that contains one is not counted.
  await few.app.seeTimes(new RegExp(`^(${Object.keys(hub).join('|')})$`), 7);
  await few.app.seeNot(/Referrals|Network Income/);
});

flow('opens the records behind each figure', {}, async ({ app, server }) => {
  await server.interceptNext({ path: 'fetch_network_dashboard', status: 500 });
  await app.press('Network');
  await app.press('Network Dashboard');
  await app.press('OK');
  await app.see('We could not load your dashboard.');
  await app.press('Refresh');
  await app.see('Today’s Earnings');
  await app.screenshot('figures');
  await app.press('Network Earnings P 1,000.00');
  await app.seeRoute('NetworkIncome');
  await app.back();

  await app.press('Unilevel P 36.50');
  await app.see('UL00000734', 'createdAt');
  // The record shows the plain number, while the dashboard shows the same amount as 36.50.
  await app.seeTimes('36.5', 2);
  await app.screenshot('record');
  await app.press('Back');
  await app.press('Kesto Directs 0');
  await app.see('Today’s Network Activity', 'NO RECORD EXIST');
  await app.press('Back');

  // One drop is for the record and the other for the dashboard when it is opened again.
  await server.interceptNext({ path: 'fetch_network_dashboard', drop: 'request', times: 2 });
  await app.press('Match Sales P 1,500.00');
  await app.press('OK');
  await app.see('We could not load the record.');
  await app.press('Back');
  await app.seeRoute('NetworkDashboard');
  // Waits until the figures are saved, because the dashboard must show them later although its
  // request fails.
  await expect.poll(() => app.savedStore()).toContain('network_fund_avail');
  await app.press('Back');
  await app.press('Network Dashboard');
  await app.see('We could not connect to the server.');
  await app.press('OK');
  await app.see('P 1,000.00');
});

/**
 * Stops before the final Submit, so that the caller can check the review, go back or set an
 * intercept first.
 */
async function review(app: App, amount: string, password = 'Secret#1') {
  await app.type('Amount to Transfer', amount);
  await app.press('Submit');
  await app.type('Transaction Password', password);
}

flow('converts income into wallet money', {}, async ({ app, server }) => {
  // A function, because the balance has to be read anew from the server after each conversion.
  const wallet = async () => (await server.member()).wallets.Wallet;
  await app.press('Network');
  await app.press('Network Income');
  await app.see('PHP 1000.00', '2450.50');
  await app.screenshot('balances');
  expect(await app.isEnabled('Claim')).toBe(false);

  await app.press('CorvanePay', 1);
  // One cent below the minimum of 100.
  await app.type('Amount to Transfer', '99.99');
  await app.press('Submit');
  await app.type('Amount to Transfer', '100');
  await app.see('You have entered less than 100');
  await review(app, '500');
  await app.press('Back');
  await app.seeField('Amount to Transfer', '500');
  await app.type('Amount to Transfer', '100.7');
  await app.press('Submit');
  // Going back keeps the amount, but the password typed before must be gone.
  await app.seeField('Transaction Password', '');
  await app.see('65.63');
  await app.type('Transaction Password', 'Wrong#1');
  await app.screenshot('review');
  await app.press('Submit');
  await app.see('Invalid transaction password.');
  await app.press('OK');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Submit');
  await app.see('PHP 65.63 was added to your wallet.');
  await app.press('OK');
  await app.seeNot('Amount to Conver');
  await app.see('PHP 899.30');
  // One request had the wrong password and one the right one, so the double press sent a single
  // request.
  expect(await server.requests(conversion)).toHaveLength(2);
  // The wallet started at 10,000.00 and gains 65.63, while the income falls by the full 100.70,
  // from 1000.00 to 899.30.
  expect(await wallet()).toBe(10_065.63);

  await app.press('CorvanePay', 2);
  await review(app, '450.50');
  await app.see('Current MLM Balance');
  await app.press('Submit');
  await app.press('OK');
  await app.see('2000.00');
  // The second income arrives in full: 2450.50 less 450.50 leaves 2000.00, and 10,065.63 plus
  // 450.50 gives 10,516.13.
  expect(await wallet()).toBe(10_516.13);

  // A success without figures must lead to a general message. This reply replaces the real
  // conversion, as the balance is still 2000.00 before the next one.
  await server.interceptNext({ path: conversion, body: { S: 1 } });
  await app.press('CorvanePay', 2);
  await review(app, '100');
  await app.press('Submit');
  await dismissAlert(app, 'Your income was converted.');

  // The server converts the 100, but the app does not learn of it. It must warn the member and
  // load the balance again, which gives 1900.00.
  await server.interceptNext({ path: conversion, drop: 'reply' });
  await app.press('CorvanePay', 2);
  await review(app, '100');
  await app.press('Submit');
  await app.see('this payment may have gone through');
  await app.press('OK');
  await app.seeNot('Amount to Conver');
  await app.see('1900.00');
  expect(await app.savedStore()).not.toContain('Secret#1');

  // If the member opens the form for another income while a conversion is pending, the form closes
  // when that conversion ends.
  await server.interceptNext({ path: conversion, delay: 'untilReleased' });
  await app.press('CorvanePay', 1);
  await review(app, '100');
  await app.press('Submit');
  // Makes sure the conversion is under way before the form is closed. It is the sixth request,
  // after the wrong password, the two successes, the faked reply and the lost one.
  await expect.poll(() => server.requests(conversion)).toHaveLength(6);
  await app.press('Dismiss');
  await app.inBrowser(async (page) => {
    // The amount that is being converted must not seem to change.
    expect(await page.getByLabel('Amount to Transfer').isEditable()).toBe(false);
  });
  await app.press('Dismiss');
  await app.press('CorvanePay', 2);
  await review(app, '200');
  await server.releaseRequests();
  await app.press('OK');
  await app.seeNot('Amount to Conver');

  await app.back();
  await app.seeRoute('Network');
  await app.back();
  // To 10,516.13 come 100.00 from the lost reply and 65.00 from the released conversion. The 200
  // was not submitted.
  await app.see('10,681.13');
});

flow('lists the referrals, or shows a refusal', {}, async ({ app, server }) => {
  await app.press('Network');
  await app.press('My Direct Referrals');
  await app.see('No referrals found.');

  // The control call sets up members below this one and returns their regcodes by key.
  const { LR } = await server.runControl<Record<string, string>>('downline');
  await app.press('My Indirect Referrals');
  await app.press(/^Paolo Cruz Aquino/);
  await app.see(`Regcode: ${LR}`);
  expect(await app.isSelected(/^Paolo Cruz Aquino/)).toBe(true);
  expect(await app.isSelected(/^Teresa Lim Navarro/)).toBe(false);
  await app.screenshot('chosen');

  const directReferral = [{ fullname: 'Sent With A Number', regcode: 'F9' }];
  // Replaces the next reply only, so that a list that was empty before now has one row.
  await server.interceptNext({ path: '/direct_referral', body: { S: 1, directReferral } });
  await app.press('My Direct Referrals');
  await app.see('Sent With A Number');

  // S: 0 marks a refusal, which the app must show as an invalid session and not as an empty list.
  await server.interceptNext({ path: '/indirect_referral', body: { S: 0, M: 'Session expired' } });
  await app.press('My Indirect Referrals');
  await app.see('Invalid Session');
});

flow('sends a retailer code by e-mail', {}, async ({ app, server, member }) => {
  await app.open('NetworkNavigator/RetailerCode');
  await app.seeTimes(/^A00000$/, 3);
  await app.pullToRefresh('Package Code');
  // Polls because the request may follow the gesture with a delay.
  await expect.poll(() => server.requests('new_buycodes_regcode_listing')).toHaveLength(1);
  await app.press('Share', 1);
  await app.see('Code Details', member.regcode);
  await app.press('Email');
  await app.type('Email address', 'nobody');
  await app.press('Submit');
  await app.see('email must be a valid email address');
  await app.press('OK');
  await app.type('Email address', 'ana@example.com');
  await app.pressTwice('Submit');
  await app.see('You have successfully sent the code!');
  // Submit was pressed three times in all, so one press of the double press must not have sent a
  // request.
  expect(await server.requests('share_retailer_regcode')).toHaveLength(2);
});
