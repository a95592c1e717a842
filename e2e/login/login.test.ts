import { expect, type FlowContext, flow } from '../core/flow';
import { expectAlert } from '../core/steps';

const password = 'Corvane#1';

async function signIn({ app, member }: FlowContext, typed = password) {
  await app.type('Enter your username', member.username);
  await app.type('Enter your password', typed);
  await app.press('Sign In');
}

const paths = async ({ server }: FlowContext) =>
  (await server.requests()).map(({ path }) => path).filter((path) => path.startsWith('/user'));

const loggedOut = { member: false } as const;
/** Nothing saved: the app starts logged out. */
const saved = '';

flow('logs in and stays logged in after a reload', loggedOut, async (window) => {
  const { app, server } = window;
  await app.press('Sign In');
  await app.type('Enter your password', 'wrong');
  await app.seeTimes('This field is required', 2);
  expect(await paths(window)).toEqual([]);

  await signIn(window, 'wrong');
  await app.see('Invalid username or password.');
  await app.press('OK');
  await app.seeNot('Invalid username or password.');
  await app.seeField('Enter your username', window.member.username);
  await app.seeField('Enter your password', 'wrong');

  await app.type('Enter your password', 'Corvane #1');
  await app.pressTwice('Sign In');
  await app.see('Home');
  expect((await paths(window)).slice(0, 3)).toEqual([
    '/user/login',
    '/user/login',
    '/user-2fa/validate_login_otp',
  ]);
  expect(await app.savedStore()).not.toContain(password);
  await app.reload();
  await app.see('Home');
  expect(await server.requests('/user/login')).toHaveLength(2);
});

flow('verifies a new phone once by SMS', { member: { devices: [] }, saved }, async (window) => {
  const { app, server, member } = window;
  const { username, regcode, mobile } = member;
  await signIn(window);
  await app.see('Sms Verification', /Resend \(\d+\)/);
  const otpRequests = () => server.requests('/v2-otp/sendOTP');
  expect((await otpRequests()).map(({ fields }) => fields)).toEqual([
    { mobileNumber: mobile, regcode },
  ]);

  await app.press('Verify');
  await app.see('Please enter OTP code.');
  await app.press('OK');
  await app.type('Enter authentication code', '654321');
  await app.press('Verify');
  await app.see('Code does not match.');
  await app.press('OK');
  await app.see('Sms Verification');

  await app.advanceTime(61);
  await app.press('Resend');
  await expect.poll(otpRequests).toHaveLength(2);
  expect((await otpRequests())[1].fields).toEqual({ username });

  await app.type('Enter authentication code', '123456');
  await app.press('Verify');
  await app.see('Successfully activated!', 'Please login again.');
  await app.press('OK');
  await app.press('Sign In');
  await app.see('Home');
  expect(await otpRequests()).toHaveLength(2);
});

flow(
  'activates a phone that the login refuses',
  { member: { devices: [], activationNote: 'This device is not yet activated.' }, saved },
  async (window) => {
    const { app, server, member } = window;
    await signIn(window);
    await app.see('*NOTE: This device is not yet activated.');
    await server.interceptNext({ path: 'deviceActivation', body: { code: 200 } });
    await app.press('RESEND EMAIL ACTIVATION CODE');
    await expectAlert(app, 'We have sent you a new activation email.');
    await app.press('RESEND EMAIL ACTIVATION CODE');
    await app.see(`Activation code has been sent to ${member.email}.`);
    await app.press('OK');
    await app.press('DISMISS');
    await app.seeNot('*NOTE: ');

    await app.press('Sign In');
    await app.press('SEND VIA SMS');
    await app.type('Enter authentication code', '123456');
    await app.press('Verify');
    await app.press('OK');
    await app.press('Sign In');
    await app.see('Home');
  },
);

const dormant = 'DORMANT ACCOUNT. PLEASE CONTACT CUSTOMER SUPPORT REPRESENTATIVE';

flow('shows why a login failed', loggedOut, async (window) => {
  const { app, server } = window;
  const faults = [
    [{ path: '/user/login', status: 400, body: { code: 410, message: 'Blocked.' } }, 'Blocked.'],
    [{ path: '/user/login', status: 400, body: { code: 410 } }, 'Error!'],
    [{ path: '/user/login', status: 400, body: { code: 411 } }, 'Error!'],
    [{ path: '/user/login', body: { code: 200 } }, 'SERVER ERROR! PLEASE TRY AGAIN LATER'],
    [{ path: '/user/login', drop: 'reply' }, 'We could not connect to the server.'],
    [{ path: 'validate_login_otp', status: 503 }, 'SERVER ERROR! PLEASE TRY AGAIN LATER'],
    [{ path: 'validate_login_otp', body: 'OK' }, 'SERVER ERROR! PLEASE TRY AGAIN LATER'],
    [{ path: 'validate_login_otp', status: 500, body: { code: 401 } }, 'Sms Verification'],
  ] as const;
  for (const [fault, message] of faults) {
    await server.interceptNext(fault);
    await signIn(window);
    await app.see(message);
    await app.press(message === 'Sms Verification' ? 'Dismiss' : 'OK');
  }
  await server.interceptNext({
    path: '/user/login',
    status: 400,
    body: { code: 400, message: dormant },
  });
  await signIn(window);
  await app.see(dormant, 'Send ticket');
  await app.press('Okay');
  expect(await app.route()).toBe('Login');
});

flow('sends a new password by e-mail', loggedOut, async ({ app, server, member }) => {
  await app.press('Forgot password');
  await app.press('Submit');
  await app.see('This field is required.');
  await app.type('Username', member.username);
  await app.type('Regcode', member.regcode);
  await app.type('Email Address', 'someone@mail.example');
  await app.press('Submit');
  await app.see('We could not find an account with these details.');
  await app.press('OK');
  await app.seeField('Username', member.username);

  await app.type('Email Address', member.email);
  await app.press('Submit');
  await app.see('We have sent you an email regarding your password reset.');
  const [, { fields }] = await server.requests('forgot_login_password');
  expect(fields).toMatchObject({ ip: '1.1.1.1', email_address: member.email });
  await app.press('Close');
  await app.see('Login to your');
});

const recentgcash = [{ first_field: '09170000007' }];
const usedPhone = { member: false, saved: JSON.stringify({ sendmoney: { recentgcash } }) } as const;

flow('shows nothing of the previous member after a logout', usedPhone, async (window) => {
  const { app, server, member } = window;
  await signIn(window);
  await app.press('Menu');
  await app.press('Logout');
  await app.see('Login to your');
  await app.seeField('Enter your username', '');
  const before = (await server.requests()).length;

  await signIn({ ...window, member: { ...member, username: 'juan' } });
  await app.see('Available Balance');
  const later = (await server.requests()).slice(before);
  expect(later.filter(({ status }) => status !== 200)).toEqual([]);
  expect(JSON.stringify(later)).not.toContain(member.regcode);
  await expect.poll(() => app.savedStore()).not.toContain(member.regcode);
  expect(await app.savedStore()).not.toContain('09170000007');
});
