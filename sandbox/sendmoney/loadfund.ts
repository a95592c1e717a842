import { address, money, number } from '../core/kinds.ts';
import { give, pay } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { spendSmsCheck } from '../shared/transactionOtp.ts';

export default [
  action(
    'kzr_wenzo_service/wenzo_to_loadfund',
    { sign: 'transaction', takes: { amount: number, ip: address } },
    ({ member, body }) => {
      if (body.amount < 1) refuse('Invalid amount.');
      const order = { type: 'convert to load fund', amount: money(body.amount) };
      spendSmsCheck(member);
      const { trackingNumber } = pay(member, { ...order, code: 'bills payment' });
      give(member, { ...order, type: 'load fund', wallet: 'Load Wallet' });
      return { TN: trackingNumber };
    },
  ),
];
