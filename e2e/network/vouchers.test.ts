import { expect, flow } from '../core/flow';
import { dismissAlert } from '../core/steps';

const list = '/voucher/transaction';
const field = 'Search ID, Tracking No., Product Name';

flow('converts a voucher to points', {}, async ({ app, server }) => {
  const searches = async () => (await server.requests(list)).map(({ fields }) => fields.search);
  await app.press('Network');
  await app.press('My Vouchers');
  await app.press('Show dates', 1);
  await app.see('Date Claimed: N/A');
  await app.screenshot('list');

  await app.typeQuickly(field, ['1', '100', '1002 ']);
  await app.seeNot('VC-1001');
  expect(await searches()).toEqual(['', '1002 ']);

  await app.press('Convert to Points');
  await app.press('No');
  await server.interceptNext({
    path: '/convert-to-points',
    body: { code: 400, message: 'Not today.' },
  });
  await app.press('Convert to Points');
  await app.press('Yes');
  await app.see('Not today.');
  await app.press('OK');
  await server.interceptNext({ path: list, times: 2, delay: 'untilReleased' });
  await app.pressTwice('Convert to Points');
  await app.press('Yes');
  await app.seeTimes('Your voucher has been converted to points.', 1);
  await app.press('Ok');
  await expect.poll(searches).toHaveLength(5);
  expect(await app.isEnabled('Convert to Points')).toBe(false);
  await server.releaseRequests();
  await app.see('CONVERTED', 'VC-1001');
  await app.seeField(field, '1002 ');
  await expect.poll(searches).toEqual(['', '1002 ', '1002 ', '1002 ', '']);
  expect(await server.requests('/convert-to-points')).toHaveLength(2);

  await app.press('Generate Receipt', 1);
  await app.see('Converted Points', 'PHP 750.00');
  await app.back();
  await app.seeRoute('Home');
});

flow('claims a product and keeps its receipt', { width: 360 }, async ({ app, server }) => {
  await server.interceptNext({
    path: list,
    status: 500,
    body: { code: 500, message: 'Try later.' },
  });
  await app.press('Network');
  await app.press('My Vouchers');
  await app.press('OK');
  await app.see('We could not load your vouchers.');
  await app.press('Refresh');

  await app.press('Claim', 1);
  await app.see('Select a product to claim with this voucher.');
  await app.press('Claim', 2);
  await app.press('Yes');
  await app.see('Claimed Successfully!');
  await app.press('Ok');
  await app.see('READY FOR PICKUP', 'Malunggay Capsules');

  await app.press('Generate Receipt', 1);
  await app.see('Successfully claimed!', 'Claimed Product', 'PHP 500.00', 'Transaction No. VT');
  await app.press('Download');
  await app.see('You can now view your receipt in your gallery');
  await expect.poll(() => app.downloads()).toBe(1);
  await app.press('OK');
  await app.press('New Transaction');
  await app.see('Services Offered');

  await server.interceptNext({ path: '/voucher/claim', drop: 'reply' });
  await app.press('My Vouchers');
  await app.press('Claim');
  await app.see('Select a product to claim with this voucher.');
  await app.press('Claim', 1);
  await app.press('Yes');
  await app.see('your voucher may have been used');
  await app.press('OK');
  await app.seeTimes('READY FOR PICKUP', 2);
});

flow('shows the outcome of a claim after the member left', {}, async ({ app, server }) => {
  await app.open('NetworkNavigator/MyVouchers');
  await app.press('Claim', 1);
  await app.see('Select a product to claim with this voucher.');
  await server.interceptNext({ path: '/voucher/claim', delay: 'untilReleased' });
  await app.press('Claim', 1);
  await app.press('Yes');
  await expect.poll(() => server.requests('/voucher/claim')).toHaveLength(1);
  await app.back();
  await app.see('VC-1001');
  await app.seeNot('READY FOR PICKUP');
  await server.releaseRequests();
  await dismissAlert(app, 'Claimed Successfully!', /^Voucher VC-1001: /);
  await app.see('READY FOR PICKUP');

  await server.interceptNext({ path: '/voucher/convert-to-points', delay: 'untilReleased' });
  await app.press('Convert to Points');
  await app.press('Yes');
  await expect.poll(() => server.requests('/voucher/convert-to-points')).toHaveLength(1);
  await app.back();
  await app.open('NetworkNavigator/MyVouchers');
  await app.see('OUTSTANDING');
  await server.releaseRequests();
  await dismissAlert(app, /^Voucher VC-\d+: Your voucher has been converted to points\./);
  await app.see('CONVERTED');
});
