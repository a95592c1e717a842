import { expect, test } from 'vitest';
import { secondsToResend } from './rules';

const now = Date.parse('2024-05-01T08:00:00Z');

test.each([
  ['just sent', '2024-05-01T08:00:00Z', 60],
  ['sent a while ago', '2024-05-01T07:59:20Z', 20],
  ['sent long ago', '2024-05-01T07:00:00Z', 0],
  ['on a phone whose clock is slow', '2024-05-01T09:00:00Z', 60],
  ['without a time', undefined, 60],
])('the time until an OTP can be resent: %s', (_, sentAt, seconds) => {
  expect(secondsToResend(sentAt, now)).toBe(seconds);
});
