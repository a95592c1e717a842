import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { fill, requiredMessage } from './core/steps';
import { logInAs, passwords, registrationCodeFields, uniqueDigits } from './network/newAccount';

const registration = 'dealer_register_v2';
const referral = 'get_referral_code';
const linkButtons = ['Copy Link', 'Share External', 'Show my QR'];

async function fromDrawer(app: App, page: string) {
  await app.press('Menu');
  await app.press(page);
}

async function expectOneAlert(app: App, message: string) {
  await app.seeTimes(message, 1);
  await app.press('OK');
  await app.seeNot(message);
}

async function fillAndContinue(app: App, values: Record<string, string>) {
  await fill(app, values);
  await app.press('Continue');
}

async function toPlacement(app: App, digits: string) {
  await fillAndContinue(app, { Username: `new${digits}` });
  await fillAndContinue(app, registrationCodeFields(digits, 'Pin'));
  await fillAndContinue(app, passwords);
}

async function toReview(app: App, regcode: string, side: string) {
  await app.press(side);
  await fillAndContinue(app, { 'Direct Referral': regcode, Placement: regcode });
  await app.choose('Security Question', 'Who was your first teacher?');
  await fillAndContinue(app, { Answer: 'Mrs. Cruz' });
  await app.see('Review details');
}

flow('adds an account', {}, async ({ app, server, member, openAnotherApp }) => {
  const digits = uniqueDigits();
  const username = `new${digits}`;
  const { regcode } = member;
  await fromDrawer(app, 'Add Account');
  await app.seeField('Email', member.email);
  await fillAndContinue(app, { Username: 'maria' });
  await expectOneAlert(app, 'Username has already taken. Please try different username!');
  await app.seeField('Username', 'maria');
  await app.screenshot('user');
  await server.interceptNext({ path: 'verify_usernamev2', drop: 'request' });
  await fillAndContinue(app, { Username: username });
  await expectOneAlert(app, 'We could not connect to the server.');
  await app.press('Continue');
  await app.see('Registration Code');
  await app.screenshot('code');
  await server.interceptNext({ path: 'verify_reg_code', status: 200, body: 'unreadable' });
  await fillAndContinue(app, registrationCodeFields(digits, 'Pin'));
  await expectOneAlert(app, 'SERVER ERROR');
  await app.press('Continue');

  await app.see('Confirm Login Password');
  await app.press('Continue');
  await app.seeTimes(requiredMessage, 4);
  await fillAndContinue(app, {
    ...passwords,
    'Login Password': 'Short#1',
    'Confirm Login Password': 'Short#1',
  });
  await app.seeTimes(/^must be a minimum of 8 characters .* special character\.$/, 1);
  await app.screenshot('passwords');
  await fillAndContinue(app, passwords);

  await fillAndContinue(app, { 'Direct Referral': regcode, Placement: regcode });
  await app.screenshot('no position');
  await app.seeNot(requiredMessage);
  expect(await server.requests('verify_networkv2')).toEqual([]);
  await app.press('Right');
  await app.press('Continue');
  await app.choose('Security Question', 'Who was your first teacher?');
  await app.screenshot('question');
  await fillAndContinue(app, { Answer: 'Mrs. Cruz' });
  await app.see('Dealer', username, 'Ana Reyes Santos', 'Right', 'Mrs. Cruz');
  await app.screenshot('review');

  await server.interceptNext({ path: registration, status: 200, body: 'unreadable' });
  await app.press('Continue');
  await expectOneAlert(app, 'the account may have been created');
  await app.pressTwice('Continue');
  await app.see('Wow! Your account', 'has been created.');
  await app.screenshot('created');
  const [check] = await server.requests('verify_networkv2');
  expect(check.fields).toMatchObject({ regcode: `CV${digits}`, directReferral: '' });
  const [, sent, ...more] = await server.requests(registration);
  expect(more).toEqual([]);
  expect(sent.fields).toMatchObject({
    regcode: `CV${digits}`,
    email: member.email,
    directReferral: regcode,
    sponsor: '',
    position: 'R',
    scode: '3',
    m_code: '',
    c_code: 'PH',
  });
  expect(await app.savedStore()).not.toMatch(/Newlogin|Newtrans|Mrs\. Cruz/);
  await app.press('Click here to continue');
  await app.seeRoute('Home');

  await app.open('NetworkNavigator/Genealogy');
  await app.seeTimes('Ana Reyes Santos', 2);
  await app.press(`Vacant, Left of ${regcode}`);

  const other = await openAnotherApp({ member: false });
  await logInAs(other.app, username);
});

flow('refuses a used code and a taken place', { width: 360 }, async ({ app, member }) => {
  const [used, digits] = [uniqueDigits(), uniqueDigits()];
  await app.open('HomeRegistrationNavigator');
  await toPlacement(app, used);
  await toReview(app, member.regcode, 'Left');
  await app.press('Continue');
  await app.see('has been created.');
  await app.back();
  await app.seeRoute('Home');

  await app.open('HomeRegistrationNavigator');
  await app.seeField('Username', '');
  await fillAndContinue(app, { Username: `new${digits}` });
  await fillAndContinue(app, registrationCodeFields(used, 'Pin'));
  await expectOneAlert(app, 'Registration code has already been used.');
  await app.seeField('Registration Code', `CV${used}`);
  await fillAndContinue(app, registrationCodeFields(digits, 'Pin'));
  await fillAndContinue(app, passwords);
  await app.press('Left');
  await fillAndContinue(app, { 'Direct Referral': member.regcode, Placement: member.regcode });
  await expectOneAlert(app, 'Placement is already taken.');
  await app.seeField('Placement', member.regcode);
  expect(await app.isSelected('Left')).toBe(true);
});

flow('keeps the form until the member leaves the wizard', {}, async ({ app, server, member }) => {
  const digits = uniqueDigits();
  await app.open('HomeRegistrationNavigator');
  await toPlacement(app, digits);
  await toReview(app, member.regcode, 'Left');
  await app.back();
  await app.seeField('Answer', 'Mrs. Cruz');
  await app.press('Back');
  await app.seeField('Direct Referral', member.regcode);
  await app.back();
  await app.seeField('Confirm Transaction Password', 'Newtrans#1');
  await app.back();
  await app.seeField('Pin', '123456');
  await app.back();
  await app.seeRoute('Home');

  // A late reply for a closed form must not take the newly opened one to its next step.
  await app.open('HomeRegistrationNavigator');
  await app.seeField('Username', '');
  await server.interceptNext({ path: 'verify_usernamev2', delay: 'untilReleased' });
  await fillAndContinue(app, { Username: `new${digits}` });
  await app.back();
  await app.seeRoute('Home');
  await app.open('HomeRegistrationNavigator');
  await server.releaseRequests();
  await app.seeField('Username', '');
  await fillAndContinue(app, { Username: `new${digits}` });
  await app.seeField('Registration Code', '');
  await app.reload();
  await fromDrawer(app, 'Add Account');
  await app.seeField('Username', '');
});

flow('shows the new account after the member has left', {}, async ({ app, server, member }) => {
  await app.open('HomeRegistrationNavigator');
  await toPlacement(app, uniqueDigits());
  await toReview(app, member.regcode, 'Left');
  await server.interceptNext({ path: registration, delay: 'untilReleased' });
  await app.press('Continue');
  for (const step of ['Answer', 'Placement', 'Login Password', 'Registration Code']) {
    await app.back();
    await app.see(step);
  }
  await app.back();
  await app.seeRoute('Home');
  await server.releaseRequests();
  await app.see('Wow! Your account has been created.');
});

const shownLink = async (app: App, end: string) => {
  const link = new RegExp(`/index\\.php/Ref/\\w+/${end}$`);
  await app.see(link);
  return (await app.texts(link))[0];
};

flow('shows and shares the referral link', {}, async ({ app, server, member }) => {
  await fromDrawer(app, 'Refer Friends');
  const left = await shownLink(app, '684d3');
  await app.see('Ana Reyes Santos');
  expect((await server.requests(referral)).map(({ fields }) => fields)).toEqual([
    { regcode: member.regcode },
  ]);
  await app.press('Copy code');
  await expect.poll(() => app.clipboard()).toBe(left.split('/').at(-2));
  await app.screenshot('code copied');

  await app.press('Right');
  const right = await shownLink(app, '21507');
  await app.press('Copy Link');
  await expectOneAlert(app, 'Text copied to clipboard!');
  expect(await app.clipboard()).toBe(right);
  expect(await app.share('Share External')).toContain(`sign up using this link: ${right}`);
  expect(await (await fetch(right)).text()).toMatch(/Ana Reyes Santos.*Right/);

  await app.press('Show my QR');
  await app.see('Link Sharing', 'ANA', right);
  await app.press('Save Image');
  await expectOneAlert(app, 'You can now view your QR in your gallery.');
  await expect.poll(() => app.downloads()).toBe(1);
});

flow('shows the saved link until the new one arrives', { width: 360 }, async ({ app, server }) => {
  const failures = [
    [
      { status: 400, body: { code: 400, message: 'No referral code yet.' } },
      'No referral code yet.',
    ],
    [{ body: { code: 204, message: 'Nothing found.' } }, 'Nothing found.'],
    [{ body: { code: 200, data: {} } }, 'SERVER ERROR'],
  ] as const;
  for (const [reply, message] of failures) {
    await server.interceptNext({ path: referral, ...reply });
    await app.open('ReferralNavigator');
    await expectOneAlert(app, message);
    await app.press('Right');
    for (const button of linkButtons) expect(await app.isEnabled(button)).toBe(false);
    await app.screenshot('no link');
    await app.press('Back');
    await app.seeRoute('Home');
  }

  const long = 'Long0'.repeat(16);
  const data = { referral_code: long, registered_user: 'Ana' };
  await server.interceptNext({ path: referral, body: { code: 200, data } });
  await app.open('ReferralNavigator');
  await app.see(`/${long}/684d3`);
  await app.screenshot('long link');
  await app.press('Show my QR');
  await app.see('Link Sharing');
  await app.screenshot('long link');

  await expect.poll(() => app.savedStore()).toContain(long);
  await app.reload();
  await server.interceptNext({ path: referral, delay: 'untilReleased' });
  await app.open('ReferralNavigator');
  await app.see(`/${long}/684d3`);
  await server.releaseRequests();
  await app.see('Ana Reyes Santos');
  await app.seeNot(long);
});
