import { expect, flow } from '../core/flow';

const flags = { send_money: true, gcash_send: 1, wenzo_to_wenzo: true, paymaya_send: 0 };

flow('offers only the services that the account has', { member: { flags } }, async ({ app }) => {
  await app.press('Send Money');
  await app.see('Services Offered');
  const names =
    /^(Send to|GCash|PayMaya|Corvane|Ceb|West|Credit|Cash Out|Conv|Tolvo|Wenzo|Forex)|Fund$/;
  const openToAll = [
    'Credit to Bank',
    'Cash Out',
    'Credit To Bank',
    'Tolvo Cash-In',
    'Forex Corvane Transfer',
  ];
  expect(await app.texts(names)).toEqual(['Send to CorvanePay', 'GCash', ...openToAll]);

  await app.press('GCash');
  await app.pressTwice('Back');
  await app.seeRoute('SendMoney');
  await app.pressTwice('Back');
  await app.see('Search services');
});

flow('shows all services and the QR camera', { width: 360 }, async ({ app }) => {
  await app.press('Send Money');
  await app.see('Services Offered', 'MYR Fund');
  await app.allowCamera();
  await app.open('SendMoneyNavigator/QRCamera');
  await app.see('Place QR in the center');
  await app.screenshot('camera');
});
