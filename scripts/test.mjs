// Tests the whole app with `npm test`, or a part of it:
//   npm test -- buyload                   one feature's tests
//   npm test -- sendmoney/ewallets        one file in a feature's folder
//   npm test -- buyload --only "Ding"     the tests whose name contains this text
//   npm test -- buyload --on phone        its flows on the phone; `--on both` in the browser too
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { generateAndroidProject } from './androidProject.mjs';
import { findBrowser, installBrowser } from './browser.mjs';
import { buildPhoneApp, buildSite } from './build.mjs';
import { root, run } from './run.mjs';
import { writeSettings } from './settings.cjs';

const { positionals: features, values: options } = parseArgs({
  allowPositionals: true,
  options: { only: { type: 'string' }, on: { type: 'string' } },
});
const isFullRun = !features.length && !options.only;
const on = options.on ?? (isFullRun ? 'both' : 'browser');
if (!['browser', 'phone', 'both'].includes(on)) {
  console.error(`"--on ${on}" is unknown. Use "browser", "phone" or "both".`);
  process.exit(1);
}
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
  const count = all > 1 ? ` (${all})` : all ? '' : ': none for this name';
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  if (!ok) console.log(`\n${text.trim()}\n`);
  console.log(`${ok ? '✓' : '✗'} ${name}${count}  ${seconds} s`);
}

async function runTests(project, env = {}) {
  const report = join(root, `.expo/tests-${project}.json`);
  rmSync(report, { force: true });
  const only = features.flatMap((name) => [`/${name}/`, `/${name}.test.`]);
  const output = ['--reporter=dot', '--reporter=json', `--outputFile.json=${report}`];
  const args = ['run', '--project', project, '--passWithNoTests', ...output, ...only];
  if (options.only) args.push('-t', options.only.replace(/[^\w]/g, '.'));
  const { ok, text } = await run('vitest', args, { env });
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    // A file that fails to load has no tests, so a failed run counts as at least one failure.
    const failed = ok ? 0 : Math.max(numFailedTests, 1);
    return { ok, text, passed: numPassedTests, failed };
  } catch {
    return { ok: false, text };
  }
}

// A full run deletes old screenshots, so that only current ones are left.
if (isFullRun && inBrowser) rmSync(join(root, 'e2e/pictures'), { recursive: true, force: true });

const browser = inBrowser && (findBrowser() ?? installBrowser());
const rules = check('Rules', () => runTests('rules'));
const site = inBrowser && check('Browser app', buildSite);
const phoneApp = onPhone && check('Phone app', buildPhoneApp);
const others = isFullRun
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
  : // A feature's own tests may miss a hidden menu tile, or a reducer that isn't in the store.
    [
      check('Tiles and reducers', () =>
        run(
          'vitest',
          'run --project rules --reporter=dot serviceCatalogue everyRequest'.split(' '),
        ),
      ),
    ];
await Promise.all([rules, site, phoneApp, ...others]);
if (onPhone) await check('Flows on the phone', () => runTests('phone'));
if (inBrowser) {
  await check('Flows in the browser', () =>
    browser
      ? runTests('flows', { CHROMIUM: browser })
      : { ok: false, text: 'No browser was found: see above.' },
  );
}

// Without a matching test, only the builds and the check of tiles and reducers are counted.
const checksInEveryRun = Number(inBrowser) + Number(onPhone) + 1;
if (total.passed + total.failed === checksInEveryRun) {
  console.log(`No test matches "${options.only ?? features.join(' or ')}".`);
  total.failed += 1;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
