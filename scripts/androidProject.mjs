// Generates the Android project in a temporary folder, so that this project doesn't change.
import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { readSettings } from './settings.cjs';

const folder = join(root, '.expo/android-project');

function faults() {
  const read = (path) => readFileSync(join(folder, 'android/app', path), 'utf8');
  const { expo: app } = JSON.parse(readFileSync(join(root, 'app.json'), 'utf8'));
  const { androidMapsKey } = readSettings().values;
  const manifest = read('src/main/AndroidManifest.xml');
  const gradle = read('build.gradle');
  const start = read('src/main/java/com/corvane/app/MainApplication.kt');
  const asksFor = (permission) => new RegExp(`"${permission}"(?![^>]*remove)`).test(manifest);
  const asked = app.android.blockedPermissions.filter(asksFor);
  return [
    gradle.includes(`applicationId '${app.android.package}'`) || 'the package name',
    gradle.includes(`versionName "${app.version}"`) || 'the version',
    gradle.includes(`versionCode ${app.android.versionCode}`) || 'its number in the store',
    gradle.includes('settings.json') || 'a new bundle for new settings',
    manifest.includes('android:allowBackup="false"') || 'the ban on backups of its data',
    start.includes('MODE_NIGHT_NO') || 'its light look',
    /setOkHttpClientFactory.*createClientBuilder\(\)\.retryOnConnectionFailure\(false\)/.test(
      start,
    ) || 'an HTTP client that sends nothing twice and saves no replies',
    /setOkHttpClientFactory.*removeHeader\("Retry-After"\)/.test(start) ||
      'an HTTP client that no server can ask to repeat itself',
    /connectionPool\(okhttp3\.ConnectionPool\(5, 2, /.test(start) || 'an end for idle connections',
    manifest.includes(`"com.google.android.geo.API_KEY" android:value="${androidMapsKey}"`) ||
      'the key for its maps',
    manifest.includes('android:usesCleartextTraffic="true"') ||
      'a way to the sandbox server, which has no certificate',
    manifest.includes('android:supportsRtl="false"') || 'the ban on mirrored screens',
    asksFor('android.permission.CAMERA') || 'the permission for the camera',
    asksFor('android.permission.ACCESS_FINE_LOCATION') || 'the permission for the position',
    asked.length === 0 || `a manifest without ${asked.join(', ')}`,
  ].filter((fault) => fault !== true);
}

export async function generateAndroidProject() {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const name of ['app.json', 'package.json', 'index.ts']) {
    copyFileSync(join(root, name), join(folder, name));
  }
  for (const name of ['src', 'scripts', 'node_modules']) {
    symlinkSync(join(root, name), join(folder, name), 'junction');
  }
  const result = await run('expo', ['prebuild', '-p', 'android', '--no-install'], { folder });
  if (!result.ok) return result;
  const missing = faults();
  const text = `${result.text}\nThe Android project lacks ${missing.join(', ')}`;
  return { ok: missing.length === 0, text };
}
