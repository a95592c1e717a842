import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { confirmWithOtp, expectAlert, expectNoSecrets, fill, requiredMessage } from '../core/steps';
import { fillAssured } from './steps';

const purchase = 'coc_mobile/createCOC';

async function choose(app: App, policy: string, coverage: string) {
  await app.press(`Policy # ${policy}`);
  await app.press('Next');
  await app.press(coverage);
  await app.press('Next');
}

async function toSummary(app: App) {
  await fill(app, { 'First Name': 'Jose', 'Last Name': 'Reyes' });
  await app.press('Proceed');
  await app.type('Transaction Password', 'Secret#1');
}

flow('buys FPG cover', {}, async ({ app, server }) => {
  await app.press('Insurance');
  await app.press('FPG');
  await app.see('Policy # 205');
  await app.press('Next');
  await expectAlert(app, 'Please select Policy number.');

  await app.press('Details', 2);
  await app.see('Selected');
  await app.seeRoute('FPGPAI');
  await app.screenshot('two columns');
  await app.press('Details', 2);
  await app.see('Product Details', 'Semi Annual', 'Burial Benefit', 'PHP 12,500.00', 'PHP 680.00');
  await app.back();
  await app.seeRoute('FPGPAI');
  await app.press('One column');
  await app.see('View more details');
  await app.screenshot('one column');
  expect(await app.isSelected('Policy # 12')).toBe(true);

  await app.press('Next');
  await app.press('Annual (250K cover)');
  await app.seeNot('500K');
  await app.screenshot('coverage');
  await app.press('Next');
  await app.see('Birth Date');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 7);
  await fillAssured(app);
  await app.seeTimes(requiredMessage, 7);
  await fill(app, {
    'First Name': 'Ana',
    'Middle Name': 'Luz',
    'Mobile Number': '0917123456',
    'Email Address': 'ana@example.c',
  });
  await app.press('Next');
  await app.see('Invalid mobile number.', 'Invalid Email');
  await app.screenshot('assured');
  await fill(app, { 'Mobile Number': '09171234567', 'Email Address': 'ana@example.com' });
  await app.press('Next');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 2);
  expect(await app.isSelected('Beneficiary Details')).toBe(true);
  await app.screenshot('beneficiary');

  await toSummary(app);
  await app.see('Ana Luz Peña', '1990-05-17', 'Jose Reyes');
  await app.seeTimes('PHP 1250', 2);
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('PENDING', 'Personal Accident Insurance - FPG', 'Ana Luz Peña', 'PHP 1,250.00');
  expect((await server.requests(purchase)).map(({ fields }) => fields)).toMatchObject([
    { optionId: '12', coverage: '1', customerMI: 'Luz', Beneficiary: 'Reyes, Jose ' },
  ]);
  expect((await server.member()).wallets.Wallet).toBe(8750);
  await app.back();
  await app.seeRoute('Home');
  await expectNoSecrets(app);
});

flow(
  'resets the coverage with the policy, and shows a pending order',
  {},
  async ({ app, server }) => {
    await server.interceptNext({
      path: 'get_federal_options',
      body: { S: 0, M: 'FPG is offline.' },
    });
    await app.open('InsuranceNavigator/CoveragePage');
    await expectAlert(app, 'FPG is offline.');
    await app.screenshot('failed list');
    // If the server doesn't send a list, no policies are shown, and the member can refresh again.
    await server.interceptNext({
      path: 'get_federal_options',
      body: { S: 1, T_DATA: { option_id: '12' } },
    });
    await app.press('Refresh');
    await expect.poll(() => server.requests('get_federal_options')).toHaveLength(2);
    const withoutPrice = { coverage: '1', coverage_name: 'Annual', amount: '' };
    const T_DATA = [{ option_id: '12', coverage_details: [withoutPrice] }];
    await server.interceptNext({ path: 'get_federal_options', body: { S: 1, T_DATA } });
    await app.press('Refresh');
    await choose(app, '12', 'Annual');
    await expectAlert(app, 'We could not load the price of this coverage.');
    await app.press('Cancel');
    await choose(app, '123', 'Annual (500K cover)');
    await fillAssured(app);
    await app.press('Cancel');
    expect(await app.isSelected('Policy # 123')).toBe(true);
    await app.press('Next');
    expect(await app.isSelected('Annual (500K cover)')).toBe(true);
    await app.press('Next');
    await app.seeField('Last Name', 'Peña');
    await app.press('Cancel');

    await app.press('Policy # 205');
    await app.press('Next');
    await app.see('Choose Coverage');
    await app.press('Next');
    await expectAlert(app, 'Please choose preferred Coverage.');
    await app.press('Cancel');
    await app.see('Policy # 31');
    await app.seeNot('Selected');
    await choose(app, '205', 'Annual (50K cover)');
    await app.see('Birth Date');
    await app.press('Next');
    await app.seeNot('Birth Date');
    await toSummary(app);

    const otherSpelling = 'Transaction Pending, please call Technical Support.';
    await server.interceptNext({ path: purchase, body: { S: 0, M: otherSpelling } });
    await confirmWithOtp(app, 'Confirm Payment');
    await expectAlert(app, otherSpelling);
    await app.seeRoute('FPGSummary');
    await app.seeField('Transaction Password', 'Secret#1');
    await confirmWithOtp(app, 'Confirm Payment');
    await app.see('PENDING', 'PHP 275.00');
    expect((await server.requests(purchase))[1].reply).toMatchObject({ S: 0 });
    await app.seeNot('Technical Support');
    await app.press('Go to Home');
    await app.seeRoute('Home');
  },
);
