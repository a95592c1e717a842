import { expect, test, vi } from 'vitest';
import { home } from './requests';

vi.mock('expo-crypto', () => ({}));

const wallets = [
  { name: 'Wallet', balance: 100 },
  { name: 'Load Wallet', balance: 50 },
];

test.each([
  ['sendmoney/types/SEND_MONEY_SUCCESS', { balanceAfterSender: 80 }, 80],
  ['bills/types/BILLS_TRANSACTION_SUCCESS', { balanceAfterSender: '0.00' }, '0.00'],
  ['bills/types/BILLS_TRANSACTION_SUCCESS', { balanceAfterSender: 0 }, 0],
  ['sendmoney/types/SEND_MONEY_SUCCESS', { balanceAfterSender: '' }, 100],
  ['sendmoney/types/SEND_MONEY_SUCCESS', {}, 100],
])('%s with %o leaves %s in the wallet', (type, data, balance) => {
  const before = home(undefined, { type: 'home/types/FETCH_FUND_SUCCESS', data: wallets });
  const after = home(before, { type, data }) as { fund: { data: typeof wallets } };
  expect(after.fund.data).toEqual([{ name: 'Wallet', balance }, wallets[1]]);
});
