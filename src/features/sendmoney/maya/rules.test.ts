import { expect, test } from 'vitest';
import { isWrongCode, messageOf, outcomeOf } from './rules';

const trackingNumber = 'MY7';
const onHold = 'This transaction is currently on hold. Tracking Number: MY7';

test.each([
  [{ status: 'OTP', trackingNumber, remarks: 'Waits.' }, 'Waits.', 'MY7', onHold],
  [{ status: 'APPROVED', trackingNumber, remarks: 'Sent.' }, 'Sent.', undefined, 'Sent.'],
  [{ status: 'DECLINED', trackingNumber, remarks: '' }, 'DECLINED', undefined, 'DECLINED'],
  [{ status: 'OTP' }, 'OTP', undefined, 'OTP'],
  [undefined, 'Queued', undefined, 'Queued'],
])('the outcome of a transfer logged as %j', (smartpaymayaLog, message, onHold, text) => {
  const reply = { code: 200, message: 'Queued', data: { data: { smartpaymayaLog } } };
  expect(outcomeOf(reply)).toEqual({ message, onHold });
  expect(messageOf(reply)).toBe(text);
});

test.each([
  ['Invalid verification code.', true],
  ['Wrong OTP', true],
  ['Code does not match', true],
  ['Invalid session.', false],
  ['The verification service is down.', false],
  ['Insufficient balance.', false],
])('"%s" means a wrong OTP: %s', (message, isWrong) => {
  expect(isWrongCode({ message })).toBe(isWrong);
});
