import { expect, flow } from '../core/flow';
import { completeOtp, expectAlert, walletBalance } from '../core/steps';
import { openHub } from './steps';

const upload = '/src/upload/fundrequest';
const report = 'kzr_funding_service/fund_request';
const submit = 'Submit for Verification';

flow('reports a deposit', { member: { smsBeforeTransfers: true } }, async ({ app, server }) => {
  await openHub(app);
  await app.press('Online Banking');
  await app.press('BDO');
  await app.see('0000-1111-2222', 'DRLT-Velmora, Inc.');
  await app.press('Verify');
  await app.type('Code', '123456');
  await app.press('Submit Code');
  await app.seeRoute('BankVerify');
  await app.see('Cash In • Bank Transfer');

  await app.type('Reference Number', 'AB-12 34');
  await app.type('Amount', '0.0');
  await app.press(submit);
  await app.see('Amount should be greater than 0.');
  await app.press('OK');
  await app.seeTimes('This field is required.', 4);
  await app.type('Amount', '.');
  await app.pickDate('Date', '2025-03-09');
  await app.press('Time');
  await app.press('SET TIME');
  await app.attach('Choose photo');
  await app.type('Transaction Password', 'Secret#1');
  await app.press(submit);
  await app.see('Invalid. Please input a valid amount.');
  await app.press('OK');
  await app.type('Amount', '1500.5');

  await server.interceptNext({
    path: upload,
    status: 500,
    body: { code: 500, message: 'Disk full.' },
  });
  await app.press(submit);
  await completeOtp(app);
  await expectAlert(app, 'Disk full.');
  expect(await server.requests(report)).toEqual([]);
  await app.seeField('Reference Number', 'AB1234');

  await app.pressTwice(submit);
  await completeOtp(app);
  await app.see('PENDING', 'PHP 1,500.50', /FR\d{8}/);
  const [sent, ...more] = await server.requests(report);
  expect(more).toEqual([]);
  expect(sent?.fields).toMatchObject({
    institution: 'BDO',
    amount: '1500.5',
    refno: 'AB1234',
    datetime: expect.stringMatching(/^2025\/03\/09 /),
    sftp_dir: expect.stringMatching(/DepositSlip\.png$/),
  });
  expect(await app.savedStore()).not.toContain('Secret#1');
  await app.back();
  await app.seeRoute('Home');

  expect(await walletBalance(server)).toBe(10_000);
  await server.runControl('deposits', { status: 'APPROVED' });
  expect(await walletBalance(server)).toBe(11_500.5);
});
