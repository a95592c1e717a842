import { afterEach, expect, test, vi } from 'vitest';
import { md5 } from '@/core/api/digest';
import { serverError } from '@/core/api/http';
import { selectRawSession, selectSession } from '@/core/session';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { StateStorage } from '@/core/store/saving';
import { createAppStore, dispatch, getState } from '@/core/store/store';
import { joinWords } from '@/core/text';
import { run } from './run';
import { action, jsonPost, jsonPostForData, upload, uploadForFilename } from './senders';
import { payment, query, request, type Sender, unknownPaymentMessage } from './table';

vi.mock('@/platform/alert', () => ({ alert: () => {}, untilAlertsClosed: async () => {} }));
vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));
vi.mock('@/platform/storage', () => ({ writeText: async () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => 'phone', ipAddress: () => '' }));
vi.mock('@/platform/appendPicture', () => ({ appendPicture: () => {} }));

const session = { REGCODE: 'A1', SYSTEM_KEY_TOKEN: { token: 'T1' }, FIRSTNAME: null };
const login = createReducer({ isLoggedIn: true, session }, {});
createAppStore({ login }, new StateStorage('test', 1000));

const fetched = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', fetched);
afterEach(() => fetched.mockReset());

function mockReply(body: unknown, status = 200) {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  fetched.mockImplementation(async () => new Response(text, { status }));
}

type Picture = { uri: string };
const definition = { key: 'done', type: 'DO' };
const sendBy = (send: Sender<Picture, unknown>, more = {}, kind = request) =>
  run({ ...kind({ ...definition, send, ...more }), slice: 'shop', name: 'do' }, { uri: 'file' });

test.each([
  [504, 'upstream request timeout', action('a'), 'upstream request timeout'],
  [502, { message: 'Bad gateway' }, action('a'), 'Bad gateway'],
  [504, { message: 'Timed out' }, jsonPost('/a'), 'Timed out'],
  [502, '"Bad gateway"', jsonPost('/a'), 'Bad gateway'],
  [200, '', jsonPost('/a'), ''],
  [200, { code: 200 }, jsonPostForData('/a'), ''],
  [200, '{"code":200,"da', jsonPostForData('/a'), ''],
])('status %i with %j is an unknown outcome', async (status, body, send, serverMessage) => {
  mockReply(body, status);
  const { error } = await sendBy(send, {}, payment);
  expect(error).toMatchObject({
    code: 'E_UNKNOWN',
    message: joinWords(
      unknownPaymentMessage,
      serverMessage && `The server replied: "${serverMessage}"`,
    ),
  });
  expect((await sendBy(send)).error?.message).toBe(serverMessage || serverError.message);
});

test('null fields are removed, unless the definition keeps them', async () => {
  const reply = { code: 200, message: null, data: [{ a: null, b: 0, c: { d: null } }, null] };
  mockReply(reply);
  const cleaned = { code: 200, data: [{ b: 0, c: {} }, null] };
  expect(await sendBy(jsonPost('/a'))).toStrictEqual({ reply: cleaned });
  expect(await sendBy(jsonPost('/a'), { keepNulls: true })).toStrictEqual({ reply });
  mockReply({ list: null });
  expect(await sendBy(jsonPost('/a'), { keepNulls: true }, query)).toEqual({
    reply: { list: null },
  });
  expect(selectSession(getState())).not.toHaveProperty('FIRSTNAME');
  expect(selectRawSession(getState())).toBe(session);
});

test('the signed password of a JSON body may have another name', async () => {
  mockReply({ code: 200 });
  await jsonPost<{ pw: string }, unknown>('/a', { sign: 'transaction', passwordKey: 'pw' }).send({
    pw: 'Secret#1',
  });
  const sent = JSON.parse(String(fetched.mock.calls[0][1]?.body));
  expect(sent).toEqual({ pw: 'Secret#1', T1: md5(`A1T1${md5('Secret#1')}`) });
});

test('a request without the password for its signature is not sent', async () => {
  const send = action<{ transpass: string }, unknown>('a', { sign: 'transaction' });
  const { error } = await sendBy(send as unknown as Sender<Picture, unknown>, {
    unknownOutcomeMessage: '?',
  });
  expect(error).toEqual({ message: 'Please enter your transaction password again.' });
  expect(fetched).not.toHaveBeenCalled();
});

const notStored = 'Something went wrong! Please try again';

test.each([
  [{ data: { url: '/a.png' } }, upload('/a'), undefined],
  [{ data: { url: '/a.png' } }, upload('/a', { requiredInReply: ['url', 'filename'] }), notStored],
  [{ data: { urls: ['/a.png'] } }, upload('/a', { requiredInReply: ['urls'] }), undefined],
  [{ data: { urls: [] } }, upload('/a', { requiredInReply: ['urls'] }), notStored],
  ['a.png', uploadForFilename('/a'), undefined],
  [{ code: 400, message: 'Too large' }, uploadForFilename('/a'), 'Too large'],
  [{ code: 400 }, uploadForFilename('/a'), notStored],
])('an upload answered by %j', async (body, send, message) => {
  mockReply(body);
  expect((await sendBy(send)).error?.message).toBe(message);
});

test('a picture that is still being compressed at the logout is not sent', async () => {
  const uploading = sendBy(upload('/a'));
  dispatch({ type: LOGOUT });
  expect(await uploading).toEqual({});
  expect(fetched).not.toHaveBeenCalled();
});
