import { beforeEach, expect, test, vi } from 'vitest';
import type { Sender } from './table';

const phone = vi.hoisted(() => ({
  files: new Map<string, string>(),
  alerts: [] as string[],
  isRead: true,
  read: () => {},
}));
vi.mock('@/platform/storage', () => ({
  readText: async (key: string) => phone.files.get(key),
  writeText: async (key: string, text: string) => void phone.files.set(key, text),
}));
vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.mock('@/platform/alert', () => ({
  alert: (_: string, text: string) => phone.alerts.push(text),
  untilAlertsClosed: () =>
    new Promise<void>((read) => {
      phone.read = read;
      if (phone.isRead) read();
    }),
}));

const walletReads = vi.fn(async () => new Response('{"wallets":[]}'));
vi.stubGlobal('fetch', walletReads);

type Order = { amount: number };

let waiting: ((answer: object) => void)[];
const send: Sender<Order, object> = {
  send: () => new Promise((resolve) => waiting.push(resolve)),
  read: (kept) => kept as object,
};
const settle = () => vi.advanceTimersByTimeAsync(1);

async function answer(reply: object = { code: 200 }) {
  waiting.shift()?.(reply);
  await settle();
}

/** Restarts the app: only the phone's files remain. */
async function start(member: string) {
  vi.resetModules();
  waiting = [];
  const { createReducer, LOGIN_COMPLETE, LOGOUT } = await import('@/core/store/reducers');
  const { StateStorage } = await import('@/core/store/saving');
  const { createAppStore } = await import('@/core/store/store');
  const { defineRequests, payment, request } = await import('./table');
  const { reducer, requests } = defineRequests('shop', {
    buy: payment({ key: 'bought', type: 'BUY', send }),
    book: payment({
      key: 'booked',
      type: 'BOOK',
      send,
      unknownOutcomeMessage: 'Look at your bookings.',
    }),
    cancel: payment({
      key: 'gone',
      type: 'CANCEL',
      send,
      lockKey: ({ amount }) => amount,
      description: ({ amount }) => `Order ${amount}`,
    }),
    record: request({ key: 'recorded', type: 'RECORD', send }),
  });
  const login = createReducer(
    { isLoggedIn: false, session: {} },
    { [LOGIN_COMPLETE]: (_, { data }) => ({ isLoggedIn: true, session: { REGCODE: data } }) },
  );
  const store = createAppStore({ login, shop: reducer }, new StateStorage('key', 1000));
  const logIn = async (data: string) => {
    store.dispatch({ type: LOGOUT });
    store.dispatch({ type: LOGIN_COMPLETE, data });
    await settle();
  };
  await logIn(member);
  await (await import('./pendingPayments')).showMissedOutcomes();
  await settle();
  return { ...requests, ...(await import('./run')), logIn, store };
}

const told = () => phone.alerts.splice(0);
const stillRunning = expect.stringContaining('still being processed');

beforeEach(() => {
  vi.useFakeTimers();
  phone.files.clear();
  phone.isRead = true;
  walletReads.mockClear();
  told();
});

test('payments of one kind run one at a time, and refresh the wallets', async () => {
  const { run, buy, book, cancel } = await start('A');
  run(buy, { amount: 1 });
  run(book, { amount: 1 });
  expect([await run(buy, { amount: 2 }), told()]).toEqual([{}, [stillRunning]]);
  run(cancel, { amount: 1 });
  run(cancel, { amount: 2 });
  expect([waiting.length, told()]).toEqual([4, []]);
  await answer({ code: 402 });
  expect(walletReads).toHaveBeenCalledOnce();
  run(buy, { amount: 2 });
  expect(waiting).toHaveLength(4);
});

test('changing the clock does not unlock a payment', async () => {
  const { run, buy } = await start('A');
  const hour = 3_600_000;
  run(buy, { amount: 1 });
  vi.setSystemTime(Date.now() + hour);
  run(buy, { amount: 1 });
  vi.setSystemTime(Date.now() - 2 * hour);
  run(buy, { amount: 1 });
  expect([waiting.length, told()]).toEqual([1, [stillRunning, stillRunning]]);

  const again = await start('A');
  again.run(again.buy, { amount: 1 });
  expect([waiting.length, told().pop()]).toEqual([0, stillRunning]);
  await vi.advanceTimersByTimeAsync(180_000);
  again.run(again.buy, { amount: 1 });
  expect(waiting).toHaveLength(1);
});

test('after three minutes the outcome is unknown; a later reply is shown and removes the order', async () => {
  const { runPayment, buy, store } = await start('A');
  const removeFlow = vi.fn();
  const pay = () =>
    runPayment({ description: 'Shop', removeFlow }, (send) => send(buy, { amount: 1 }));
  const paid = pay();
  await vi.advanceTimersByTimeAsync(179_000);
  await pay();
  expect(told()).toEqual([stillRunning]);
  await vi.advanceTimersByTimeAsync(2000);
  expect(await paid).toEqual({ error: expect.objectContaining({ code: 'E_UNKNOWN' }) });

  removeFlow.mockClear();
  walletReads.mockClear();
  await answer({ code: 200, TN: 'T1' });
  expect(told()).toEqual([expect.stringMatching(/^Shop: It was accepted.* T1/)]);
  expect(walletReads).toHaveBeenCalledOnce();
  expect(removeFlow).toHaveBeenCalledExactlyOnceWith({ evenIfOpen: true });
  expect(store.getState().shop.bought).toMatchObject({ data: { TN: 'T1' } });
});

test('a late success stops a second payment that the same page has started', async () => {
  const { runPayment, buy, record } = await start('A');
  const pay = () =>
    runPayment({ pageId: 'shop' }, async (send) => {
      await send(record, { amount: 1 });
      return send(buy, { amount: 1 });
    });
  pay();
  await answer();
  await vi.advanceTimersByTimeAsync(180_000);
  const [late] = waiting.splice(0);
  const again = pay();
  late({ code: 200 });
  await settle();
  await answer();
  expect([await again, waiting]).toEqual([{}, []]);
});

test.each([
  ['unknown', [], 0],
  ['a success', { code: 200 }, 0],
  ['a refusal', { code: 402 }, 1],
])(
  'other pages for the same order, when the outcome of one is %s',
  async (_, outcome, sentLater) => {
    const { runPayment, buy, record } = await start('A');
    const pay = (pageId: string) =>
      runPayment({ pageId, orderId: '1' }, async (send) => {
        const { error } = await send(record, { amount: 1 });
        return error ? { error } : send(buy, { amount: 1 });
      });
    const replaced = pay('order');
    const [registerFirst] = waiting.splice(0);
    pay('history');
    await answer();
    const newest = pay('order again');
    await answer(outcome);
    registerFirst({ code: 402 });
    expect(await replaced).toEqual({});
    await answer();
    expect(waiting).toHaveLength(sentLater);
    await answer();
    expect(await newest).toEqual(sentLater ? { reply: { code: 200 } } : {});
  },
);

test('a late success does not stop a second payment that was sent already', async () => {
  const { runPayment, buy, record } = await start('A');
  const pay = () =>
    runPayment({ pageId: 'shop' }, async (send) => {
      const { reply } = await send(buy, { amount: 1 });
      return reply && send(record, { amount: 1 });
    });
  pay();
  await vi.advanceTimersByTimeAsync(180_000);
  const again = pay();
  await answer();
  for (const _ of ['paid', 'recorded']) await answer();
  expect(await again).toEqual({ reply: { code: 200 } });
});

test('a crash after a success is shown as a success, and removes the page', async () => {
  const { runPayment, buy } = await start('A');
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const removeFlow = vi.fn();
  const paid = runPayment({ pageId: 'shop', removeFlow }, async (send) => {
    const { reply } = await send(buy, { amount: 1 });
    if (reply) throw new TypeError('Cannot read properties of undefined');
  });
  await answer({ code: 200, TN: 'T1' });
  expect([await paid, told()]).toEqual([undefined, [expect.stringContaining('T1')]]);
  expect(removeFlow).toHaveBeenLastCalledWith({ evenIfOpen: true });
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});

test('a restart unlocks no pending payment, and only its member sees the notice, once', async () => {
  const { run, buy, book } = await start('A');
  run(buy, { amount: 1 });
  run(book, { amount: 1 });
  await answer();
  const other = await start('B');
  expect(told()).toEqual([]);
  other.run(other.book, { amount: 1 });
  expect(waiting).toHaveLength(1);

  for (const texts of [['Look at your bookings.'], []]) {
    const again = await start('A');
    expect(told()).toEqual(texts);
    again.run(again.book, { amount: 2 });
    expect([waiting.length, told()]).toEqual([0, [stillRunning]]);
  }
  vi.advanceTimersByTime(180_000);
  const later = await start('A');
  later.run(later.book, { amount: 2 });
  expect(waiting).toHaveLength(1);
});

test('an unread outcome is shown after a restart', async () => {
  const { run, buy } = await start('A');
  phone.isRead = false;
  run(buy, { amount: 1 });
  await answer({ S: 1, TN: 'T1' });
  phone.isRead = true;
  await start('A');
  expect(told()).toEqual([expect.stringContaining('accepted. Transaction No. T1')]);
});

test('an outcome that a logout has closed is shown after the next login', async () => {
  const { run, buy, logIn } = await start('A');
  phone.isRead = false;
  run(buy, { amount: 1 });
  await answer({ code: 200, TN: 'T1' });
  await logIn('B');
  phone.read();
  await settle();
  await logIn('A');
  expect(told()).toEqual([expect.stringContaining('T1')]);
});

test.each([
  [{ code: 200 }, 'It was accepted.'],
  [{ code: 402, message: 'No funds' }, 'No funds'],
  [[], 'may have gone through'],
])('the reply %j after a logout is shown only to its member', async (reply, text) => {
  const { run, buy, logIn } = await start('A');
  const paid = run(buy, { amount: 1 });
  await logIn('A');
  await run(buy, { amount: 1 });
  expect(told()).toEqual([stillRunning]);
  await logIn('B');
  await answer(reply);
  expect([await paid, told()]).toEqual([{}, []]);
  await logIn('A');
  expect(told()).toEqual([expect.stringContaining(text)]);
});

test.each(['B', 'A'])(
  'a late outcome replaces an unread one while %s is logged in',
  async (meanwhile) => {
    const { run, buy, logIn } = await start('A');
    phone.isRead = false;
    run(buy, { amount: 1 });
    if (meanwhile !== 'A') await logIn(meanwhile);
    await vi.advanceTimersByTimeAsync(180_000);
    await answer({ code: 200, TN: 'T1' });
    told();
    await start('A');
    expect(told()).toEqual([expect.stringContaining('T1')]);
  },
);

test('a session that ends on a payment page leaves a notice for its member', async () => {
  const { runPayment, buy, logIn } = await start('A');
  const { warnIfInterrupted } = await import('./pendingPayments');
  runPayment({}, async (send, setOutcome) => {
    await send(buy, { amount: 1 });
    setOutcome('Outside the app', new Promise(() => {}));
  });
  await answer();
  warnIfInterrupted('Inside, left')();
  const close = warnIfInterrupted('Inside the app');
  await logIn('B');
  close();
  expect(told()).toEqual([]);
  await logIn('A');
  expect(told()).toEqual(['Outside the app', 'Inside the app']);
});

async function startBooking() {
  const app = await start('A');
  const book = () =>
    app.runPayment({ pageId: 'trip' }, async (send) => {
      await send(app.record, { amount: 0 });
      await send(app.book, { amount: 1 });
      return send(app.record, { amount: 1 });
    });
  return { ...app, book, booked: book() };
}

test('several requests of one payment share a lock, and refresh the wallets once', async () => {
  const { book, booked } = await startBooking();
  for (const _ of [1, 2, 3]) {
    expect([await book(), told()]).toEqual([undefined, [stillRunning]]);
    await answer();
  }
  expect(await booked).toEqual({ reply: { code: 200 } });
  expect(walletReads).toHaveBeenCalledOnce();
});

test.each([
  [0, []],
  [1, ['Look at your bookings.']],
  [2, [expect.stringContaining('It was accepted.')]],
  [3, []],
])('the notice after a restart, when %i requests have a reply', async (answers, notes) => {
  await startBooking();
  for (let count = 0; count < answers; count++) await answer();
  await start('A');
  expect(told()).toEqual(notes);
});

test('a logout stops the remaining requests, and the member sees the outcome', async () => {
  const { logIn } = await startBooking();
  await answer();
  await logIn('B');
  await answer();
  expect([waiting, told()]).toEqual([[], []]);
  await logIn('A');
  expect(told()).toEqual([expect.stringContaining('It was accepted.')]);
});

test('a success is shown even if the next request was refused', async () => {
  const { runPayment, buy, book, logIn } = await start('A');
  runPayment({}, async (send) => {
    await send(book, { amount: 1 });
    return send(buy, { amount: 1 });
  });
  await answer();
  await logIn('B');
  await answer({ code: 402, message: 'No funds' });
  await logIn('A');
  expect(told()).toEqual([expect.stringMatching(/^It was accepted\..*No funds$/)]);
});

test('a late refusal is shown with the name of the payment', async () => {
  const { run, cancel } = await start('A');
  run(cancel, { amount: 7 });
  await vi.advanceTimersByTimeAsync(181_000);
  await answer({ code: 402, message: 'No funds' });
  expect(told()).toEqual(['Order 7: We could not complete this transaction. No funds']);
});
