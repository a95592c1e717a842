/*
 * Checks which replies to a reference search count as an answer, by calling the `requiredInReply`
 * check directly with no request sent.
 */
import { expect, test, vi } from 'vitest';
import { checkReference } from './transfer';

vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.mock('@/platform/appendPicture', () => ({ appendPicture: () => {} }));

/**
 * The total is text with a thousands separator, which must pass as a positive amount just as the
 * plain number does.
 */
const found = { objectId: '1A', amount: 1000, total: '1,015.50' };

// The refused reply passes although it has no amounts: its result lacks an `objectId`, so the
// amounts are not checked.
test.each([
  ['with its total', { code: 200, result: found }, true],
  ['without its total', { code: 200, result: { ...found, total: undefined } }, false],
  ['without its amount', { result: { ...found, amount: null } }, false],
  ['with a fee that is no number', { result: { ...found, channelFee: 'n/a' } }, false],
  ['that is refused', { code: 404, error: 'Not found', result: {} }, true],
  ['without an answer', 'Maintenance', false],
])('a reference %s', (_, DATA, isAnswer) => {
  expect(Boolean(checkReference('').requiredInReply?.({ DATA } as never))).toBe(isAnswer);
});
