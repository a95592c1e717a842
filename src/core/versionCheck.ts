import { alert } from '@/platform/alert';
import { appVersion } from '@/platform/device';
import { openLink } from '@/platform/links';
import { ApiConfig } from './api/config';
import { isRecord } from './api/http';
import { JsonApi } from './api/jsonApi';

/** Whether version a, such as "19.41.0", comes after version b. */
function isNewer(a: string, b: string): boolean {
  const [left, right] = [a, b].map((version) => version.split('.').map(Number));
  const place = left.findIndex((number, index) => number !== (right[index] ?? 0));
  return place >= 0 && left[place] > (right[place] ?? 0);
}

/** Offers the store page when a newer version is published; a failed check says nothing. */
export async function checkVersion() {
  const published: unknown = await JsonApi.get(ApiConfig.versionCheck).catch(() => undefined);
  if (!isRecord(published) || !isNewer(String(published.version), appVersion())) return;
  const store = published.storeUrl;
  alert(
    'Update Available',
    `A new version (${published.version}) is available. Please update to the latest version.`,
    [{ text: 'Update', onPress: () => typeof store === 'string' && openLink(store) }],
  );
}
