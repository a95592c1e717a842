import type { App } from '../core/app';
import { expect, type FlowContext, flow } from '../core/flow';
import { dismissAlert, fill } from '../core/steps';
import { logInAs, passwords, registrationCodeFields, uniqueDigits } from './newAccount';

const genealogy = 'generate_geneology';
const registration = 'dealer_register_v2';
const question = 'Cancel adding of member to your network?';

/** Returns the account codes by position: "" is the top, "LR" is left, then right. */
async function openTree({ app, server }: FlowContext) {
  const codes = await server.runControl<Record<string, string>>('downline');
  await app.press('Network');
  await app.press('Genealogy');
  await app.see('Jose Bautista Ramos');
  return codes;
}

async function search(app: App, code: string) {
  await app.type('Search Regcode', code);
  await app.press('Search');
}

async function fillAndContinue(app: App, values: Record<string, string>) {
  await fill(app, values);
  await app.press('Next');
}

flow('walks down the tree and up again', {}, async (window) => {
  const { app, server } = window;
  const codes = await openTree(window);
  await app.see('Ramon Dizon');
  await app.seeNot('Nina');
  await app.seeTimes(/^Vacant$/, 6);
  await app.screenshot('four levels');

  await app.press(/^Jose Bautista Ramos/);
  await app.see('Member Points', 'L_Points', '450');
  await app.press('View More Members');
  await app.see('Nina Ocampo Salazar');
  await search(app, codes.R);
  await dismissAlert(app, 'This regcode is not in your downline.');

  await server.interceptNext({ path: genealogy, status: 500 });
  await search(app, codes.LL);
  await dismissAlert(app, '[CODE: 500]');
  await server.interceptNext({ path: genealogy, body: { S: 1, M: '[]' } });
  await app.press('Search');
  await dismissAlert(app, `Can't generate geneology on this regcode ${codes.LL}.`);
  await app.see('Jose Bautista Ramos');
  await app.press('Search');
  await app.seeNot('Jose Bautista Ramos');
  await app.screenshot('long name');

  await app.press(/^Maria Concepcion/);
  await app.press('Back');
  await app.press(/^Jose Bautista Ramos/);
  await app.press('Back');
  await app.press(/^Ana Reyes Santos/);
  await app.see('Member Points');
  await app.seeNot(/^(Back|View More Members)$/);
});

flow('moves the tree by finger and by mouse', { needsBrowser: 'dragging' }, async (window) => {
  const { app } = window;
  const { '': top } = await openTree(window);
  const box = async () => (await app.page.getByText(top).last().boundingBox()) ?? expect.fail();
  const first = await box();
  expect(first.x + first.width / 2).toBeCloseTo(195, -1);
  await app.drag(top, { x: 100 });
  const { x, y, width } = await box();
  expect(x - first.x).toBeCloseTo(100, -1);

  const { mouse } = app.page;
  await mouse.move(x + 10, y + 5);
  await mouse.down();
  await mouse.move(x - 140, y + 45, { steps: 10 });
  await mouse.up();
  expect((await box()).x - x).toBeCloseTo(-150, -1);
  await mouse.wheel(0, 300);
  await expect.poll(async () => (await box()).width).toBeLessThan(width * 0.8);
  await app.seeNot('Member Points');
  await app.screenshot('moved');
});

flow('adds a member at a vacant place', {}, async ({ app, server, member, openAnotherApp }) => {
  const digits = uniqueDigits();
  const username = `new${digits}`;
  const { regcode } = member;
  await app.press('Network');
  await app.press('Genealogy');
  await app.press(`Vacant, Right of ${regcode}`);
  await app.press('Yes');

  await fillAndContinue(app, { Username: 'maria' });
  await dismissAlert(app, 'Username has already taken. Please try different username!');
  await app.seeField('Username', 'maria');
  await server.interceptNext({ path: 'verify_usernamev2', drop: 'request' });
  await fillAndContinue(app, { Username: username });
  await dismissAlert(app, 'We could not connect to the server.');
  await app.press('Next');
  await fillAndContinue(app, registrationCodeFields(digits));
  await fillAndContinue(app, { 'Login Password': 'Newlogin#1' });
  await app.see('Login password does not match.');
  await fillAndContinue(app, passwords);

  await app.seeField('Placement', regcode);
  await app.seeField('Position', 'Right');
  await fillAndContinue(app, { 'Direct Referral': regcode, 'Sponsor for Unilevel': 'X404' });
  await dismissAlert(app, 'X404 is not a member.');
  await app.seeField('Direct Referral', regcode);
  await fillAndContinue(app, { 'Sponsor for Unilevel': regcode });
  await app.choose('Security Question', 'When is your wedding anniversary?');
  await fillAndContinue(app, { Answer: 'June 12' });

  await app.see('Review all details', 'June 12', member.email);
  await app.press('Cancel');
  await app.press('No');
  await server.interceptNext({ path: registration, status: 200, body: 'unreadable' });
  await app.press('Next');
  await dismissAlert(app, 'the account may have been created');
  await app.pressTwice('Next');
  await app.see('Wow! You have added', 'a new network member!');
  const [, sent, ...more] = await server.requests(registration);
  expect(more).toEqual([]);
  expect(sent.fields).toMatchObject({
    placement: regcode,
    position: 'R',
    regcode: `CV${digits}`,
    scode: '4',
    birthdate: '',
    zipcode: '3003',
  });
  expect(await app.savedStore()).not.toMatch(/Newlogin|Newtrans/);

  await app.back();
  await app.seeTimes('Ana Reyes Santos', 2);
  await app.seeTimes(/^Vacant$/, 3);
  await app.press(`Vacant, Left of ${regcode}`);
  await app.press('Yes');
  await app.seeField('Username', '');
  await fillAndContinue(app, { Username: `next${digits}` });
  await fillAndContinue(app, registrationCodeFields(digits));
  await dismissAlert(app, 'Registration code has already been used.');
  await app.seeField('Registration Code', `CV${digits}`);

  const other = await openAnotherApp({ member: false });
  await logInAs(other.app, username);
});

flow('asks before it discards a new member', { width: 360 }, async ({ app, server, member }) => {
  const vacant = `Vacant, Left of ${member.regcode}`;
  const digits = uniqueDigits();
  await app.open('NetworkNavigator/Genealogy');
  await app.press(vacant);
  await app.press('Yes');
  await fillAndContinue(app, { Username: `new${digits}` });
  await app.type('PIN', '123456');
  await app.back();
  await app.see(question);
  await app.press('No');
  await app.seeField('PIN', '123456');
  await app.press('Cancel');
  await app.press('No');
  await app.seeField('PIN', '');
  await app.press('Back');
  await app.seeField('Username', `new${digits}`);

  // After "Cancel", a late reply to "Next" must not open the next step.
  await server.interceptNext({ path: 'verify_usernamev2', delay: 'untilReleased' });
  await app.press('Next');
  await app.press('Cancel');
  await app.see(question);
  await server.releaseRequests();
  await app.press('No');
  await app.seeField('Username', '');
  await app.press('Cancel');
  await app.press('Yes');
  await app.see('My Genealogy');
  await app.press(vacant);
  await app.see('Add new member to your network');
  expect(await server.requests(registration)).toEqual([]);
});
