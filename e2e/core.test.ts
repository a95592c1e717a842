import { expect, flow } from './core/flow';

flow('starts logged out', { member: false }, async ({ app }) => {
  await app.see('Login');
  expect(JSON.parse((await app.savedStore()) || '{}').login?.isLoggedIn).toBeFalsy();
});

flow('opens the home screen at once for a saved session', {}, async ({ app }) => {
  await app.see('Home');
  await app.reload();
  await app.see('Home');
});

flow('starts logged out with a damaged saved store', { saved: '{"login":{' }, async ({ app }) => {
  await app.see('Login');
});

flow('opens any screen by its name', {}, async ({ app }) => {
  await app.open('BuyloadNavigator', { title: 'Buy Load' });
  await app.see('Regular Load');
  await app.press('Back');
  await app.see('Home');
});

flow('shows an error screen when a screen crashes', {}, async ({ app, member }) => {
  await app.see('Home');
  await app.open('BuyloadNavigator/BuyLoad', { title: { no: 'text' } });
  await app.see('Something went wrong');
  await app.screenshot('error page');
  expect(app.errors.splice(0).join()).toContain('React');
  await app.press('Try Again');
  await app.see('Home');
  expect(await app.savedStore()).toContain(member.regcode);
});

const desktop = { member: false, width: 1200, needsBrowser: 'layout' } as const;

flow('is as wide as a phone on a desktop', desktop, async ({ app }) => {
  await app.see('Login');
  const button = await app.page.getByRole('button', { name: 'Sign In' }).boundingBox();
  expect(button?.x).toBeGreaterThan(385);
  expect(button?.width).toBeLessThan(430);
});
