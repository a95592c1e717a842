import { expect, flow } from '../core/flow';
import { confirmWithOtp, submitOtp } from '../core/steps';

const check = 'kzr_tolvo/check_ref_cashin';
const withSms = { member: { smsBeforeTransfers: true } };

flow('pays a Tolvo cash-in once', withSms, async ({ app, server, member }) => {
  const reference = `TV${member.regcode.slice(1)}`;
  async function search(text: string) {
    await app.type('Reference Number', text);
    await app.press('Search');
  }

  await app.open('SendMoneyNavigator/TolvoCashIn');
  await search('- -');
  await app.see('This field is required.');
  expect(await server.requests(check)).toEqual([]);
  await search('XY1');
  await app.see('Reference number not found.');
  await app.screenshot('not found');

  await search(reference);
  await submitOtp(app);
  await app.press('Cancel');
  await app.seeRoute('SendMoney');
  await app.press('Back');

  await app.press('Send Money');
  await app.press('Tolvo Cash-In');
  await search(reference);
  await submitOtp(app);
  await app.see('Ramon Villanueva', 'Driver', 'PHP 10.00', 'PHP 5.50', 'PHP 1,015.50');
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Transaction completed!', 'Cash In', `Reference No. ${reference}`, /^CV\d+$/);
  expect((await server.member()).wallets.Wallet).toBe(8984.5);

  await app.press('New Transaction');
  await app.seeField('Reference Number', '');
  await search(reference);
  await app.see('This reference number has already been used.');

  // The app sends a `null` from Tolvo back as an empty text.
  const nothing = { roleType: null, transactionFee: null, transactionNumber: null };
  const user = { firstName: 'Ana', lastName: null, mobileNumber: null };
  const result = { ...nothing, objectId: 'TV1', user, amount: 10, channelFee: 0, total: 10 };
  await server.interceptNext({ path: check, body: { S: 1, DATA: { code: 200, result } } });
  await search('TV1');
  await submitOtp(app);
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('Error!');
  const [, sent] = await server.requests('process_tolvo_cashin');
  expect(sent.fields).toMatchObject({ accname: 'Ana', mobile: '', charge: '', trackno: '' });
});
