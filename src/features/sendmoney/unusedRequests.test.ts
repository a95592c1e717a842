import { beforeEach, expect, test, vi } from 'vitest';
import { run } from '@/core/requests/run';
import { createReducer } from '@/core/store/reducers';
import { StateStorage } from '@/core/store/saving';
import { createAppStore } from '@/core/store/store';
import { unusedRequests } from './unusedRequests';

vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));
vi.mock('@/platform/storage', () => ({ writeText: async () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => 'phone', ipAddress: () => '10.0.0.7' }));
vi.mock('@/platform/appendPicture', () => ({
  appendPicture: (form: FormData, name: string, { uri }: { uri: string }) => form.append(name, uri),
}));

const session = { REGCODE: 'A1', SYSTEM_KEY_TOKEN: { token: 'T1' } };
const login = createReducer({ isLoggedIn: true, session }, {});
createAppStore({ login }, new StateStorage('test', 1000));

let posted: object[] = [];
beforeEach(() => {
  posted = [];
});

vi.stubGlobal('fetch', async (_: string, { body }: { body: FormData | string }) => {
  if (!(body instanceof FormData)) {
    posted.push(Object.fromEntries(new URLSearchParams(body)));
    return Response.json({ S: 1 });
  }
  const filename = body.get('image');
  return Response.json(
    filename === 'huge' ? { code: 413, message: 'Too large.' } : { data: { filename } },
  );
});

const actionId = 'some/method';
const link = (name: string) => `/v1-sftp/kyc-remittance/${name}`;

test.each([
  ['WenzoPadalaSearchSender', { ip: 'stale' }, { ip: '10.0.0.7' }],
  ['WenzoPadalaSendBspConfirm', { risk: 'HIGH', photo: 'a' }, { photolink: link('a') }],
  ['WenzoPadalaSendBspConfirm', { risk: 'high', photo: 'a' }, { photolink: '' }],
  ['WPAddNewSenderHub', { imageUrl1: 'a' }, { idlink1: link('a'), idlink2: '' }],
  ['WPAddNewSenderHub', { imageUrl1: 'a', imageUrl2: 'b' }, { idlink2: link('b') }],
] as const)('%s adds the missing fields to %j', async (name, body, added) => {
  await run(unusedRequests[name], { actionId, ...body });
  expect(posted).toMatchObject([added]);
});

test('a request is not sent if its photo was refused', async () => {
  const outcome = await run(unusedRequests.WPAddNewSenderHub, { actionId, imageUrl1: 'huge' });
  expect(outcome).toMatchObject({ error: { message: 'Too large.' } });
  expect(posted).toEqual([]);
});
