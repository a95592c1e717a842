import { beforeEach, expect, test, vi } from 'vitest';
import { SearchableServices } from '@/core/serviceCatalogue';
import { StateStorage } from '@/core/store/saving';
import { createAppStore } from '@/core/store/store';
import { slices } from '@/slices';
import { run } from './core/requests/run';
import type { RequestDefinition } from './core/requests/table';

vi.mock('@/platform/storage', () => ({ readText: async () => null, writeText: async () => {} }));
vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.mock('@/platform/appendPicture', () => ({ appendPicture: () => {} }));
vi.mock('@react-navigation/native', () => ({}));
vi.mock('@/platform/alert', () => ({ alert: () => {}, untilAlertsClosed: async () => {} }));

const fetched = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', fetched);
const store = createAppStore(slices, new StateStorage('test', 1000));
beforeEach(() => fetched.mockReset());

// @ts-expect-error: only the test runner has `import.meta.glob`
const modules: Record<string, Record<string, unknown>> = import.meta.glob(
  '/src/{features,shared,components}/**/*equests.ts',
  {
    eager: true,
  },
);

const isDefinition = (value: unknown): value is RequestDefinition =>
  typeof (value as RequestDefinition | undefined)?.kind === 'string';

/** The `Map` drops duplicates, which several modules export. */
const definitions = new Map(
  Object.values(modules)
    .flatMap((module) => Object.values(module))
    .flatMap((table) =>
      typeof table === 'object' && table ? [table, ...Object.values(table)] : [],
    )
    .filter(isDefinition)
    .map((definition) => [`${definition.slice}/${definition.name}`, definition]),
);
const exceptQueries = [...definitions].filter(([, { kind }]) => kind !== 'query');

/** Real properties of the proxy `anything`, so that copies made with `{ ...body }` have them. */
const passwords = { transpass: '', trans_pass: '', transactionPassword: '' };

/** A request body that has every field that a sender may read. */
const anything: unknown = new Proxy(
  Object.assign(() => {}, passwords),
  {
    get: (_, name) => {
      if (name === Symbol.toPrimitive || name === 'toString') return () => '1';
      if (name === Symbol.iterator) return [][Symbol.iterator];
      if (name === 'then') return undefined;
      return name === 'toJSON' ? () => '1' : anything;
    },
    apply: () => anything,
  },
);

test('the store has the state of every request', () => {
  const state = store.getState() as Record<string, object | undefined>;
  const missing = [...definitions]
    .filter(([, { slice, key }]) => !(key in (state[slice] ?? {})))
    .map(([name]) => name);
  // The store does not keep the state of this one request.
  const expected = ['sendmoney/corvaneToMayaConfirm'];
  expect(
    missing,
    "add their reducer to src/slices.ts, under the first argument of `defineRequests`, or to the feature's slice.ts",
  ).toEqual(expected);
});

test.each(exceptQueries)('%s does not count an unclear reply as a success', async (_, row) => {
  for (const [status, text] of [
    [200, ''],
    [200, 'Done'],
    [200, '<html><body>Maintenance</body></html>'],
    [200, 'null'],
    [200, '{}'],
    [200, '{"status":504,"message":"Timed out"}'],
    [200, '{"code":200,"da'],
    [200, '{"error":"Timed out"}'],
    [200, '{"success":false,"message":"Timed out"}'],
    [200, '{"status":"FAILED","message":"Timed out"}'],
    [200, '{"S":-1,"M":"Timed out","message":"Timed out"}'],
    [200, '{"code":202,"message":"Accepted"}'],
    [200, '{"code":200,"error":"Timed out","data":{"TN":"1"}}'],
    [408, '{"message":"Timed out"}'],
    [500, '{"message":"Out of memory"}'],
    [524, ''],
  ] as const) {
    fetched.mockImplementation(async () => new Response(text, { status }));
    const { reply, error } = await run(row as RequestDefinition, anything);
    expect([text, reply, error]).toEqual([text, undefined, expect.anything()]);
    if (row.kind !== 'payment') continue;
    expect([text, error?.code]).toEqual([text, 'E_UNKNOWN']);
    expect(error?.message).toContain(row.unknownOutcomeMessage);
  }
});

test('messages about an unknown outcome name services that the search finds', () => {
  const names = ['Reports', ...SearchableServices.map(({ name }) => name)];
  const firstNames = exceptQueries.flatMap(([row, { unknownOutcomeMessage = '' }]) => {
    const [, name] = /"(.+?)"/.exec(unknownOutcomeMessage) ?? [];
    return name ? [[row, name]] : [];
  });
  expect(firstNames.filter(([, name]) => !names.includes(name))).toEqual([]);
});
