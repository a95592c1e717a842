import { expect, flow } from '../core/flow';
import { hear } from './steps';

flow('lists the providers of the marked service', {}, async ({ app }) => {
  await app.press('Insurance');
  await app.see('Services Offered', 'Choose Category', 'FPG', 'Malayan');
  expect(await app.isChosen('Personal Accident')).toBe(true);

  await app.press('Prepaid Health');
  await app.seeNot('FPG');
  await app.press('Maxicare');
  await app.see('Prima Gold');
  await app.press('Cancel');
  await app.seeRoute('Insurance');
  expect(await app.isChosen('Prepaid Health')).toBe(true);

  await app.press('CTPL');
  await hear(app, 'This service will be available soon.');
  await app.seeNot('Choose Category');
});

const flags = { insurance: true, prepaid_health: true };

flow('keeps to the flags of the account', { member: { flags } }, async ({ app }) => {
  await app.press('Insurance');
  await app.see('Prepaid Health');
  for (const text of ['Personal Accident', 'CTPL', 'Choose Category']) await app.seeNot(text);
  await app.press('Prepaid Health');
  await app.press('Maxicare');
  await hear(app, 'This service is not available to your account.');
  await app.seeRoute('Insurance');
});
