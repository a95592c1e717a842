import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import {
  expectAlert,
  expectErrorAlert,
  expectNoSecrets,
  fill,
  otpChannelQuestion,
  requiredMessage,
} from '../core/steps';
import { choosePlace, midJune, placeWithoutFee } from './steps';

const purchase = '/insurance/malayan/v2/proceed_transaction';

async function fillPerson(app: App) {
  await fill(app, { 'First Name': 'Ana', 'Last Name': 'Peña' });
  await app.pickDate('Date of Birth', '2008-06-15');
  await fill(app, {
    Occupation: 'Nurse',
    'Email Address': 'ana@example.com',
    'Mobile Number': '09171234567',
  });
  await choosePlace(app, placeWithoutFee);
  await fill(app, { 'Street Address': 'Unit 1204, Tower B, 12 Mabini Street', 'Zip Code': '7306' });
}

async function toSummary(app: App) {
  await app.see('Relationship');
  await fill(app, { 'First Name': 'Jose', 'Last Name': 'Reyes', Relationship: 'Father' });
  await app.press('Proceed');
}

async function verify(app: App, code = '123456') {
  for (const digit of code) await app.press(digit);
  await app.press('Verify');
}

async function pay(app: App, way: string) {
  await app.press('Review & Pay');
  await app.press(way);
  await verify(app);
}

flow('buys Malayan cover', midJune, async ({ app, server }) => {
  await app.open('InsuranceNavigator/Malayan');
  await app.see('Option 5: Plan 25K');
  await app.press('Continue');
  await expectAlert(app, 'Please select Policy number.');
  await app.press('Option 1: Plan 100K');
  await app.press('Continue');
  await app.see('Benefits & Coverage', 'Fire Cash Assistance', '100,000.00');
  await app.press('Confirm');
  await app.see('Choose Coverage');
  await app.pressTwice('Cancel');
  await app.seeRoute('MalayanBenefitsConfirm');
  await app.press('Confirm');
  await app.see('PHP 620.00 / Annual');
  await app.press('Quarterly (3 months)');
  await app.see('PHP 200.00 / Quarterly');
  await app.press('Annual (12 months)');
  await app.press('Continue');

  await app.see('Date of Birth');
  await app.press('Continue');
  await app.seeTimes(requiredMessage, 12);
  await fillPerson(app);
  await app.pickDate('Date of Birth', '2008-06-16');
  await app.type('Zip Code', '730');
  await app.press('Continue');
  await app.see('You must be at least 18 years old.', 'Invalid Zip Code.');
  await app.screenshot('person');
  await app.pickDate('Date of Birth', '2008-06-15');
  await app.type('Zip Code', '7306');
  await app.press('Continue');
  await toSummary(app);
  await app.see('Payment Confirmation', 'PHP 612.00', 'June 15, 2008');
  await app.inBrowser(() => app.see('Scroll down to see the full summary'));
  await app.pressTwice('Back to Information');
  await app.seeField('Relationship', 'Father');
  await app.screenshot('beneficiary');
  await app.press('Proceed');
  await app.press('Review & Pay');
  await app.see(requiredMessage);
  await app.type('Transaction Password', 'Secret#1');
  await app.screenshot('password');

  await app.press('Review & Pay');
  await app.see(otpChannelQuestion);
  await app.back();
  await app.seeRoute('MalayanSummary');
  await app.see('PHP 612.00');
  await app.press('Review & Pay');
  await app.press('MOBILE');
  await app.see('to the mobile number below', '+63 9');
  expect(await app.isEnabled('Verify')).toBe(false);
  await verify(app, '1234576');
  await app.see('Code does not match');
  await app.screenshot('keypad');
  await app.press('Delete');
  await app.press('6');
  await app.pressTwice('Verify');

  await app.see(
    'Transaction Completed!',
    'ECOC No.',
    'Reference No. ECOC-',
    'Ana Peña',
    'PHP 612.00',
  );
  expect((await server.requests(purchase)).map(({ fields }) => fields)).toMatchObject([
    {
      policy: 'PA-1-12',
      personal_details: { lastname: 'Peña', city: 'AKBAR', zipcode: '7306' },
      beneficiary: { firstname: 'Jose', relationship: 'Father' },
      charge: { amount: 620, charge: 12, outletNet: 8 },
    },
  ]);
  expect((await server.member()).wallets.Wallet).toBe(9388);
  expect(await app.share('Share')).toMatch(/^Malayan PA — .+\nRef ECOC-\d+\nTotal PHP 612.00$/);
  await app.press('Download');
  await expectAlert(app, 'You can now view your receipt in your gallery');
  expect(await app.downloads()).toBe(1);
  await app.press('Close');
  await app.seeRoute('Home');
  await expectNoSecrets(app);
});

flow(
  'returns to the confirmation when nothing was bought',
  { ...midJune, width: 360, member: { mobile: ' ' } },
  async ({ app, server }) => {
    await server.interceptNext({ path: 'get_options_count', status: 500 });
    await app.open('InsuranceNavigator/Malayan');
    await app.press('Option 2: Plan 60K');
    await app.press('Continue');
    await app.see('60,000.00');
    await app.press('Confirm');
    await app.press('Semi-Annual (6 months)');
    await app.press('Continue');
    await fillPerson(app);
    await app.press('Continue');
    await server.interceptNext({ path: 'v2/get_rates', body: { code: 200 } });
    await toSummary(app);
    await expectAlert(app, 'Invalid get_rates response');
    await app.see('PHP 216.00');
    await app.type('Transaction Password', 'Secret#1');

    await app.press('Review & Pay');
    await app.press('MOBILE');
    await expectAlert(app, 'Your account has no mobile number on file.');
    await server.interceptNext({ path: 'SendEmailOtpTransaction', body: { code: 200, data: {} } });
    await app.press('EMAIL');
    await verify(app);
    await expectAlert(app, 'OTP session expired.');
    await app.seeRoute('MalayanSummary');

    for (const [body, message] of [
      [{ code: 422, data: { message: 'One certificate each.' } }, /^One certificate each\.$/],
      [
        { code: 200, data: { status: 'SUCCESS', message: 'Already insured.' } },
        /^There was an issue proceeding.* may have gone through.*"Already insured\."$/,
      ],
    ] as const) {
      await server.interceptNext({ path: purchase, body });
      await pay(app, 'EMAIL');
      await expectErrorAlert(app, message);
      await app.seeRoute('MalayanSummary');
      await app.see('PHP 216.00');
    }
    // The last payment may have succeeded, so the app requires the password again.
    await app.press('Review & Pay');
    await app.see(requiredMessage);
    await app.type('Transaction Password', 'Secret#1');
    await pay(app, 'EMAIL');
    await app.see('Transaction Completed!', 'Semi-Annual');
    expect((await server.member()).wallets.Wallet).toBe(9784);
    await app.back();
    await app.seeRoute('Home');

    await app.open('InsuranceNavigator/MalayanDetails', { policynum: 4 });
    await app.see('Policy # 4', 'PHP 60.00', '6(Months)');

    const policy = { policynumber: 'PA-0-0', duration: 6 };
    await app.open('InsuranceNavigator/MalayanSummary', {
      params: { malayanSelectedPolicy: policy },
    });
    await expectAlert(app, 'Policy not found.');
    await app.type('Transaction Password', 'Secret#1');
    const withoutPrice = 'We could not load the price of this policy.';
    await server.interceptNext({ path: 'v2/get_rates', body: { code: 422 } });
    await app.press('Review & Pay');
    await expectAlert(app, withoutPrice);
    await expectAlert(app, 'Unable to load payment rates.');
    const data = { amount: 500, discount: 600 };
    await server.interceptNext({ path: 'v2/get_rates', body: { code: 200, data } });
    await app.press('Review & Pay');
    await expectAlert(app, withoutPrice);
    await app.see('PHP 0.00');
  },
);
