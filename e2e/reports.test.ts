import type { App } from './core/app';
import { expect, flow } from './core/flow';

const minute = 60_000;

const rows = (count: number, more: object = {}) =>
  Array.from({ length: count }, (_, index) => ({
    transType: 'buy load',
    trackingNumber: `T${index + 1}`,
    createdAt: new Date(Date.now() - (index + 5) * minute).toISOString(),
    amount: 100 + index,
    charge: 0,
    income: 0,
    balanceBefore: 5000,
    balanceAfter: 4900 - index,
    ...more,
  }));

async function scrollToEnd(app: App) {
  const seen = new Set<string>();
  for (let step = 0; step < 20; step += 1) {
    for (const number of await app.texts(/^T\d+$/)) seen.add(number);
    await app.scroll(/^T\d+$/, 500);
  }
  return seen;
}

flow('loads all transactions, twenty at a time', {}, async ({ app, server }) => {
  await server.runControl('report', { rows: rows(45) });
  await app.press('Reports');
  await app.see('T1', '5 minutes ago');
  expect((await scrollToEnd(app)).size).toBe(45);
  const sent = (await server.requests()).filter(({ path }) => path.includes('getReport'));
  expect(sent.map(({ fields }) => fields.skip)).toEqual([0, 20, 40]);
  expect(sent[0]?.fields).toEqual({ skip: 0, limit: 20 });
});

flow('lists each transaction once after a refresh', {}, async ({ app, server, member }) => {
  await server.runControl('report', { rows: rows(25) });
  const path = `getReport/${member.regcode}`;
  await server.interceptNext({ path, delay: 1 });
  await server.interceptNext({ path, delay: 'untilReleased' });
  await app.press('Reports');
  await app.see('T1');
  await app.pullToRefresh('T1');
  await expect.poll(async () => (await server.requests(path)).length).toBe(4);
  await server.releaseRequests();
  expect((await scrollToEnd(app)).size).toBe(25);
  await app.seeTimes('T25', 1);
});

flow('shows an error once and continues from there', {}, async ({ app, server, member }) => {
  await server.runControl('report', { rows: rows(30) });
  const path = `getReport/${member.regcode}`;
  await server.interceptNext({ path, status: 500 });
  await app.press('Reports');
  await app.press('OK');
  await app.see('We could not load your transactions.');

  await server.interceptNext({ path, delay: 1 });
  await server.interceptNext({ path, status: 500 });
  await app.press('Refresh');
  await app.press('OK');
  expect((await scrollToEnd(app)).size).toBe(20);
  await app.press('Load more');
  expect(await scrollToEnd(app)).toContain('T30');
});

flow('shows the details of a transaction', {}, async ({ app, server }) => {
  await server.runControl('report', {
    rows: [
      ...rows(1, { trackingNumber: 'TICKET', transType: 'ticketing', charge: 50 }),
      ...rows(1, { transType: 'wenzo to wenzo', createdAt: 'some day' }),
    ],
  });
  await app.press('Reports');
  await app.press('Send money');
  await app.see('Transaction Type: wenzo to wenzo', 'Balance After: 4900');
  await app.seeNot('Date & Time');
  await app.press('OK');
  await app.press('Ticketing');
  await app.see('Base Fare: 100', 'Total Amount: 150.00');
  await app.press('OK');
});
