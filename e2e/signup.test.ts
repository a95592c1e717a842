import { randomUUID } from 'node:crypto';
import type { App } from './core/app';
import { expect, type FlowContext, flow } from './core/flow';

const loggedOut = { member: false } as const;

async function fillFirstStep(app: App) {
  await app.type('Name', 'Lita');
  await app.type('Last Name', 'Reyes');
  await app.type('Email Address', 'lita@mail.example');
  await app.type('Transaction Password', 'Secret#2');
  await app.press('Next');
}

async function fillFirstPage({ app }: FlowContext, username: string) {
  await app.press('Create an account');
  await app.press('Quick sign-up');
  await fillFirstStep(app);
  await app.type('Phone Number', '09171234567');
  await app.type('Username', username);
  // The app removes the space, because the login's password field accepts none.
  await app.type('Password', 'Corvane #2');
  await app.type('Confirm Password', 'Corvane#2');
  await app.screenshot('second step');
}

const newName = () => `lita${randomUUID().slice(0, 8)}`;

flow('opens an account and verifies its e-mail and number', loggedOut, async (window) => {
  const { app, server } = window;
  await fillFirstPage(window, newName());
  await app.seeField('Phone Number', '9171234567');
  await app.pressTwice('Register');

  await app.see('Great! Kindly verify your', 'email address.');
  await app.press('Verify Email');
  await app.seeField('Email Address', 'lita@mail.example');
  await app.press('Send OTP');
  await app.see(/Resend \(\d+\)/);
  await app.advanceTime(60);
  await app.press('Resend OTP');
  await app.see(/Resend \(\d+\)/);
  await app.type('Code', '000000');
  await app.press('Verify');
  await app.see('Code does not match.');
  await app.type('Code', '123456');
  await app.press('Verify');

  await app.see('mobile number.');
  await app.press('Verify Mobile');
  await app.press('Send OTP');
  await app.type('Code', '123456');
  await app.press('Verify');
  await app.press('Tap here to continue');
  await app.see('Available Balance');

  const [registration, ...others] = await server.requests('/user/register');
  expect(others).toEqual([]);
  expect(registration.fields).toMatchObject({
    mobileNumber: '09171234567',
    middleName: 'N/A',
    companyGroup: 'KZR',
  });
  expect(registration.fields).not.toHaveProperty('confirmPassword');
  const details = await server.requests('/user/details');
  expect(details.map(({ status }) => status)).toContain(200);
  expect(await app.savedStore()).not.toMatch(/Corvane#2|Secret#2/);
});

flow('keeps the form until the account is open', loggedOut, async (window) => {
  const { app, server, member } = window;
  await fillFirstPage(window, member.username);
  await server.interceptNext({ path: '/user/register', drop: 'reply' });
  await app.press('Register');
  await app.see('We did not get a clear response, so the account may have been created.');
  await app.press('OK');
  await app.press('Register');
  await app.see('Username already exists.');
  await app.press('OK');
  await app.seeField('Username', member.username);
  await app.press('Back');
  await app.seeField('Email Address', 'lita@mail.example');
  await app.press('Next');
  await app.type('Username', newName());
  await app.press('Register');
  await app.see('Great! Kindly verify your');
  await app.press('Back');
  await app.seeField('Transaction Password', '');
  await fillFirstStep(app);
  await app.seeField('Password', '');
  await app.press('Sign In');
  await app.see('Login to your');
});

flow('continues with a new account after the page was left', loggedOut, async (window) => {
  const { app, server } = window;
  await fillFirstPage(window, newName());
  await server.interceptNext({ path: '/user/register', delay: 'untilReleased' });
  await app.press('Register');
  await app.press('Sign In');
  await app.see('Login to your');
  await server.releaseRequests();
  await app.see('Great! Kindly verify your', 'email address.');
});

flow(
  'asks for a login before the number is verified',
  { member: { devices: [] }, saved: '' },
  async ({ app, member }) => {
    await app.type('Enter your username', member.username);
    await app.type('Enter your password', 'Corvane#1');
    await app.press('Sign In');
    await app.see('Sms Verification');
    await app.press('Dismiss');
    await app.open('LoginScreen/SuccessScreen');
    await app.press('Tap here to continue');
    await app.see('Login to your');
  },
);
