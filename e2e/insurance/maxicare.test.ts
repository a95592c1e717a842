import { expect, flow } from '../core/flow';
import { confirmWithOtp, expectAlert, expectNoSecrets } from '../core/steps';
import { fillAssured } from './steps';

const purchase = 'kzr_maxicare_api/transac';
const details = 'kzr_maxicare_api/product_details';

flow('buys a health card', {}, async ({ app, server }) => {
  await app.open('InsuranceNavigator/Maxicare');
  await app.see('Prima Gold');
  await app.press('Next');
  await expectAlert(app, 'Please select Maxicare Insurance Product.');
  await app.press('Maxi Platinum');
  await app.screenshot('two columns');
  await app.press('One column');
  await app.press('View details', 2);
  await app.see('Inpatient Coverage', 'Up to PHP 100,000', 'Exclusions and Limitations');
  await app.seeNot('\\n');
  await app.back();
  await app.seeRoute('Maxicare');
  await app.screenshot('one column');

  await app.press('Next');
  await app.see('Php 3999.50');
  await app.press('Proceed');
  await app.seeTimes('This field is required.', 7);
  await fillAssured(app);
  await app.seeNot('This field is required.');
  await app.screenshot('assured');
  await app.press('Proceed');
  await app.see('Details Summary', 'Ana Pena');
  await app.seeTimes('PHP 3999.50', 2);
  await app.press('Cancel');
  await app.seeField('Last Name', 'Pena');
  await app.press('Proceed');
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm Payment');
  await app.see('PENDING', 'Prepaid Health - MaxiCare', 'PHP 3,999.50');

  const { wallets, report } = await server.member();
  await app.see(report[0].trackingNumber);
  expect(wallets.Wallet).toBe(6000.5);
  expect((await server.requests(purchase)).map(({ fields }) => fields)).toMatchObject([
    { product_code: 'MX004', plan_code: 'PLAN100K', amount: '3999.50', first_name: 'Ana' },
  ]);
  await app.press('Back');
  await app.seeRoute('Home');
  await expectNoSecrets(app);
});

flow('orders no card before its price is known', { width: 360 }, async ({ app, server }) => {
  await app.open('InsuranceNavigator/Maxicare');
  await app.press('Prima Silver');
  await server.interceptNext({ path: details, delay: 'untilReleased' });
  await app.press('Next');
  await app.type('First Name', 'Lito');
  expect(await app.isEnabled('Proceed')).toBe(false);
  await app.press('Cancel');
  await app.press('Prima Gold');
  await app.screenshot('narrow');
  await server.interceptNext({ path: details, body: { S: 0, M: 'Maxicare is offline.' } });
  await app.press('Next');
  await expectAlert(app, 'Maxicare is offline.');
  await server.releaseRequests();
  await app.seeField('First Name', '');
  await fillAssured(app);
  await app.see('Php –');
  await app.press('Proceed');
  await app.see('Php 12999');
  await app.seeRoute('Maxicare');

  await app.press('Proceed');
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm Payment');
  await expectAlert(app, 'Insufficient balance.');
  await app.seeRoute('MaxiCareSummary');
  await app.seeField('Transaction Password', 'Secret#1');
  await app.press('Confirm Payment');
  await app.see('MOBILE');
  expect(await server.requests(purchase)).toHaveLength(1);
});
