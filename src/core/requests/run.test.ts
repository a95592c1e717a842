import { beforeEach, expect, test, vi } from 'vitest';
import { networkError, serverError } from '@/core/api/http';
import { createReducer, joinReducers, LOGOUT } from '@/core/store/reducers';
import { STORAGE_LOAD, StateStorage } from '@/core/store/saving';
import { createAppStore, getState } from '@/core/store/store';
import { joinWords } from '@/core/text';
import { run } from './run';
import {
  defineRequests,
  payment,
  query,
  request,
  type Sender,
  unknownPaymentMessage,
} from './table';

const file = vi.hoisted(() => ({ text: '', isFull: false, left: () => {} }));
vi.mock('@/platform/storage', () => ({
  readText: async () => file.text,
  writeText: async (key: string, text: string) => {
    if (file.isFull) throw new Error('Full');
    if (key === 'key') file.text = text;
  },
}));
vi.mock('@/platform/alert', () => ({ alert: () => {}, untilAlertsClosed: async () => {} }));
vi.mock('@/platform/appState', () => ({
  onAppBackground: (callback: () => void) => {
    file.left = callback;
  },
}));

type Reply = { code?: number; data?: string };

/** Each function replies to one waiting request. */
const openRequests: ((reply: Reply | Promise<Reply>) => void)[] = [];
const sender: Sender<string, Reply> = {
  send: () => new Promise((resolve) => openRequests.push(resolve)),
  read: (data) => data as Reply,
};

const { reducer, requests } = defineRequests('shop', {
  find: query({ key: 'found', type: 'FIND', send: sender, persist: true }),
  pay: payment({ key: 'paid', type: 'PAY', send: sender }),
  register: request({
    key: 'registered',
    type: 'REGISTER',
    send: sender,
    unknownOutcomeMessage: 'Look there.',
  }),
  buy: request({
    key: 'bought',
    type: 'BUY',
    startSuffix: 'INPROGRESS',
    send: sender,
    keepOnLogout: true,
  }),
});
const form = createReducer({ transpass: 'Secret#1', note: 'kept' }, {});

const login = createReducer({ isLoggedIn: false, session: {} }, {});

const start = () => {
  const storage = new StateStorage('key', 1000);
  const store = createAppStore({ shop: joinReducers(reducer, form), form, login }, storage);
  return { storage, store };
};

beforeEach(() => {
  openRequests.length = 0;
  file.text = '';
  file.isFull = false;
});

const found = () => getState().shop.found;

test('the store has the reply to the latest request, and each caller gets its own', async () => {
  start();
  const first = run(requests.find, 'a');
  const second = run(requests.find, 'b');
  openRequests[1]({ data: 'b' });
  expect(await second).toEqual({ reply: { data: 'b' } });
  openRequests[0]({ data: 'a' });
  expect(await first).toEqual({ reply: { data: 'a' } });
  expect(found()).toEqual({ isLoad: false, data: { data: 'b' }, error: {} });
});

test('a refusal or an empty reply with HTTP 200 is an error and clears the last reply', async () => {
  start();
  const sentQuery = run(requests.buy, 'x');
  expect(getState().shop.bought).toMatchObject({ isLoad: true });
  openRequests[0]({ code: 400 });
  expect(await sentQuery).toEqual({ error: { code: 400 } });
  expect(getState().shop.bought).toEqual({ isLoad: false, data: {}, error: { code: 400 } });
  const again = run(requests.buy, 'x');
  openRequests[1]('' as Reply);
  expect(await again).toEqual({ error: serverError });
});

const fails = (error: unknown) => () => Promise.reject(error);
const busy = { code: 503, message: 'Busy' };
const unknown = (serverMessage = '') => ({
  code: 'E_UNKNOWN',
  message: joinWords(
    unknownPaymentMessage,
    serverMessage && `The server replied: "${serverMessage}"`,
  ),
});

test.each([
  ['a record', () => ({ code: 201 }), undefined],
  ['a receipt', () => ({ data: { TN: '7' } }), undefined],
  ['a refusal', () => ({ code: 402 }), { code: 402 }],
  ['an empty text', () => '', unknown()],
  ['an error with code 200', () => ({ code: 200, error: 'Timed out' }), unknown('Timed out')],
  ['an unknown outcome', () => busy, unknown('Busy')],
  ['a negative S', () => ({ S: -1, M: 'Declined', TN: '7' }), unknown('Declined')],
  [
    'a failure with code 200',
    () => ({ code: 200, status: 'FAILED', message: 'Declined', TN: '7' }),
    unknown('Declined'),
  ],
  [
    'a failure in its data',
    () => ({ code: 200, data: { status: 'FAILED', message: 'Declined', TN: '7' } }),
    unknown('Declined'),
  ],
  ['a broken connection', fails(networkError), unknown()],
  ['an unexpected exception', fails(new TypeError('Not a function')), unknown()],
])('a payment answered by %s', async (_, reply, error) => {
  start();
  const paid = run(requests.pay, 'x');
  openRequests[0](reply() as Reply);
  const outcome = await paid;
  expect(outcome.error && { ...outcome.error }).toEqual(error && expect.objectContaining(error));
});

test.each([
  ['a list', [], undefined],
  ['a field', { total: 0 }, undefined],
  ['nothing', {}, serverError.message],
  ['a text', 'Done', serverError.message],
  ['a message alone', { message: 'Success' }, serverError.message],
  ['an error', { code: 200, error: 'Down', data: [] }, 'Down'],
])('a query answered by %s', async (_, reply, message) => {
  start();
  const sentQuery = run(requests.find, 'a');
  openRequests[0](reply as Reply);
  expect((await sentQuery).error?.message).toBe(message);
});

test('a request with an unknownOutcomeMessage runs only once at a time', async () => {
  start();
  const first = run(requests.register, 'x');
  expect(await run(requests.register, 'y')).toEqual({});
  openRequests[0]({ code: 200 });
  expect(await first).toEqual({ reply: { code: 200 } });
  for (const code of [202, 408, 500]) {
    const next = run(requests.register, 'y');
    openRequests.at(-1)?.({ ...busy, code });
    expect((await next).error).toMatchObject({
      code: 'E_UNKNOWN',
      message: 'Look there. The server replied: "Busy"',
    });
  }
});

test('a reply for the previous member changes nothing', async () => {
  const { store } = start();
  const bought = run(requests.buy, 'x');
  openRequests[0]({ code: 200, data: 'mine' });
  await bought;
  const sentQuery = run(requests.find, 'a');
  store.dispatch({ type: LOGOUT });
  openRequests[1]({ data: 'a' });
  expect(await sentQuery).toEqual({});
  expect(found()).toEqual({ isLoad: false, data: {}, error: {} });
  expect(getState().shop.bought).toMatchObject({ data: { data: 'mine' } });
});

test('the saved store has no secrets, and no request is running after a restart', async () => {
  start();
  run(requests.find, 'a');
  file.left();
  expect(file.text).toContain('"note":"kept"');
  expect(file.text).not.toContain('Secret');

  const { store, storage } = start();
  store.dispatch({ type: STORAGE_LOAD, data: await storage.load() });
  expect(found()).toMatchObject({ isLoad: false });
  expect(getState().shop).toMatchObject({ note: 'kept', transpass: 'Secret#1' });

  file.text = 'not JSON';
  expect(await storage.load()).toEqual({});
});

test('a reply is saved only if its definition says so, and without secrets', async () => {
  start();
  const secrets = { otpCode: '1', cvv: 2, card_number: '3', regpin: '4', pin: 5 };
  const sentQuery = [run(requests.find, 'a'), run(requests.buy, 'x')];
  for (const reply of openRequests) reply({ data: 'a', ...secrets, ['0f'.repeat(16)]: 'digest' });
  await Promise.all(sentQuery);
  file.left();
  expect(JSON.parse(file.text).shop).toEqual({
    found: { isLoad: false, data: { data: 'a' }, error: {} },
    note: 'kept',
  });
});

test('a failed save is reported', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  file.isFull = true;
  start().store.dispatch({ type: LOGOUT });
  file.left();
  await vi.waitFor(() => expect(report).toHaveBeenCalledWith('Storage', new Error('Full')));
  report.mockRestore();
});

test('a save converts only the changed slices to text', () => {
  const storage = new StateStorage('key', 1000);
  const unchanged = { toJSON: vi.fn(() => 'large') };
  const slice = { still: unchanged };
  for (const count of [1, 2]) {
    storage.save({ slice, moving: { count } } as never);
    file.left();
  }
  expect(JSON.parse(file.text)).toEqual({ slice: { still: 'large' }, moving: { count: 2 } });
  expect(unchanged.toJSON).toHaveBeenCalledOnce();
});
