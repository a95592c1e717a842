// Prepares a fresh clone: installs the locked packages, writes the settings and copies the web
// fonts. Runs before the commands in package.json, so it does nothing if everything is in place.
import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync, statSync } from 'node:fs';
import { writeSettings } from './settings.cjs';

// With another version, npm leaves out a package that the tests need, without an error.
const [major, minor] = process.versions.node.split('.').map(Number);
const isSupported = (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
if (!isSupported) {
  console.error(
    `Corvane needs Node.js 20 (20.19 or newer) or at least 22.12; this is ${process.versions.node}.`,
  );
  process.exit(1);
}

const root = new URL('..', import.meta.url);
const file = (name) => new URL(name, root);
const json = (name) => JSON.parse(readFileSync(file(name), 'utf8'));

function isInstalled() {
  if (!existsSync(file('node_modules/.package-lock.json'))) return false;
  const installed = json('node_modules/.package-lock.json').packages;
  return Object.entries(json('package-lock.json').packages).every(
    ([path, wanted]) =>
      path === '' || wanted.optional || installed[path]?.version === wanted.version,
  );
}

if (!isInstalled()) {
  console.log('Installing packages (once, about a minute)…');
  const npm = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    encoding: 'utf8',
    shell: process.platform === 'win32',
  });
  if (npm.status !== 0) {
    console.error(`${npm.stderr}`.replace(/https?:\/\/\S+/g, '(address)'));
    console.error('The packages could not be installed.');
    process.exit(1);
  }
}

// A pull may have changed the names of the settings, which the type check needs. Each build writes
// the values from settings.json.
const modifiedAt = (name) => statSync(file(name), { throwIfNoEntry: false })?.mtimeMs ?? 0;
const settingsWrittenAt = modifiedAt('src/core/settings.generated.ts');
if (
  ['settings.sample.json', 'scripts/settings.cjs'].some(
    (source) => modifiedAt(source) > settingsWrittenAt,
  )
) {
  process.env.CORVANE_SETTINGS = 'sample';
  writeSettings();
}

// The web page loads its fonts by these names.
const fonts = {
  'Poppins.woff2': 'poppins/files/poppins-latin-400-normal.woff2',
  'Poppins-Medium.woff2': 'poppins/files/poppins-latin-500-normal.woff2',
  'Poppins-SemiBold.woff2': 'poppins/files/poppins-latin-600-normal.woff2',
  'Poppins-Bold.woff2': 'poppins/files/poppins-latin-700-normal.woff2',
  'Roboto.woff2': 'roboto/files/roboto-latin-400-normal.woff2',
  'Roboto-Light.woff2': 'roboto/files/roboto-latin-300-normal.woff2',
  'Inter.woff2': 'inter/files/inter-latin-400-normal.woff2',
  'peso.woff2': 'roboto/files/roboto-latin-ext-400-normal.woff2',
};
mkdirSync(file('public/fonts'), { recursive: true });
for (const [name, source] of Object.entries(fonts)) {
  const target = file(`public/fonts/${name}`);
  if (!existsSync(target)) copyFileSync(file(`node_modules/@fontsource/${source}`), target);
}
