import { expect, test } from 'vitest';
import { serverError } from './api/http';
import { errorText } from './errors';

test.each([
  [{ message: '', Error: 'a', error: 'b' }, 'a'],
  [{ code: 400 }, '{"code":400}'],
  [{ code: 404, message: { S: 0, M: 'Account closed' } }, 'Account closed'],
  [[{ param: 'email', msg: 'is required' }, { param: 'name' }], 'email is required'],
  [[{ msg: 'is required' }], 'is required'],
  [[{ param: 'email', msg: null }], 'email'],
  [[{ code: 7 }], '[{"code":7}]'],
  [{ code: 400, message: 'SUCCESS' }, serverError.message],
])('%j reads %s', (error, text) => {
  expect(errorText(error)).toBe(text);
});
