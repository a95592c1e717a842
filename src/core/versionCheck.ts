import { alert } from '@/platform/alert';
import { appStoreUrl, appVersion } from '@/platform/device';
import { openLink } from '@/platform/links';
import { http } from './api/http';

function isNewer(a: string, b: string): boolean {
  const [left, right] = [a, b].map((version) => version.split('.').map(Number));
  const firstDifference = left.findIndex((number, index) => number !== (right[index] ?? 0));
  return firstDifference >= 0 && left[firstDifference] > (right[firstDifference] ?? 0);
}

export async function checkVersion(store = appStoreUrl()) {
  if (!store) return;
  const page = await http('GET', store, {}).catch(() => undefined);
  // The app store has no API for the version, so it is read from the data in the store's web page.
  const version = /\[\[\["(\d+(?:\.\d+)*)"\]\]/.exec(page?.text ?? '')?.[1];
  if (!version || !isNewer(version, appVersion())) return;
  alert(
    'Update Available',
    `A new version (${version}) is available. Please update to the latest version.`,
    [{ text: 'Update', onPress: () => openLink(store) }],
  );
}
