import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  confirmWithOtp,
  dismissAlert,
  expectNoSecrets,
  fill,
  refusalReply,
  requiredMessage,
} from '../core/steps';

const send = 'kzr_cebuana_service/send_domestic_remittance';

const openHub = (app: App) => app.open('SendMoneyNavigator/WenzoToCebuana');

async function toBeneficiaries(app: App, first = 'Elena', last = 'Torres') {
  await fill(app, { 'First name': first, 'Last name': last });
  await app.press('Search');
  await app.press(new RegExp(`^${first} ${last}`));
  await app.press('Next');
  await app.press('Search Beneficiary');
}

async function toAmount(app: App) {
  await toBeneficiaries(app);
  await app.press(/^Luz Abad/);
  await app.press('Next');
  await app.see('Beneficiary ID');
  await app.press('Next');
}

async function toSummary(app: App, amount: string) {
  await app.choose('Currency', 'Philippine Peso');
  await app.type('Amount', amount);
  await app.press('Submit');
  await app.type('Transaction Password', 'Secret#1');
}

async function pay(app: App, amount: string) {
  await toAmount(app);
  await toSummary(app, amount);
  await confirmWithOtp(app, 'Confirm');
}

async function lookUp(app: App, number: string) {
  await app.type('Reference Number', number);
  await app.press('Search');
}

async function register(app: App, first: string) {
  await fill(app, { 'First Name': first, 'Last Name': 'Peña', 'Mobile Number': '09171234567' });
  await app.pickDate('Birth Date', '1990-05-17');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Register');
}

flow('sends to a Cebuana branch after several refusals', {}, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('Cebuana');
  await app.press('Amendment');
  await dismissAlert(app, 'This service will be available soon.');
  await app.press('Cebuana Send');
  await app.press('Search');
  await app.seeTimes(requiredMessage, 2);
  await app.press('Search by Client Number');
  await app.type('Search Sender by Client Number', 'CL-1001');
  await server.interceptNext(refusalReply('search_sender', 'The partner is closed.'));
  await app.press('Search');
  await dismissAlert(app, 'The partner is closed.');
  await app.press('Search');
  await app.press(/^Elena Torres/);
  await app.screenshot('senders');
  await app.press('Search');
  await app.press('Next');
  await dismissAlert(app, 'Please Select Sender');
  await app.press('Search By Name');
  await toAmount(app);

  for (const amount of ['', '.', '0.50', '40001']) {
    await app.type('Amount', amount);
    await app.press('Submit');
    await app.see('Amount should be ₱1 - ₱40,000', requiredMessage);
  }
  expect(await server.requests('get_domestic_rates')).toEqual([]);
  await app.choose('Currency', 'Philippine Peso');
  await app.type('Amount', '1234.50');
  await app.seeNot('Amount should be ₱1 - ₱40,000');
  await app.see(requiredMessage);
  await server.interceptNext(refusalReply('get_domestic_rates', 'No rates today.'));
  await app.press('Submit');
  await dismissAlert(app, 'No rates today.');
  await app.seeField('Amount', '1234.50');
  await app.press('Submit');
  await app.see('1234.50', 'Php 45', 'PHP 1,279.50');
  await app.press('View more details >', 1);
  await app.see('1984-05-12');
  await app.press('Continue');
  await app.press('View more details >', 2);
  await app.see('1959-01-18');
  await app.press('Continue');

  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext(refusalReply(send, 'The partner is closed.'));
  await confirmWithOtp(app, 'Confirm');
  await dismissAlert(app, 'The partner is closed.');
  await confirmWithOtp(app, 'Confirm');
  await app.see('Remittance sent!', 'Php 1,279.50', /Tracking No\. CV\d+/, 'Number: CEB000001');
  expect(await server.requests(send)).toHaveLength(2);
  expect((await server.member()).wallets.Wallet).toBe(8720.5);
  await expectNoSecrets(app);
  await app.press('New Transaction');
  await app.seeRoute('WenzoToCebuana');
});

flow('releases a remittance on hold with its OTP', {}, async ({ app, server }) => {
  await openHub(app);
  await app.press('Cebuana Send');
  await pay(app, '5000.01');
  await app.see('Check Reference', /Tracking Number: CV\d+/);
  await app.press('Verify');
  await app.see('This field is required!');
  await server.interceptNext(refusalReply('resend_cebuana_OTP', 'No mail today.'));
  await app.press('Resend OTP');
  await dismissAlert(app, 'No mail today.');
  await app.seeNot('Code sent!');
  await app.press('Resend OTP');
  await app.see('Code sent!', /Resend OTP \(\d+s\)/);
  await app.type('Code', '111111');
  await app.press('Verify');
  await app.see('Incorrect code, please try again.');
  await app.screenshot('wrong code');
  await app.type('Code', '123456');
  const release = 'unhold_cebuana_send_service';
  await server.interceptNext({ path: release, drop: 'request' });
  await app.press('Verify');
  await dismissAlert(app, 'your transfer may still be on hold');
  await server.interceptNext(refusalReply(release, 'It was released already.'));
  await app.press('Verify');
  await dismissAlert(app, 'It was released already.');
  await app.seeNot('Incorrect code');
  await app.press('Verify');
  await app.see('Remittance sent!', 'Php 5,120.01', /Tracking No\. CV\d+/);
});

flow('releases a remittance on hold later, from the hub', {}, async ({ app, server }) => {
  await openHub(app);
  await app.press('Cebuana Send');
  await pay(app, '6000');
  await app.see('Check Reference');
  for (const step of [() => app.back(), () => app.press('Back')]) {
    await step();
    await app.see('Are you sure you want to cancel?');
    await app.back();
    await app.seeNot('Are you sure');
  }
  const noMail = refusalReply('resend_cebuana_OTP', 'No mail today.');
  await server.interceptNext({ ...noMail, delay: 'untilReleased' });
  await app.press('Resend OTP');
  await app.press('Cancel');
  await app.press('Yes');
  await app.seeRoute('CebuanaClientList');
  await server.releaseRequests();
  await app.press('Back');

  await app.press('Check Reference');
  await app.press('Send OTP');
  await app.see(requiredMessage);
  await app.type('Transaction Number', 'CV0');
  await app.press('Send OTP');
  await dismissAlert(app, 'We could not find a transaction on hold with this number.');
  await app.seeField('Transaction Number', 'CV0');
  await app.type('Transaction Number', (await server.member()).report[0].trackingNumber);
  await app.press('Send OTP');
  await app.see('Code sent!');
  await app.advanceTime(61);
  await app.seeNot('Code sent!');
  expect(await app.isEnabled('Resend OTP')).toBe(true);
  await app.press('Verify');
  await dismissAlert(app, 'Invalid verification code.');
  await app.type('Code', '123456');
  await app.press('Verify');
  await app.see('The transaction was released. Reference No. CEB000001.');
  await app.press('Dismiss');
  await app.seeField('Transaction Number', '');
  await app.seeField('Code', '');

  await fill(app, { 'Transaction Number': 'CV1', Code: '123456' });
  await server.interceptNext({
    path: 'unhold_cebuana_send_service',
    body: { S: 1 },
  });
  await app.press('Verify');
  await app.see('The remittance was released.');
  await app.press('Close');
  await app.seeNot('Check Reference');
  await app.see('Send Money');
});

for (const [tile, button, done] of [
  ['Cancellation', 'Cancel Transaction', 'cancelled'],
  ['Cebuana Refund', 'Refund', 'refunded'],
])
  flow(`has a remittance ${done} only once`, {}, async ({ app, server }) => {
    await openHub(app);
    await app.press('Cebuana Send');
    await pay(app, '300.40');
    await app.press('New Transaction');
    await app.press(tile);
    await lookUp(app, 'CEB9');
    await app.see('Reference number not found.');
    await app.screenshot('not found');
    await lookUp(app, 'CEB000001');
    await app.see('Elena Diaz Torres', 'Luz Abad', '1959-01-18', '300.40', '19.65', '320.05');
    await app.screenshot(`to be ${done}`);
    await app.press(button);
    await app.see(requiredMessage);
    await fill(app, { 'Reference Number': 'CEB9', 'Transaction Password': 'Secret#1' });
    await app.pressTwice(button);
    await app.see(`The remittance was ${done}.`);
    await app.press('Close');

    await app.press(tile);
    await lookUp(app, 'CEB000001');
    await app.type('Transaction Password', 'Secret#1');
    await server.interceptNext({ path: '_remittance_transaction', delay: 'untilReleased' });
    await app.press(button);
    await lookUp(app, 'CEB9');
    await app.see('Reference number not found.');
    await server.releaseRequests();
    await dismissAlert(app, `This remittance has already been ${done}.`);
    await app.seeField('Transaction Password', 'Secret#1');
    expect((await server.member()).wallets.Wallet).toBe(10000);
    await server.interceptNext({ path: '_remittance_transaction', body: { S: 1 } });
    await app.press(button);
    await app.see(`The remittance was ${done}.`);
  });

flow('registers a Cebuana sender and a beneficiary', {}, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/CebuanaClientList');
  await app.press('New Sender >');
  await app.press('Register');
  await app.seeTimes(requiredMessage, 5);
  await register(app, 'Ines');
  await app.see('Sender registration success!');
  await app.press('Close');
  expect(await server.requests('register_sender')).toMatchObject([
    { fields: { lname: 'Pena', mname: '', mobile: '9171234567', birthdate: '1990-05-17' } },
  ]);

  await toBeneficiaries(app, 'Ines', 'Pena');
  await app.see('No match found');
  await app.press('New');
  await register(app, 'Jun');
  await app.see('Beneficiary registration success!');
  await app.press('Close');
  await app.press('Search Beneficiary');
  await app.see('Jun Pena', '1990-05-17');
  await app.screenshot('beneficiaries');
});

flow('shows the fee of an amendment and the status cards', {}, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/CebuanaClientList');
  await pay(app, '100');
  await app.press('Tap here to return home');
  await app.open('SendMoneyNavigator/CebuanaAmendment');
  await lookUp(app, 'CEB000001');
  await app.press('Amend');
  await dismissAlert(app, 'No changes were made.');
  await app.press('Edit >');
  await app.press('New');
  await register(app, 'Maria Clara');
  await app.press('Close');
  await app.press('Search Beneficiary');
  await app.press(/^Maria Clara Peña/);
  await app.screenshot('editing');
  await app.press('Select');
  await server.interceptNext({ path: 'fetch_ammendment_fee', body: { S: 1 } });
  await app.press('Amend');
  await dismissAlert(app, 'We could not load the fee for this change.');
  await app.press('Amend');
  await dismissAlert(app, 'The amendment fee is PHP 15.00.');

  const order = {
    trackNo: 'CV7',
    senderDetails: { C_FN: 'Elena', C_LN: 'Torres' },
    beneficiaryDetails: { B_FN: 'Luz', B_LN: 'Abad' },
    amountParam: { newCurrency: 'Philippine Peso' },
    rateResponse: { TA: 6120 },
  };
  await app.open('SendMoneyNavigator/CebuanaCancel', order);
  await app.see('CANCELLED', 'CV7', 'PHP 6,120.00');
  await app.open('SendMoneyNavigator/CebuanaPending', order);
  await app.press('Cancel Transaction');
  await app.seeRoute('CebuanaCancellation');
});
