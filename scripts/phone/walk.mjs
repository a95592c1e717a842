// A member's first steps in the Android app: node walk.mjs <bundle> <address of the stand-in server>
import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { alerts, faults, press, start, turn, type, words } from './native.mjs';

const [bundle, site] = process.argv.slice(2);
/**
 * Compiled once, so that walk can start the same bundle twice without parsing it again.
 */
const app = new vm.Script(readFileSync(bundle, 'utf8'), { filename: 'app.js' });

async function until(what, holds) {
  // The condition is tested before the first pause, so something already on the screen costs no
  // wait. 100 tries with 50 ms between them give up after about five seconds.
  for (let tries = 0; tries < 100; tries += 1) {
    if (holds()) return;
    await new Promise((next) => setTimeout(next, 50));
  }
  throw new Error(`${what} has not come. On the screen: ${words()}`);
}
const shows = (text) => until(`"${text}"`, () => words().includes(text));

async function signIn(password) {
  type('Enter your username', 'juan');
  type('Enter your password', password);
  await shows(password);
  press('Sign In');
}

async function walk() {
  start(() => app.runInThisContext(), site);
  await shows('Sign In');

  // A message that comes while the app is out of sight waits for the member.
  await signIn('wrong');
  turn('background');
  // The pause gives the refusal time to arrive while the app is still in the background.
  await new Promise((next) => setTimeout(next, 500));
  turn('active');
  await until('The refusal', () => alerts.includes('Error!: Invalid username or password.'));

  await signIn('Corvane#1');
  await shows('Available Balance');

  globalThis.corvane.open('KYCNavigator/UploadPicture');
  await shows('Choose photo');
  press('Choose photo');
  await shows('photo.png');
  press('SUBMIT');
  await until('The next step', () => globalThis.corvane.route() === 'UploadSelfie');

  turn('background');
  // The second start runs the launch code again and must reach the balance without another
  // sign-in.
  start(() => app.runInThisContext(), site);
  await shows('Available Balance');
}

// A failed step joins the imported list of faults, and a single entry there makes the exit code 1.
await walk().catch((error) => faults.push(error.stack));
process.stdout.write(faults.join('\n\n'));
process.exit(faults.length ? 1 : 0);
