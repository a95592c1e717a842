import { expect, flow } from '../core/flow';
import { expectAlert } from '../core/steps';

flow('lists the providers of the selected service', {}, async ({ app }) => {
  await app.press('Insurance');
  await app.see('Services Offered', 'Choose Category', 'FPG', 'Malayan');
  expect(await app.isSelected('Personal Accident')).toBe(true);
  await app.seeNot('Malayan V2');
  await app.press('Malayan');
  await app.seeRoute('Malayanv2');
  await app.back();

  await app.press('Prepaid Health');
  await app.seeNot('FPG');
  await app.press('Maxicare');
  await app.see('Prima Gold');
  await app.press('Cancel');
  await app.seeRoute('Insurance');
  expect(await app.isSelected('Prepaid Health')).toBe(true);

  await app.press('CTPL');
  await app.see('Upload OR/CR');
  await app.back();
  await app.seeRoute('Insurance');
  await app.seeNot('Choose Category');
});

flow('offers maria both Malayan flows', { member: false }, async ({ app }) => {
  await app.type('Enter your username', 'maria');
  await app.type('Enter your password', 'Corvane#1');
  await app.press('Sign In');
  await app.press('Insurance');
  await app.press('Malayan V2');
  await app.seeRoute('Malayanv2');
  await app.press('Cancel');
  await app.press('Malayan');
  await app.seeRoute('Malayan');
});

const flags = { insurance: true, prepaid_health: true };

flow('offers only the services that the account has', { member: { flags } }, async ({ app }) => {
  await app.press('Insurance');
  await app.see('Prepaid Health');
  for (const text of ['Personal Accident', 'CTPL', 'Choose Category']) await app.seeNot(text);
  await app.press('Prepaid Health');
  await app.press('Maxicare');
  await expectAlert(app, 'This service is not available to your account.');
  await app.seeRoute('Insurance');
});
