// Finds a Chromium browser for the tests, or tries to install one.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/**
 * In order of preference: `findBrowser` looks for the first name in all folders before it tries
 * the second.
 */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
];

const commonPaths = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/**
 * `accessSync` throws for a missing file as well as for one that can't be run, so both give
 * `false`.
 */
function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * The variable `CHROMIUM` wins and isn't checked. Otherwise the folders in `PATH` come before the
 * common paths. Returns `undefined` if nothing fits.
 */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...paths, ...commonPaths].find(isExecutable);
}

export function installBrowser() {
  // Windows has no `getuid`, so the result there is `false`.
  const isRoot = process.getuid?.() === 0;
  if (isRoot && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the flows (once)…');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const apt = (...args) => spawnSync('apt-get', ['-qq', ...args], { env, encoding: 'utf8' });
    apt('update');
    apt('install', '-y', '--no-install-recommends', 'chromium-headless-shell');
  }
  // Searches again instead of looking at the exit codes of `apt-get`: only a browser that can be
  // found counts.
  const found = findBrowser();
  if (!found) {
    console.error(
      'No browser was found for the flows. Install Chromium or Chrome, or set its path:',
    );
    console.error('  CHROMIUM=/path/to/chrome npm test');
  }
  return found;
}
