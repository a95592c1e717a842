// Tests the whole app with `npm test`, or a part of it:
//   npm test -- buyload                   one feature's tests
//   npm test -- sendmoney/ewallets        one file in a feature's folder
//   npm test -- buyload --only "Ding"     the flows whose name contains this text
//   npm test -- buyload --on phone        its flows on the phone; `--on both` in the browser too
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { generateAndroidProject } from './androidProject.mjs';
import { findBrowser, installBrowser } from './browser.mjs';
import { buildPhoneApp, buildSite } from './build.mjs';
import { root, run } from './run.mjs';
import { writeSettings } from './settings.cjs';

const { positionals: features, values: asked } = parseArgs({
  allowPositionals: true,
  options: { only: { type: 'string' }, on: { type: 'string' } },
});
const isWhole = !features.length && !asked.only;
const on = asked.on ?? (isWhole ? 'both' : 'browser');
if (!['browser', 'phone', 'both'].includes(on)) throw new Error('--on browser, phone or both');
const inBrowser = on !== 'phone';
const onPhone = on !== 'browser';
const total = { passed: 0, failed: 0 };

// Tests must never reach a real server.
process.env.CORVANE_SETTINGS = 'sample';
writeSettings();

async function check(name, work) {
  const start = Date.now();
  const { ok, text, passed = ok ? 1 : 0, failed = ok ? 0 : 1 } = await work();
  total.passed += passed;
  total.failed += failed;
  const all = passed + failed;
  const count = all > 1 ? ` (${all})` : all ? '' : ': none of this name';
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  if (!ok) console.log(`\n${text.trim()}\n`);
  console.log(`${ok ? '✓' : '✗'} ${name}${count}  ${seconds} s`);
}

async function tests(project, env = {}) {
  const report = join(root, `.expo/tests-${project}.json`);
  rmSync(report, { force: true });
  const only = features.flatMap((name) => [`/${name}/`, `/${name}.test.`]);
  const output = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const args = ['run', '--project', project, '--passWithNoTests', ...output, ...only];
  if (asked.only) args.push('-t', asked.only.replace(/[^\w]/g, '.'));
  const { ok, text } = await run('vitest', args, { env });
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    // A file that fails to load has no tests, but counts as one failure.
    const failed = ok ? 0 : Math.max(numFailedTests, 1);
    return { ok, text, passed: numPassedTests, failed };
  } catch {
    return { ok: false, text };
  }
}

// A full run deletes old screenshots, so that only current ones are left.
if (isWhole && inBrowser) rmSync(join(root, 'e2e/pictures'), { recursive: true, force: true });

const browser = inBrowser && (findBrowser() ?? installBrowser());
const rules = check('Rules', () => tests('rules'));
const site = inBrowser && check('Browser app', buildSite);
const phoneApp = onPhone && check('Phone app', buildPhoneApp);
const others = isWhole
  ? [
      check('Types', () => run('tsc', [])),
      check('Types on the phone', () => run('tsc', ['-p', 'tsconfig.phone.json'])),
      check('Lint', () => run('biome', ['check', '.'])),
      check('React compiler', () => run('tsx', ['scripts/compiled.mjs'])),
      check('Android bundle', () =>
        run('expo', ['export', '-p', 'android', '--output-dir', '.expo/android-bundle']),
      ),
      check('Android project', generateAndroidProject),
    ]
  : // A feature's own flows may not notice that its tile is hidden.
    [check('Tiles', () => run('vitest', ['run', '--project', 'rules', 'serviceCatalogue']))];
await Promise.all([rules, site, phoneApp, ...others]);
if (onPhone) await check('Flows on the phone', () => tests('phone'));
if (inBrowser) {
  await check('Flows in the browser', () =>
    browser ? tests('flows', { CHROMIUM: browser }) : { ok: false, text: 'There is no browser.' },
  );
}

// The builds and the tiles are checked even if no test has the given name.
const always = Number(inBrowser) + Number(onPhone) + 1;
if (total.passed + total.failed === always) {
  console.log(`No tests are called ${asked.only ?? features.join(' or ')}.`);
  total.failed += 1;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
