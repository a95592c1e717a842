import { expect, test } from 'vitest';
import {
  formatDisplayMobile,
  mapSummaryRatesFromApi,
  type ReceiptContext,
  receiptOf,
} from './order';
import { benefitsOf, periodsOffered, planOptions, policyOf } from './plans';
import { boughtPolicy, purchaseRefusal } from './senders';

const rowsOf = (durations: (string | number)[]) =>
  durations.map((duration, id) => ({
    id,
    duration,
    option: {
      coverages: ['10', '2', '1'].map((place) => ({ id: place, coverage_name: `${id}/${place}` })),
    },
  }));

test.each([
  [[12, '3', 6], 0, ['3: 1', '6: 2', '12: 0']],
  [[6, 24], 1, ['6: 0']],
  [['soon', 12, '12'], 1, ['12: 2']],
])('rows of %j months show the benefits of row %i and offer %j', (durations, shown, offered) => {
  const rows = rowsOf(durations);
  expect(benefitsOf(1, rows).benefits.map(({ label }) => label)).toEqual(
    [1, 2, 10].map((id) => `${shown}/${id}`),
  );
  expect(periodsOffered(rows).map(({ months, row }) => `${months}: ${row.id}`)).toEqual(offered);
});

test('missing options and benefits have defaults', () => {
  expect(benefitsOf('3').benefits.map(({ amount }) => amount)).toEqual([
    40_000, 40_000, 40_000, 4000, 40_000, 4000,
  ]);
  expect(planOptions(6).at(-1)?.option_name).toBe('Option 6');
  expect(planOptions(1e9)).toHaveLength(100);
  expect(benefitsOf(1, [{ option: { coverages: {} as [] } }]).benefits).toHaveLength(6);
  expect(policyOf({ duration: '6', policy_number: 'P' }, '1')).toMatchObject({
    duration: 6,
    policynumber: 'P',
  });
});

test.each([
  [{ amount: '620', discount: 20, charge: 12 }, 612],
  [{}, 480],
  [{ amount: 0, premium: 900, charge: 0, fee: 50 }, 480],
  [{ premium_cost: 100.1, discount: null, discountAmount: 0.2, transactionFee: 'free' }, 99.9],
  [{ amount: 500, charge: 15, totalCharge: '1000' }, 1000],
  [{ amount: 500, discount: 600, charge: 15 }, 0],
  [{ amount: '1,620.50', charge: 12 }, 1632.5],
])('rates of %j over a premium of 480 cost %d', (rates, total) => {
  expect(mapSummaryRatesFromApi(rates, '480').total).toBe(total);
});

test('without a premium, the price is unknown', () => {
  expect(mapSummaryRatesFromApi({ discount: 20 }).total).toBeNaN();
});

test.each([
  [{ status: 'success', trackingNo: 'T1' }, true],
  [{ return_code: '1', ecoc_number: 'E1' }, true],
  [{ return_code: 1, client_reference_code: 'C1' }, true],
  [{ status: 'SUCCESS', trackingNo: 7 }, true],
  [{ status: 'SUCCESS' }, false],
  [{ status: 'SUCCESS', trackingNo: '  ' }, false],
  [{ status: 'FAILED', return_code: 0, trackingNo: 'T1' }, false],
  [null, false],
])('the reply %j is a purchase: %s', (data, isBought) => {
  expect(Boolean(boughtPolicy({ data }))).toBe(isBought);
});

test.each([
  [{ code: 200, message: 'Outer', data: { message: ' Inner ' } }, 'Inner'],
  [{ code: 200, message: 'Outer', data: { message: ' ' } }, 'Outer'],
  [{ code: 200, message: 'Success', data: {} }, undefined],
  [{ code: 200, message: 'Posted', data: { status: 'SUCCESS' } }, undefined],
  [{ code: 200, message: 'Queued' }, undefined],
  [{ code: 200, message: 'Queued', data: { status: 'PENDING' } }, undefined],
  [{ code: 500, message: 'Timed out', data: {} }, undefined],
])('the reply %j is refused with %j', (reply, words) => {
  expect(purchaseRefusal(reply)?.message).toBe(words);
});

test('a receipt with only a certificate number gets a made-up transaction ID', () => {
  const order = { time: Date.UTC(2026, 5, 15), total: 0 } as ReceiptContext;
  const { number, rows } = receiptOf(order, { ecoc_number: 'E1' });
  expect(number).toBe('E1');
  expect(rows).toContainEqual(['Transaction ID', expect.stringMatching(/^FPGAI-2026-\d{6}$/)]);
});

test.each(['09171234567', '639171234567', '+63 917 123 4567'])('shows the number %s', (mobile) => {
  expect(formatDisplayMobile(mobile)).toBe('+63 917 123 4567');
});
