import { expect, flow } from './core/flow';

const wallets = { Wallet: 12_345_678.9, 'Load Wallet': 0, SGD: 5 };

flow('shows each wallet on a page of its own', { member: { wallets } }, async ({ app }) => {
  await app.see('12,345,678.90', 'Available Balance');
  await app.drag('12,345,678.90', { x: -300 });
  await app.see(/^0\.00$/);
  await app.press('SGD');
  await app.see(/^5\.00$/);
  await app.press('Hide balance');
  await app.see('****');
  await app.press('Load Wallet');
  await app.see(/^0\.00$/);
});

flow('loads anew when pulled, and keeps the last balances', {}, async ({ app, server }) => {
  await app.see('10,000.00');
  await server.next({ path: '/user/details', body: { wallets: [{ name: 'Wallet', balance: 7 }] } });
  await app.drag('CorvanePay', { y: 250 });
  await app.see(/^7\.00$/);

  await server.next({ path: '/user/details', status: 503 });
  await app.drag('CorvanePay', { y: 250 });
  await app.press('OK');
  await app.seeNot('Error!');
  await app.see(/^7\.00$/);
});

flow('ends an expired session with one alert', {}, async ({ app, server }) => {
  await app.see('10,000.00');
  await server.endSession();
  await app.press('Reports');
  await app.press('Okay');
  await app.see('Login');
  await app.seeNot('Invalid Session');
});

flow('leads to places and sections from the drawer', {}, async ({ app, server }) => {
  await app.press('Menu');
  const { regcode } = await server.member();
  await app.see('Ana Santos', `REGCODE: ${regcode}`, 'TYPE: FREE ACCOUNT', 'PROGRESS: 0/5');
  await app.press('Settings');
  await app.press('Back');
  await app.press('Tolvo');
  await app.drag('Courier', { y: -100 });
  await app.press('Menu');
  await app.back();
  await app.press('Menu');
  await app.press('Logout');
  await app.see('Login');
  const sent = (await server.requests()).length;
  await app.back();
  expect((await server.requests()).length).toBe(sent);
});

flow('asks before the back key signs out', {}, async ({ app }) => {
  await app.press('Reports');
  await app.back();
  await app.see('Search services');
  await app.back();
  await app.press('Cancel');
  await app.see('Search services');
  await app.back();
  await app.press('Okay');
  await app.see('Login');
});

flow('shows the announcements inside the app', {}, async ({ app }) => {
  await app.press('Announcements');
  await app.page.frameLocator('iframe').getByText('Keep your password to yourself').click();
  await app.page.frameLocator('iframe').getByText('Nobody at Corvane').waitFor();
  await app.press('Back');
  await app.see('Search services');
});

const kyc = (status: string) => ({ member: { kyc: { status, level: 'BASIC' } } });

flow('asks an unverified member to verify the account', kyc(''), async ({ app, server }) => {
  await app.press('Send Money');
  await app.see('Verify your account', 'Please verify your account first.');
  await app.press('CANCEL');
  await app.press('Network');
  await app.press('Back');

  await app.press('Send Money');
  await server.next({ path: '/users/kyc/', status: 500 });
  await app.press('VERIFY');
});
