import { createHash } from 'node:crypto';
import { settings } from '../../src/core/settings.generated';
import { expect, flow } from '../core/flow';
import { completeOtp, dismissAlert, expectAlert, walletBalance } from '../core/steps';
import { openedLink, openHub, payPageLink } from './steps';

const tracking = 'generate_tracking_online_reload_DP';
const fundRequest = 'kzr_funding_service/fundrequestdp';
const email = 'ana+cash@example.com';

const digestOver = (txnid: unknown, amount: string) =>
  createHash('sha1')
    .update(`DRLT:${txnid}:${amount}:PHP:PAYMENT:${email}:${settings.dragonpayPassKey}`)
    .digest('hex');

flow('pays through a channel', { member: { email } }, async ({ app, server }) => {
  await server.runControl('dragonpay', { pending: 6 });
  await openHub(app);
  await app.press('Isla Bank');
  await app.type('Amount', '49.99');
  await app.press('Submit');
  await app.see('Amount should be ₱50.00 - ₱50000.00', 'This field is required.');
  await app.type('Amount', '100');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Submit');
  await completeOtp(app);
  await app.seeRoute('CashIn');

  const page = await openedLink(app);
  const [sent, ...more] = await server.requests(fundRequest);
  const txnid = sent?.fields.txnid;
  expect(more).toEqual([]);
  expect(sent?.fields).toMatchObject({ amount: '100.00', digest: digestOver(txnid, '100') });
  expect(page).toContain('&amount=115.00&');
  expect(page).toContain(`&digest=${digestOver(txnid, '115.00')}&`);
  const cheaper = page.replace('amount=115.00', 'amount=1.00');
  const withNewDigest = cheaper.replace(/digest=\w+/, `digest=${digestOver(txnid, '1.00')}`);
  for (const forged of [cheaper, withNewDigest]) expect((await fetch(forged)).status).toBe(400);

  await app.reload();
  await dismissAlert(
    app,
    'Your last transaction',
    /If you have already paid.* "Recent Transaction"/,
  );
  await openHub(app);
  await app.press('Recent Transaction');
  await app.see('Current Page: 1/2', String(txnid));
  await app.seeNot('Previous');
  await app.press('Next');
  await app.see('Current Page: 2/2');
  await app.seeTimes('Show More', 2);
  await app.seeNot('Next');
  await app.press('Previous');
  await app.press(String(txnid));
  await app.see('Transaction Details', 'PHP 100.00', '15.00');
  await server.interceptNext({ path: 'dragonpayInquiry', body: { S: 0, M: 'Dragonpay is busy.' } });
  await app.press('Inquire');
  await expectAlert(app, 'Dragonpay is busy.');
  await server.interceptNext({ path: 'dragonpayInquiry', body: { S: 201, TxnId: txnid, Msg: '' } });
  await app.press('Inquire');
  await app.see('Information', `Txn ID: ${txnid}`);
  await app.press('Close');
  await app.press(String(txnid));

  const pay = await payPageLink(page, 'Pay');
  await fetch(pay);
  await fetch(pay);
  expect(await walletBalance(server)).toBe(10_100);
  await app.press('Inquire');
  await app.see(`Txn ID: ${txnid}`, 'The payment was received.');
  await app.press('Close');
  await app.press('Sucess');
  await app.see('Ref No.');
  await app.seeNot('Inquire');
});

flow('stops without a tracking number or a payment page', {}, async ({ app, server }) => {
  await openHub(app);
  await server.interceptNext({ path: tracking, times: 2, body: { S: 0, M: 'No numbers left.' } });
  await app.press('Tayo Cash');
  await expectAlert(app, 'No numbers left.');
  await app.type('Amount', '100.');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Submit');
  await expectAlert(app, 'No numbers left.');
  await app.seeNot('MOBILE');

  await server.interceptNext({ path: fundRequest, body: { S: 0, M: 'Channel is closed.' } });
  await app.press('Submit');
  await completeOtp(app);
  await expectAlert(app, 'Channel is closed.');
  expect(await app.openedLinks()).toEqual([]);

  await server.interceptNext({ path: fundRequest, drop: 'reply' });
  await app.press('Submit');
  await completeOtp(app);
  await expectAlert(app, 'you have not paid anything.');

  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: fundRequest, delay: 'untilReleased' });
  await app.press('Submit');
  await completeOtp(app);
  await expect.poll(() => server.requests(fundRequest)).toHaveLength(3);
  await app.open('ReportNavigator');
  await server.releaseRequests();
  await dismissAlert(app, 'Cash in not completed');
  await app.back();
  await app.type('Amount', '100');
  await app.type('Transaction Password', 'Secret#1');

  await app.refuseLinks();
  await app.press('Submit');
  await completeOtp(app);
  await app.see('We could not open the payment page.', 'Open Page');
  expect(await server.requests(tracking)).toHaveLength(5);
});

flow('shows a history without pages', {}, async ({ app, server }) => {
  await server.interceptNext({ path: 'fetchHistory', times: 2, body: { S: 1, total_pages: 0 } });
  await app.open('CashInNavigator/RecentTransaction');
  await app.see('Current Page: 0/0', 'There is no recent transaction.');
  const sent = await server.requests('fetchHistory');
  expect(sent.map(({ fields }) => fields.page)).toEqual(['1', '0']);
});
