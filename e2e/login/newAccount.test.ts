/*
 * Drives the sign-up pages from a logged-out app: a free account, a dealer account, an account
 * with Facebook details, and a dealer's activation step opened by route. Two more flows check
 * going back and what the next member on the same phone can see. Steps depend on their order,
 * because a press or an entry acts on the page that the previous step left open. Intercepts are
 * set before the press whose request they change, and the recorded server requests are read
 * afterwards to compare what was sent with what was typed.
 */
import { expect, type FlowContext, flow } from '../core/flow';

/**
 * The birthdates in the free account flow are chosen around this day, so changing one means
 * changing the other.
 */
const loggedOut = { member: false, now: '2026-03-10T09:00:00+08:00' } as const;
const password = 'Corvane#2';

/**
 * Returns right after the press, because the outcome differs: some accounts reach Home at once and
 * others are first asked for a code. The caller waits for the result.
 */
async function signIn({ app }: FlowContext, username: string, typed = password) {
  await app.type('Enter your username', username);
  await app.type('Enter your password', typed);
  await app.press('Sign In');
}

/**
 * Relies on the second field having the first one's label with "Confirm " in front, as in "Login
 * Password" and "Confirm Login Password".
 */
async function typeTwice({ app }: FlowContext, field: string, text: string) {
  await app.type(field, text);
  await app.type(`Confirm ${field}`, text);
}

flow('goes back one page at a time', loggedOut, async ({ app }) => {
  await app.type('Enter your username', 'ana');
  // The element must have the link role and react to the Enter key. After the callback, the same
  // page is opened again with an ordinary press.
  await app.inBrowser(async (page) => {
    await page.getByRole('link', { name: 'Forgot password' }).press('Enter');
    await app.see('Regcode');
    await app.back();
  });
  await app.press('Forgot password');
  await app.see('Regcode');
  await app.back();
  // The username typed before both visits to the other page must still be there.
  await app.seeField('Enter your username', 'ana');
  await app.press('Create an account');
  await app.press('Quick sign-up');
  await app.see('Set up your account');
  await app.back();
  await app.press('See details', 2);
  await app.back();
  await app.see('Free Account');
  await app.back();
  await app.see('Login to your');
  // Nothing lies below the login page here, so going back once more must leave it in place.
  await app.back();
  await app.see('Login to your');
});

flow('opens a free account', loggedOut, async (window) => {
  const { app, server, member } = window;
  const username = `free${member.regcode}`;
  await app.press('Create an account');
  await app.press('See details', 1);
  await app.back();
  await app.press('Continue');

  await app.type('First Name', 'Ana');
  await app.press('I do not have a middle name.');
  await app.type('Last Name', 'Cruz');
  // On 10 March 2026 a person born on 11 March 2008 is still 17 and turns 18 the next day. The
  // date typed later, 10 March 2008, makes the person exactly 18, which is accepted.
  await app.pickDate('Birthdate', '2008-03-11');
  await app.type('Address', 'Manila');
  // This name belongs to an existing member. The refusal for it shows up only after the birthdate
  // is corrected.
  await app.type('Username', member.username);
  await app.type('Email', 'ana@mail.ph');
  await app.press('Continue');
  await app.see('You must be 18 years old or above');
  await app.pickDate('Birthdate', '2008-03-10');
  await app.press('Continue');
  await app.see('Username has already taken. Please try different username!');
  await app.press('OK');
  // The request is lost before it reaches the server. After the alert, a second Continue must
  // succeed with the entries still in the form, since nothing is typed again.
  await server.interceptNext({ path: 'verify_usernamev2', drop: 'request' });
  await app.type('Username', username);
  await app.press('Continue');
  await app.see('We could not connect to the server.');
  await app.press('OK');
  await app.press('Continue');

  // One digit short, so PROCEED must stay on this page. The request check further down proves that
  // this number was not sent.
  await app.type('Enter your mobile number', '917123456');
  await app.press('PROCEED');
  await app.type('Enter your mobile number', '09171234567');
  await app.press('PROCEED');
  await app.see('Please enter the OTP Code that we sent to');
  await app.screenshot('mobile code');
  await app.press('Resend code');
  await app.see(/Resend code \(\d+\)/);
  await app.type('Enter authentication code', '654321');
  await app.press('Verify');
  await app.see('Code does not match.');
  await app.press('OK');
  await app.type('Enter authentication code', '123456');
  await app.press('Verify');
  // The two equal entries come from PROCEED with the full number and from Resend code. The short
  // number would have been a third entry.
  const sent = await server.requests('check_mobile_number');
  expect(sent.map(({ fields }) => fields.mobile_number)).toEqual(['09171234567', '09171234567']);

  // Nine characters, so the length is not what is refused. It differs from the accepted password
  // only in having a 2 where that one has the # sign.
  await typeTwice(window, 'Login Password', 'Corvane22');
  await typeTwice(window, 'Transaction Password', 'Secret#2');
  await app.press('Continue');
  await app.see('must be a minimum of 8 characters');
  // Only the login password is typed again, so the transaction password must have survived the
  // refusal.
  await typeTwice(window, 'Login Password', password);
  await app.press('Continue');

  // The review shows the number with +63, while the request below carries it as typed, with a
  // leading 0.
  await app.see('Review details', 'Ana Cruz', '+639171234567');
  // Pressing twice must not open two accounts, which the count of one register request confirms.
  await app.pressTwice('Continue');
  await app.see('Wow! Your account', 'has been created.');
  const registered = await server.requests('/user/register');
  expect(registered).toHaveLength(1);
  expect(registered[0].fields).toMatchObject({
    mobileNumber: '09171234567',
    middleName: 'N/A',
    companyGroup: 'KZR',
  });
  // Neither password may be left in what the app stores on the phone.
  expect(await app.savedStore()).not.toMatch(/Corvane#2|Secret#2/);

  await app.back();
  await app.press('Create an account');
  await app.press('Continue');
  // A finished registration must not leave its entries behind for the next one.
  await app.seeField('First Name', '');
  await app.back();
  await app.back();
  await signIn(window, username);
  await app.see('Home');
});

flow('opens a dealer account', loggedOut, async (window) => {
  const { app, server, member, openAnotherApp } = window;
  const { regcode } = member;
  // Drops the first character of the regcode, so A00000 would give 00000. The same digits go into
  // the username, the registration code and the tracking number, and the last two have to belong
  // together.
  const digits = regcode.slice(1);
  const username = `dealer${digits}`;
  await app.press('Create an account');
  await app.press('Dealer');
  await app.press('Continue');
  // The first Continue leaves the choice of account; this one submits the empty form. It must be
  // stopped in the app, without a verify_reg_code request.
  await app.press('Continue');
  await app.see('Please choose network position.');
  await app.press('OK');
  await app.see('This field is required.');
  expect(await server.requests('verify_reg_code')).toEqual([]);

  // Takes its own context so that a second app can use it too, but the three network fields use
  // the regcode of the first window's member from the enclosing flow. Both dealers therefore ask
  // for a place under the same member. The hyphen typed after CV is gone in the request checked
  // below.
  async function place({ app }: FlowContext, code: string, position: string) {
    await app.type('Registration Code', `CV-${code}`);
    await app.type('AR/OR Tracking Number', `OR${code}`);
    await app.type('PIN', '123456');
    for (const field of ['Direct Referral', 'Sponsor', 'Placement'])
      await app.type(new RegExp(`^${field} Regcode`), regcode);
    await app.press(position);
    await app.press('Continue');
  }
  await place(window, digits, 'Left');

  await app.type('First Name', 'Ana');
  await app.type('Middle Name', 'Reyes');
  await app.type('Last Name', 'Cruz');
  await app.pickDate('Birthdate', '1990-05-01');
  await app.type('Address', 'Manila');
  await app.type('Zip Code', '1000');
  await app.type('Username', username);
  await app.choose('Security Question', 'Who was your first teacher?');
  await app.type('Answer', 'Mrs Go');
  await typeTwice(window, 'Login Password', password);
  await typeTwice(window, 'Transaction PIN', '246810');

  await app.type('Email', 'ana@mail.ph');
  // Email and mobile number are verified separately, so the number tells which code button is
  // meant.
  await app.press('Send code', 1);
  await app.see(/Resend code \(\d+\)/);
  // Lets the countdown on the button run out, so that a new code can be requested. The countdown
  // must then start again.
  await app.advanceTime(120);
  await app.press('Resend code');
  await app.see(/Resend code \(\d+\)/);
  await app.type('Code', '123456');
  await app.press('Verify');
  await app.see('Email address verified');
  await app.type('Mobile Number', '917123456');
  await app.press('Send code');
  await app.see('Invalid mobile number.');
  await app.press('OK');
  await app.type('Mobile Number', '9171234567');
  await app.press('Send code');
  await app.type('Code', '123456');
  await app.press('Verify');
  await app.see('Mobile number verified');
  // The verified mark belongs to the address it was given for, so editing the address has to
  // remove it.
  await app.type('Email', 'ana.cruz@mail.ph');
  await app.seeNot('Email address verified');
  await app.press('Continue');

  await app.see('Review details', 'Mrs Go', 'Left');
  await app.press('Continue');
  await app.see('Wow! Your account', 'has been created.');
  const [{ fields }] = await server.requests('dealer_register_v2');
  // The mobile number was typed without a leading 0 and is sent with one: 9171234567 becomes
  // 09171234567.
  expect(fields).toMatchObject({
    birthdate: '1990-05-01',
    mobileno: '09171234567',
    scode: '3',
    m_code: '123456',
    c_code: 'PH',
    regcode: `CV${digits}`,
  });
  await app.press('Proceed to account sign in');
  await signIn(window, username);
  await app.see('Home');

  const next = await openAnotherApp(loggedOut);
  await next.app.press('Create an account');
  await next.app.press('Dealer');
  await next.app.press('Continue');
  // The code was used up by the first dealer, so it is refused although the position is another
  // one.
  await place(next, digits, 'Right');
  await next.app.see('Registration code has already been used.');
  await next.app.press('OK');
  // A fresh code gets past that check, but Left under the same member already belongs to the first
  // dealer.
  await place(next, next.member.regcode.slice(1), 'Left');
  await next.app.see('Placement is already taken.');
  await next.app.press('OK');
  await next.app.seeField('PIN', '123456');
});

flow('opens an account with details from Facebook', loggedOut, async (window) => {
  const { app, server, member } = window;

  // Must start on the login page, and opens the sign-up by route with the ID that would come from
  // Facebook. It stops after the last Continue, because the three calls end differently.
  async function register(username: string, data: string) {
    await app.see('Login to your');
    await app.open('LoginScreen/FBSignup', { data });
    await app.type('Username', username);
    await typeTwice(window, 'Login Password', password);
    await typeTwice(window, 'Transaction Password', 'Secret#2');
    await app.press('Continue');
    await app.type('First Name', 'Fe');
    await app.type('Last Name', 'Luna');
    await app.type('Email', 'fe@mail.ph');
    await app.type('Mobile Number', '+639171234567');
    await app.press('Continue');
    await app.see('Review details', 'Fe Luna');
    await app.press('Continue');
  }

  const id = `fb${member.regcode}`;
  await register(id, id);
  await app.see('Tap here to continue');
  await app.back();
  await app.see('Login to your');
  const [{ fields }] = await server.requests('/user/facebook/register');
  // The ID passed as route data arrives as userid, and +639171234567 is sent without its country
  // code.
  expect(fields).toMatchObject({ userid: id, mobileNumber: '9171234567', ip: '1.1.1.1' });

  // The first login to this account needs a code, unlike the login after the free registration.
  // The activation ends on the login page, where the next registration starts.
  await signIn(window, id);
  await app.type('Enter authentication code', '123456');
  await app.press('Verify');
  await app.see('Successfully activated!');
  await app.press('OK');

  // A new username with an ID that is already registered must be refused, and the entries must
  // survive the refusal.
  await register(`${id}x`, id);
  await app.see('User ID already exists');
  await app.press('OK');
  await app.back();
  await app.seeField('First Name', 'Fe');
  await app.back();
  await app.back();

  await register(`${id}y`, `${id}y`);
  await app.see('Home');
});

flow('checks the code, placement and question of a dealer', loggedOut, async ({ app, member }) => {
  const { regcode } = member;
  const code = regcode.slice(1);
  await app.open('LoginScreen/Login', { step: 'RegActivation' });
  await app.type('Registration Code', `CV${code}`);
  // Only the PIN is wrong here; the same code and tracking number pass once it is corrected.
  await app.type('Pin', '000000');
  await app.type('AR/OR Tracking Number', `OR${code}`);
  await app.press('Continue');
  await app.see('PIN or tracking number does not match the registration code.');
  await app.press('OK');
  await app.type('Pin', '123456');
  await app.press('Continue');

  await app.see('network details');
  for (const field of ['Direct Referral', 'Sponsor for Unilevel', 'Placement'])
    await app.type(field, regcode);
  // No position is chosen yet, so this press must not leave the page, where Right is pressed next.
  await app.press('Continue');
  await app.press('Right');
  await app.press('Continue');
  await app.choose('Security Question', 'Who is your favorite author?');
  // A question is chosen but its answer is still empty.
  await app.press('Continue');
  await app.see('This field is required.');
});

flow('keeps nothing of the previous member', loggedOut, async (window) => {
  const { app, server, member, openAnotherApp } = window;
  // The second app is opened just for its member; both members then log in on the first app.
  const next = (await openAnotherApp(loggedOut)).member;
  await app.press('Create an account');
  await app.press('Continue');
  await app.type('First Name', 'Maria');
  await app.back();
  await app.back();
  await signIn(window, member.username, member.password);
  await app.see('Home');
  // Going back from Home asks for confirmation, and Okay leads to the login page.
  await app.back();
  await app.press('Okay');

  await app.see('Login to your');
  await app.seeField('Enter your username', '');
  await app.press('Create an account');
  await app.press('Continue');
  await app.seeField('First Name', '');
  await app.back();
  await app.back();
  // The list of requests keeps growing, so this count marks where the second member's requests
  // begin.
  const before = (await server.requests()).length;
  await signIn(window, next.username, next.password);
  await app.see('Home');
  const sent = JSON.stringify((await server.requests()).slice(before));
  // Proves that the requests do carry a regcode, without which the next check could pass on an
  // empty list.
  expect(sent).toContain(next.regcode);
  expect(sent).not.toMatch(new RegExp(`${member.regcode}|${member.username}`));
});
