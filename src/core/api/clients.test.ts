/*
 * Tests the three API clients against a fake `fetch`, so the real encoding, headers and sorting of
 * errors run without a network. Tests queue replies with `answer`, call a client, and then compare
 * the outcome or the recorded calls. The store is real, with a small login reducer, because the
 * JSON client reads the member's credentials from it. The gateway's token outlives a single test,
 * so the order of the gateway tests matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createReducer, LOGIN_COMPLETE, LOGOUT } from '@/core/store/reducers';
import { StateStorage } from '@/core/store/saving';
import { createAppStore } from '@/core/store/store';
import { ActionApi, error500, formEncode, Request } from './actionApi';
import { GatewayApi } from './gatewayApi';
import { mayHaveActed, networkError, serverError } from './http';
import { JsonApi } from './jsonApi';

// Vitest moves these mocks above the imports, so the store modules get them instead of the
// device's app state and storage.
vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));
vi.mock('@/platform/storage', () => ({ readText: async () => null, writeText: async () => {} }));

const login = createReducer(
  { isLoggedIn: false, session: {} },
  { [LOGIN_COMPLETE]: (_, { data }) => ({ isLoggedIn: true, session: data as object }) },
);
const store = createAppStore({ login }, new StateStorage('test', 1000));

const fetched = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', fetched);
// Clears the recorded calls as well as the replies, so that tests can count calls from 0 and no
// lasting reply reaches the next test.
afterEach(() => fetched.mockReset());

/**
 * Texts are sent as they are, which allows pages and broken JSON; other values become JSON.
 * Replies are used up in the order in which they were queued.
 */
const answer = (status: number, body: unknown) =>
  fetched.mockResolvedValueOnce(
    new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }),
  );

const headersOfCall = (call: number) => fetched.mock.calls[call][1]?.headers;

const page = '<html><body>Maintenance</body></html>';
const expired = 'CLIENT AND SERVER OUT-OF-SYNC. PLEASE LOG IN AGAIN.';

// The lower-case "session expired" must pass as a success, because the comparison is
// case-sensitive.
test.each([
  ['done', 200, { S: 1, TI: '7' }, { code: 200, data: { S: 1, TI: '7' } }],
  ['done without S', 200, { M: 'session expired' }, { code: 200, data: { M: 'session expired' } }],
  ['a text', 200, 'stored', { code: 200, data: 'stored' }],
])('action service, %s', async (_, status, body, reply) => {
  answer(status, body);
  expect(await ActionApi.apicallback({ actionId: 'a/b' })).toEqual(reply);
});

// The columns are title, status, reply, expected code and expected message. `undefined` means that
// the code isn't compared. In the 404 row with two messages, `msg` wins over `message`.
test.each([
  [
    'an ended session',
    200,
    { S: 1, M: `Sorry: ${expired}` },
    'E_UNAUTHORIZED',
    `Sorry: ${expired}`,
  ],
  [
    'the same in a list',
    200,
    { S: 1, M: ['Session expired'] },
    'E_UNAUTHORIZED',
    ['Session expired'],
  ],
  ['a refusal', 200, { S: 0, M: 'Insufficient balance' }, 'API_ERROR', 'Insufficient balance'],
  ['a refusal without a message', 200, { S: '0', M: '' }, 'API_ERROR', 'Request failed'],
  ['status 500', 500, { message: 'x' }, undefined, error500],
  ['messages in order', 404, { msg: 'a', message: 'b' }, undefined, 'a'],
  ['a plain text', 404, 'Not Found', undefined, 'Not Found'],
  ['a record for each field', 422, { message: { email: ['Unknown'] } }, undefined, 'Unknown'],
  ['a maintenance page', 503, page, 502, serverError.message],
  ['a maintenance page that claims success', 200, page, 502, serverError.message],
])('action service, %s', async (_, status, body, code, message) => {
  answer(status, body);
  // Turns the rejection into a value, so that the same error can be checked twice.
  const failure = await ActionApi.apicallback({ actionId: 'a/b' }).catch((error) => error);
  expect(failure).toMatchObject(code ? { code, message } : { message });
  // A refusal must not look as if the server might have acted, whereas a status from 500 or a web
  // page must, even with status 200.
  expect(mayHaveActed(failure)).toBe(status >= 500 || body === page);
});

// Replies and errors share this table. In an error reply, a `code` of 401, 410 or 411 in the body
// outweighs the HTTP status, so the body is thrown unchanged even with a 500. A 500 with the code
// 400 becomes the general server error, with the server's message.
test.each([
  ['a reply', 200, { code: 200, data: 1 }, { code: 200, data: 1 }],
  ['HTML inside data', 200, { data: '<html>' }, { data: '<html>' }],
  ['a text that is no JSON', 200, '{"code":20', '{"code":20'],
  ['an error record', 400, { code: 411, message: 'x' }, { code: 411, message: 'x' }],
  [
    'field errors',
    400,
    [{ param: 'email', msg: 'is required' }],
    [{ param: 'email', msg: 'is required' }],
  ],
  ['a message with another name', 400, { Error: 'No funds' }, { Error: 'No funds' }],
  ['an unknown phone', 500, { code: 401, message: 'x' }, { code: 401, message: 'x' }],
  ['an ended session', 502, { code: 410 }, { code: 410 }],
  ['a phone to activate', 503, { code: 411, data: 'x' }, { code: 411, data: 'x' }],
  [
    'another code',
    500,
    { code: 400, message: 'x' },
    { ...serverError, message: 'x', mayHaveActed: 'x' },
  ],
  ['a page', 500, page, serverError],
  ['an empty error', 502, '', serverError],
  ['an error without content', 500, '""', serverError],
])('JSON service, %s', async (_, status, body, outcome) => {
  answer(status, body);
  expect(await JsonApi.callGet('/x').catch((error) => error)).toEqual(outcome);
});

test('a broken connection is the same error in every client', async () => {
  // Fails for all three requests, unlike `answer`, which serves one. `toBe` requires the shared
  // error object itself; the gateway must pass it on without trying to log in.
  fetched.mockRejectedValue(new TypeError('Failed to fetch'));
  await expect(ActionApi.apicallback({ actionId: 'a' })).rejects.toBe(networkError);
  await expect(JsonApi.callGet('/x')).rejects.toBe(networkError);
  await expect(GatewayApi.callPost('/x')).rejects.toBe(networkError);
});

test('the method is sent in the portal query and in the form', async () => {
  answer(200, {});
  await ActionApi.apicallback({
    actionId: 'kzr_login/forgot',
    a: undefined,
    b: null,
    c: [1, true],
  });
  const [address, options] = fetched.mock.calls[0];
  // The slash of the `actionId` stays in the address, but becomes `%2F` in the form.
  expect(address).toMatch(/\/webportal\?op=pa\/kzr_login\/forgot$/);
  expect(options?.body).toBe('actionId=kzr_login%2Fforgot&b=&c%5B0%5D=1&c%5B1%5D=true');
  // Non-ASCII letters are encoded as UTF-8 bytes, and a space becomes `%20`, not a plus sign.
  expect(formEncode({ "it's": 'ñ !' })).toBe('it%27s=%C3%B1%20%21');
});

test('a GET request has a default query', async () => {
  answer(200, {});
  await new Request('https://a.ph', '').get('/x');
  expect(fetched.mock.calls[0][0]).toBe('https://a.ph/x?where=%7B%7D&skip=0&limit=30&sort=%5B%5D');
});

test('a service without an address gets no request', async () => {
  const refusal = { message: 'This service is not available right now.' };
  // The address is just "/x", which `http` refuses before it calls `fetch`.
  await expect(new Request('', '').post('/x', {})).rejects.toMatchObject(refusal);
  expect(fetched).not.toHaveBeenCalled();
});

test('JSON requests identify the logged-in member, or the one that the caller names', async () => {
  const session = { REGCODE: 'A1', SYSTEM_KEY_TOKEN: { token: 'T1' } };
  // Sends one request and returns the token and account code from its headers. `own` holds the
  // optional credentials of the caller.
  const pair = async (...own: string[]) => {
    answer(200, {});
    await JsonApi.callGet('/x', ...own);
    const headers = headersOfCall(fetched.mock.calls.length - 1) as Record<string, string>;
    return [headers.skt, headers.regcode];
  };

  expect(await pair()).toEqual([undefined, undefined]);
  store.dispatch({ type: LOGIN_COMPLETE, data: session });
  expect(await pair()).toEqual(['T1', 'A1']);
  expect(await pair('T2', 'A2')).toEqual(['T2', 'A2']);
  // A token without an account code is ignored, and the logged-in member's pair is sent. The two
  // are never mixed.
  expect(await pair('T2')).toEqual(['T1', 'A1']);
  answer(200, 'selfie.png');
  await JsonApi.callPostForText('/x', new FormData());
  // The member is still logged in here, so the empty headers show that this call leaves the
  // credentials out.
  expect(fetched.mock.lastCall?.[1]?.headers).toEqual({});
  store.dispatch({ type: LOGOUT });
  expect(await pair()).toEqual([undefined, undefined]);
});

// Must run before the tests below, which set a token: the first call expects that none has been
// stored yet.
test('the gateway client keeps the latest token', async () => {
  // Queues three separate responses, because the body of a `Response` can be read only once.
  for (const _ of [1, 2, 3]) answer(200, {});
  await GatewayApi.callPost('/a');
  await GatewayApi.callPost('/b', {}, 'X');
  await GatewayApi.callPost('/c');
  expect(
    [0, 1, 2].map((call) => (headersOfCall(call) as Record<string, string>).Authorization),
  ).toEqual([undefined, 'Bearer X', 'Bearer X']);
});

/**
 * The client logs in on exactly this message. Without the full stop, as in the last row below, the
 * 401 is an ordinary refusal.
 */
const stranger = { message: 'Unauthenticated.' };

// The columns are title, replies in order, outcome and requested paths. After a failed login, the
// outcome is the first refusal and not the login's "Down".
test.each<[string, [number, object][], object, string[]]>([
  [
    'logs in and repeats the request',
    [
      [401, stranger],
      [200, { token: 'T' }],
      [200, { done: 1 }],
    ],
    { done: 1 },
    ['/a', '/api/login', '/a'],
  ],
  [
    'logs in only once',
    [
      [401, stranger],
      [200, { token: 'T' }],
      [401, stranger],
    ],
    { code: 401, ...stranger },
    ['/a', '/api/login', '/a'],
  ],
  [
    'repeats nothing after a failed login',
    [
      [401, stranger],
      [500, { message: 'Down' }],
    ],
    { code: 401, ...stranger },
    ['/a', '/api/login'],
  ],
  [
    'treats any other message as a refusal',
    [[401, { message: 'Unauthenticated' }]],
    { code: 401, message: 'Unauthenticated' },
    ['/a'],
  ],
])('the gateway %s', async (_, replies, outcome, paths) => {
  for (const [status, body] of replies) answer(status, body);
  expect(await GatewayApi.callPost('/a', { order: 1 }, 'old').catch((error) => error)).toEqual(
    outcome,
  );
  const { calls } = fetched.mock;
  // Keeps the part after `/gateway`, so the gateway address in the settings must end with it.
  expect(calls.map(([url]) => String(url).split('/gateway')[1])).toEqual(paths);
  // For rows with a repeated call: it must carry the original body and the token from the login,
  // not "old".
  if (calls[2])
    expect(calls[2][1]).toMatchObject({
      body: '{"order":1}',
      headers: { Authorization: 'Bearer T' },
    });
});

test('the gateway client repeats nothing after a login that took too long', async () => {
  // Fakes the date alone, so that promises and timers run normally.
  vi.useFakeTimers({ toFake: ['Date'] });
  answer(401, stranger);
  fetched.mockImplementationOnce(async () => {
    // The login seems to take 181 seconds, one more than `requestTimeout` allows. The two calls
    // are the refused one and the login.
    vi.setSystemTime(Date.now() + 181_000);
    return new Response('{"token":"T"}');
  });
  expect(await GatewayApi.callPost('/a').catch((error) => error)).toMatchObject(stranger);
  expect(fetched).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
