import { expect, test, vi } from 'vitest';
import { alert } from '@/platform/alert';
import { checkVersion } from './versionCheck';

vi.mock('@/platform/alert');

const store = 'https://store.example/app';
const pageOf = (version: string) =>
  `<script>data:[["Corvane"],[4.5],[[["${version}"]],[[[34,"14"]]]]]</script>`;

test.each([
  [pageOf('20.0'), 200, 'A new version (20.0) is available.'],
  [pageOf('19.41.1'), 200, 'A new version (19.41.1) is available.'],
  [pageOf('19.41.0'), 200, undefined],
  [pageOf('19.9.5'), 200, undefined],
  [pageOf('Varies with device'), 200, undefined],
  ['<h1>Not found</h1>', 404, undefined],
])('a store page that says %j', async (page, status, message) => {
  vi.stubGlobal('fetch', async () => new Response(page, { status }));
  vi.mocked(alert).mockClear();
  await checkVersion(store);
  expect(vi.mocked(alert).mock.calls.map(([, text]) => text)).toEqual(
    message ? [`${message} Please update to the latest version.`] : [],
  );
});

test('no notice appears if the store is unreachable', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  vi.mocked(alert).mockClear();
  await checkVersion(store);
  expect(alert).not.toHaveBeenCalled();
});
