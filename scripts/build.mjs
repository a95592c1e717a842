// Builds the app, unless nothing has changed since the last build.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { writeSettings } from './settings.cjs';

/**
 * Whatever can change the bundle belongs here; a change elsewhere doesn't cause a new build.
 */
const sources = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'metro.config.cjs',
  'scripts/ownChunks.cjs',
  'package-lock.json',
];

/**
 * Sorts the names, so that unchanged files give the same fingerprint each time. A missing path
 * yields nothing.
 */
function* filesIn(path) {
  if (!existsSync(path)) return;
  if (statSync(path).isFile()) yield path;
  else for (const name of readdirSync(path).sort()) yield* filesIn(join(path, name));
}

/**
 * Uses size and modification time, which is faster than reading every file. Tests are left out, so
 * editing one doesn't cause a build.
 */
function fingerprint() {
  const hash = createHash('sha1');
  for (const source of sources) {
    for (const path of filesIn(join(root, source))) {
      const { size, mtimeMs } = statSync(path);
      if (!path.includes('.test.')) hash.update(`${path} ${size} ${mtimeMs}\n`);
    }
  }
  return hash.digest('hex');
}

async function build(folder, options) {
  // Comes before the fingerprint, which then covers any source file that this call writes.
  writeSettings();
  const stamp = join(root, folder, '.built-from');
  const current = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) return { ok: true, text: '' };
  // Without this, a failed build could leave an old stamp beside incomplete output. The new stamp
  // is written only after success.
  rmSync(stamp, { force: true });
  const result = await run('expo', ['export', '--output-dir', folder, ...options]);
  if (result.ok) writeFileSync(stamp, current);
  return result;
}

export const buildSite = () => build('dist', ['-p', 'web']);

/** Builds the Android bundle as plain JavaScript, which Node.js can run. */
export const buildPhoneApp = () =>
  build('.expo/phone-app', ['-p', 'android', '--no-bytecode', '--no-minify']);

export const phoneBundles = join(root, '.expo/phone-app/_expo/static/js/android');
