import { beforeEach, expect, test, vi } from 'vitest';
import type { Sender } from './table';

const phone = vi.hoisted(() => ({ files: new Map<string, string>(), alerts: [] as string[] }));
vi.mock('@/platform/storage', () => ({
  readText: async (key: string) => phone.files.get(key),
  writeText: async (key: string, text: string) => void phone.files.set(key, text),
}));
vi.mock('@/platform/appState', () => ({ whenLeft: () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.mock('@/platform/alert', () => ({
  alert: (_: string, text: string) => phone.alerts.push(text),
}));

const walletReads = vi.fn(async () => new Response('{"wallets":[]}'));
vi.stubGlobal('fetch', walletReads);

type Order = { amount: number; transpass?: string; ref?: number };

let waiting: ((answer: object) => void)[];
const send: Sender<Order, object> = {
  send: () => new Promise((resolve) => waiting.push(resolve)),
  read: (kept) => kept as object,
};
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

async function answer(reply: object = { code: 200 }) {
  waiting.shift()?.(reply);
  await settle();
}

/** A new start of the app: only the phone's files are left of the last one. */
async function start(member: string) {
  vi.resetModules();
  waiting = [];
  const { defineFields, LOGIN_COMPLETE, LOGOUT } = await import('@/core/store/reducers');
  const { StateStorage } = await import('@/core/store/saving');
  const { createAppStore } = await import('@/core/store/store');
  const { defineRequests, payment, request } = await import('./table');
  const { reducer, requests } = defineRequests('shop', {
    buy: payment({ key: 'bought', type: 'BUY', send }),
    book: payment({
      key: 'booked',
      type: 'BOOK',
      send,
      order: ({ amount }) => amount,
      unsure: { message: 'Look at your bookings.' },
    }),
    record: request({ key: 'recorded', type: 'RECORD', send }),
  });
  const login = defineFields(
    { isLoggedIn: false, session: {} },
    { [LOGIN_COMPLETE]: (_, { data }) => ({ isLoggedIn: true, session: { REGCODE: data } }) },
  );
  const store = createAppStore({ login, shop: reducer }, new StateStorage('key', 1000));
  const logIn = (data: string) => {
    store.dispatch({ type: LOGOUT });
    store.dispatch({ type: LOGIN_COMPLETE, data });
  };
  logIn(member);
  await (await import('./paymentNotes')).tellOfLeftPayments();
  return { ...requests, ...(await import('./run')), logIn, store };
}

const told = () => phone.alerts.splice(0);
const onItsWay = expect.stringContaining('already on its way');

beforeEach(() => {
  phone.files.clear();
  walletReads.mockClear();
  told();
});

test('the store hears of a payment that a later one has overtaken', async () => {
  const { run, buy, store } = await start('A');
  run(buy, { amount: 1 });
  run(buy, { amount: 2 });
  await settle();
  await answer({ TN: 1 });
  expect(store.getState().shop.bought).toMatchObject({ data: { TN: 1 } });
  await answer();
});

test('an order is not sent again while it is under way, and the wallets are read after it', async () => {
  const { run, buy, book } = await start('A');
  run(buy, { amount: 1, transpass: 'x' });
  run(book, { amount: 1, ref: 1 });
  expect(await run(buy, { transpass: 'y', amount: 1 })).toEqual({});
  expect(await run(book, { amount: 1, ref: 2 })).toEqual({});
  expect(told()).toEqual([onItsWay, onItsWay]);
  run(buy, { amount: 2 });
  expect(waiting).toHaveLength(3);

  await answer({ code: 402 });
  expect(walletReads).toHaveBeenCalledOnce();
  run(buy, { amount: 1 });
  expect(waiting).toHaveLength(3);
});

test('after a restart its member alone hears, once, of a payment without an answer', async () => {
  const { run, buy, book } = await start('A');
  run(buy, { amount: 1 });
  run(book, { amount: 1 });
  await answer();
  await start('B');
  expect(told()).toEqual([]);
  await start('A');
  await start('A');
  expect(told()).toEqual(['Look at your bookings.']);
});

test.each([
  [{ code: 200 }, 'It was accepted.'],
  [{ code: 402, message: 'No funds' }, 'No funds'],
  [[], 'may have gone through'],
])('the answer %j after a logout reaches its member alone', async (reply, text) => {
  const { run, buy, logIn } = await start('A');
  const paid = [run(buy, { amount: 1 }), run(buy, { amount: 2 })];
  logIn('A');
  await run(buy, { amount: 1 });
  await answer(reply);
  expect(told()).toEqual([onItsWay, expect.stringContaining(text)]);

  logIn('B');
  await answer(reply);
  expect([await Promise.all(paid), told()]).toEqual([[{}, {}], []]);
  logIn('A');
  expect(told()).toEqual([expect.stringContaining(text)]);
});

async function startBooking() {
  const app = await start('A');
  const book = () =>
    app.holdPayment('trip', async (step) => {
      await step(app.record, { amount: 0 });
      await step(app.book, { amount: 1 });
      return step(app.record, { amount: 1 });
    });
  return { ...app, book, booked: book() };
}

test('several requests are one payment: one lock, and one reading of the wallets', async () => {
  const { book, booked } = await startBooking();
  for (const _ of [1, 2, 3]) {
    expect([await book(), told()]).toEqual([undefined, [onItsWay]]);
    await answer();
  }
  expect(await booked).toEqual({ reply: { code: 200 } });
  expect(walletReads).toHaveBeenCalledOnce();
});

test.each([
  [0, []],
  [2, ['Look at your bookings.']],
  [3, []],
])('their note after %i answers', async (answers, notes) => {
  await startBooking();
  for (let count = 0; count < answers; count++) await answer();
  await start('A');
  expect(told()).toEqual(notes);
});

test('a logout ends them, and their member is told', async () => {
  const { logIn } = await startBooking();
  await answer();
  logIn('B');
  await answer();
  expect([waiting, told()]).toEqual([[], []]);
  logIn('A');
  expect(told()).toEqual(['Look at your bookings.']);
});
