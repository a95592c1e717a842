// Tests that the Android project can be generated and contains the app's own settings. Works in a
// temporary folder, so that this project doesn't change.
import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { readSettings } from './settings.cjs';

const folder = join(root, '.expo/android-project');

/**
 * Returns a phrase for each thing that the generated files lack. A check yields `true` or, through
 * `||`, its phrase, and the filter at the end keeps the phrases.
 */
function findMissing() {
  const read = (path) => readFileSync(join(folder, 'android/app', path), 'utf8');
  const { expo: app } = JSON.parse(readFileSync(join(root, 'app.json'), 'utf8'));
  const { androidMapsKey } = readSettings().values;
  const manifest = read('src/main/AndroidManifest.xml');
  const gradle = read('build.gradle');
  const start = read('src/main/java/com/corvane/app/MainApplication.kt');
  // A permission counts as requested if its quoted name appears without "remove" later in the same
  // tag. So `"android.permission.CAMERA" tools:node="remove"` doesn't count.
  const requests = (permission) => new RegExp(`"${permission}"(?![^>]*remove)`).test(manifest);
  // Blocked permissions that the manifest requests all the same; the list should be empty.
  const stillRequested = app.android.blockedPermissions.filter(requests);
  return [
    gradle.includes(`applicationId '${app.android.package}'`) || 'the package name',
    gradle.includes(`versionName "${app.version}"`) || 'the version',
    gradle.includes(`versionCode ${app.android.versionCode}`) || 'the version code',
    gradle.includes('settings.json') || 'settings.json as an input of the bundle',
    manifest.includes('android:allowBackup="false"') || 'the ban on backups',
    start.includes('MODE_NIGHT_NO') || 'the light theme',
    /setOkHttpClientFactory.*createClientBuilder\(\)\.retryOnConnectionFailure\(false\)/.test(
      start,
    ) || 'the HTTP client without retries and cache',
    /setOkHttpClientFactory.*removeHeader\("Retry-After"\)/.test(start) ||
      'the HTTP client that ignores "Retry-After"',
    /connectionPool\(okhttp3\.ConnectionPool\(5, 2, /.test(start) ||
      'the timeout for idle connections',
    manifest.includes(`"com.google.android.geo.API_KEY" android:value="${androidMapsKey}"`) ||
      'the maps key',
    manifest.includes('android:usesCleartextTraffic="true"') ||
      'the permission for unencrypted connections to the sandbox',
    manifest.includes('android:supportsRtl="false"') || 'the ban on mirrored screens',
    requests('android.permission.CAMERA') || 'the permission for the camera',
    requests('android.permission.ACCESS_FINE_LOCATION') || 'the permission for the position',
    stillRequested.length === 0 || `the removal of ${stillRequested.join(', ')}`,
  ].filter((fault) => fault !== true);
}

/**
 * Returns `ok` and a text, like `run`, so a caller can treat both results alike.
 */
export async function generateAndroidProject() {
  // Starts from an empty folder, so that files of an earlier run can't satisfy the checks. This
  // removes the links in it, not the folders that they point to.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const name of ['app.json', 'package.json', 'index.ts']) {
    copyFileSync(join(root, name), join(folder, name));
  }
  // Links the large folders instead of copying them. The type "junction" matters only on Windows,
  // where it works without special rights.
  for (const name of ['src', 'scripts', 'node_modules']) {
    symlinkSync(join(root, name), join(folder, name), 'junction');
  }
  const result = await run('expo', ['prebuild', '-p', 'android', '--no-install'], { folder });
  // After a failed run, the files that `findMissing` reads may not exist, and it would throw.
  if (!result.ok) return result;
  const missing = findMissing();
  // The sentence about missing parts is meant for a failure, so show this text only if `ok` is
  // false.
  const text = `${result.text}\nThe Android project lacks ${missing.join(', ')}. See scripts/androidPlugin.cjs and app.json.`;
  return { ok: missing.length === 0, text };
}
