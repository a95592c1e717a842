import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { dismissAlert, fill } from './core/steps';

async function openChange(app: App, name: string) {
  await app.press('Menu');
  await app.press('Settings');
  await app.press(name);
}

const menu = 'Configure or update your account.';

flow('changes the login password', {}, async ({ app, server, member }) => {
  const change = () => server.requests('change_login_password2');
  await openChange(app, 'Login Password');
  await app.press('Submit');
  await app.see('This field is required.');
  expect(await change()).toEqual([]);

  const next = { 'New Password': 'Next#1234', 'Confirm New Password': 'Next#1234' };
  await fill(app, { 'Current Password': 'wrong', ...next });
  await app.press('Submit');
  await dismissAlert(app, 'INVALID LOGIN PASSWORD');
  await app.seeField('New Password', 'Next#1234');

  await app.type('Current Password', 'Corvane#1');
  await server.interceptNext({ path: 'change_login_password2', delay: 'untilReleased' });
  await app.pressTwice('Submit');
  await expect.poll(change).toHaveLength(2);
  await app.press('Cancel');
  await app.see(menu);
  await server.releaseRequests();
  await dismissAlert(app, 'Login password successfully changed!');

  await app.press('Back');
  await app.press('Logout');
  await app.type('Enter your username', member.username);
  await app.type('Enter your password', 'Corvane#1');
  await app.press('Sign In');
  await dismissAlert(app, 'Invalid username or password.');
  await app.type('Enter your password', 'Next#1234');
  await app.press('Sign In');
  await app.see('CorvanePay');
});

flow('changes the transaction password', {}, async ({ app, server }) => {
  await openChange(app, 'Transaction Password');
  await fill(app, {
    'Current Transaction Password': 'wrong',
    'New Transaction Password': 'Next#1234',
    'Confirm Transaction Password': 'Next#1234',
  });
  await app.press('Next');
  await dismissAlert(app, 'Invalid Current Transaction Password');
  await app.press('Forgot Password');
  await app.press('Change Password');
  await app.type('Current Transaction Password', 'Secret#1');
  await server.interceptNext({ path: 'change_transaction_password2', drop: 'request' });
  await app.press('Next');
  await dismissAlert(
    app,
    'We did not get a clear response, so the change may already be in effect.',
  );
  await app.press('Next');
  await app.see('Transaction password successfully changed!');
  await app.press('Close');
  await app.see(menu);

  await app.open('BuyloadNavigator/Regular');
  await app.press(/SMART 10$/);
  await app.press('Next');
  await app.type('Mobile Number', '639171234567');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Confirm');
  await dismissAlert(app, 'Invalid transaction password.');
  await app.type('Transaction Password', 'Next#1234');
  await app.press('Confirm');
  await app.see('Buy load completed!');
});

flow('resets a forgotten transaction password', {}, async ({ app, server, member }) => {
  await openChange(app, 'Transaction Password');
  await app.inBrowser(async () => {
    await app.drag('Change Transaction Password', { x: -300 });
    await expect.poll(() => app.isSelected('Forgot Password')).toBe(true);
  });
  await app.press('Forgot Password');
  await server.interceptNext({ path: 'forgot_transaction_password', drop: 'request' });
  await app.press('Continue');
  await dismissAlert(app, 'We could not connect to the server.');
  await app.press('Continue');
  await app.see(`We have sent a link to ${member.email}.`);
  await app.press('Close');
  await app.see(menu);
});

flow('changes the mobile number', {}, async ({ app, server, member }) => {
  await openChange(app, 'Mobile Number');
  await app.press('Continue');
  await app.see('This field is required.');
  await app.press('Country code', 2);
  await app.type('Search Country', 'Singapore');
  await app.press(/Singapore/);
  await app.see('This field is required.');
  await app.type('Current Mobile Number', '9990000000');
  await app.seeNot('This field is required.');
  await fill(app, {
    'New Mobile Number': '8123 4567',
    'Confirm Mobile Number': '8123-4567',
    'Transaction Password': 'Secret#1',
  });
  await app.press('Continue');
  await dismissAlert(app, 'Current mobile number is incorrect.');
  await app.type('Current Mobile Number', member.mobile);
  await app.press('Continue');

  await app.see("We'll send a verification code to your email address to confirm changes.");
  await app.press('Submit');
  await dismissAlert(app, 'Code does not match.');
  await app.press('Resend OTP');
  await app.see('Code sent!', 'Resend OTP (60s)');
  await app.advanceTime(60);
  await app.seeNot('Code sent!');
  const full = { code: 400, message: 'Your mailbox is full.' };
  await server.interceptNext({ path: '/resendotp', body: full, delay: 'untilReleased' });
  await app.press('Resend OTP');
  await app.press('Cancel');
  await server.releaseRequests();

  await app.press('Continue');
  await server.interceptNext({
    path: '/resendotp',
    body: { code: 200, data: { id: 'of the mail' } },
  });
  await app.press('Resend OTP');
  await app.see('Code sent!');
  await app.type('Code', '123456');
  await server.interceptNext({ path: '/validateotp', status: 200, body: '' });
  await app.press('Submit');
  await dismissAlert(
    app,
    'We did not get a clear response, so the change may already be in effect.',
  );
  await app.press('Submit');
  await app.see('Mobile number successfully changed!');
  await app.press('Close');
  await app.see(menu);
  expect(await server.member()).toMatchObject({ mobile: '+6581234567' });
  await app.press('Back');
  await expect.poll(() => app.savedStore()).toContain('"MOBILE":"+6581234567"');
});

flow('changes the e-mail address', {}, async ({ app, server, member }) => {
  const changes = () => server.requests('kzr_login/change_email');
  const fields = {
    'Current Email Address': member.email,
    'New Email Address': 'ana.reyes@example.com',
    'Confirm Email Address': 'ana.reyes@example.com',
    'Transaction Password': 'Secret#1',
  };
  await openChange(app, 'Email Address');
  await fill(app, { ...fields, 'Current Email Address': 'else@example.com' });
  await app.press('Continue');
  await dismissAlert(app, 'Current email address is incorrect.');
  await app.type('Current Email Address', member.email);
  await server.interceptNext({ path: 'kzr_login/change_email', body: { S: 1 } });
  await app.press('Continue');
  await dismissAlert(app, 'No ID in response');
  await app.press('Continue');

  await app.press('Submit');
  await app.see('This field is required!');
  await app.type('Code', '654321');
  await app.press('Submit');
  await app.see('Incorrect code, please try again.');
  await server.interceptNext({ path: 'kzr_login/change_email_verify', status: 503 });
  await app.press('Submit');
  await dismissAlert(
    app,
    'We did not get a clear response, so the change may already be in effect.',
  );

  await server.interceptNext({ path: 'kzr_login/change_email', status: 503 });
  await app.press('Resend OTP');
  await dismissAlert(app, 'SERVER ERROR! PLEASE TRY AGAIN LATER');
  const body = { ID: '77', M: 'Please check your mail.' };
  await server.interceptNext({ path: 'kzr_login/change_email', body });
  await app.press('Resend OTP');
  await app.see('Code sent!', 'Resend OTP (60s)');
  expect(await changes()).toHaveLength(5);
  await app.press('Cancel');
  await app.see(menu);

  await app.press('Email Address');
  await fill(app, fields);
  await server.interceptNext({
    path: 'kzr_login/change_email',
    status: 503,
    delay: 'untilReleased',
  });
  await app.press('Continue');
  await app.press('Cancel');
  await server.releaseRequests();
  await app.press('Email Address');
  await fill(app, fields);
  await app.press('Continue');
  await app.press('Resend OTP');
  await app.see('Code sent!');
  await app.type('Code', '123456');
  await app.press('Submit');
  await app.see('Email address successfully changed!');
  await app.press('Close');
  await app.see(menu);
  await app.press('Back');
  await expect.poll(() => app.savedStore()).toContain('"EMAIL":"ana.reyes@example.com"');
});
