import { expect, test } from 'vitest';
import { LOGOUT } from '@/core/store/reducers';
import { gcashAmount, paymayaAmount } from './ewallets/rules';
import { recentAccounts } from './recent';

test.each([
  ['GCash', '100', undefined],
  ['GCash', '40000', undefined],
  ['GCash', '50.5', 'minimum'],
  ['GCash', '100.50', 'Invalid.'],
  ['GCash', '40000.5', 'maximum'],
  ['PayMaya', '100', undefined],
  ['PayMaya', '50000', undefined],
  ['PayMaya', '50000.01', 'between'],
])('%s and the amount %s', (wallet, amount, word) => {
  const rules = wallet === 'GCash' ? gcashAmount : paymayaAmount;
  const message = rules.map((rule) => rule(amount, {})).find(Boolean);
  expect(message).toEqual(word && expect.stringContaining(word));
});

test('the recent lists have the last ten accounts, each once, until the logout', () => {
  const sent = [...'ABCDEFGHIJKE'].map((receiverRegcode) => ({
    type: 'sendmoney/types/SEND_MONEY_SUCCESS',
    data: { receiverRegcode, balanceAfterSender: 1 },
  }));
  const gcash = { type: 'sendmoney/types/SEND_GCASH_SUCCESS', data: { first_field: '0917' } };
  const first = recentAccounts(undefined, { type: '' });
  const state = [...sent, gcash, gcash].reduce(recentAccounts, first);
  expect(state).toEqual({
    recentSend: [...'EKJIHGFDCB'].map((receiverRegcode) => ({ receiverRegcode })),
    recentgcash: [{ first_field: '0917' }],
  });
  expect(recentAccounts(state, { type: LOGOUT })).toEqual({ recentSend: [], recentgcash: [] });
});
