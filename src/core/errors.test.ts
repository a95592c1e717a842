import { expect, test } from 'vitest';
import { serverError } from './api/http';
import { errorText } from './errors';

test.each([
  [{ message: '', Error: 'a', error: 'b' }, 'a'],
  [{ code: 404, data: {} }, serverError.message],
  [{ code: 404, body: { error: true, message: 'Fully booked' } }, 'Fully booked'],
  [{ code: 404, message: 'Success', data: { message: 'Fully booked' } }, 'Fully booked'],
  [{ code: 400, message: { code: 7, email: ['Unknown address'] } }, 'Unknown address'],
  [{ code: 'API_ERROR', message: [{ id: 7 }] }, serverError.message],
  [{ code: 404, message: { S: 0, M: 'Account closed' } }, 'Account closed'],
  [[{ param: 'email', msg: 'is required' }, { param: 'name' }], 'email is required'],
  [[{ msg: 'is required' }], 'is required'],
  [[{ param: 'email', msg: null }], 'email'],
  [[{ code: 7 }], serverError.message],
  [{ code: 400, message: 'SUCCESS' }, serverError.message],
])('%j is shown as %s', (error, text) => {
  expect(errorText(error)).toBe(text);
});
