import { credit, debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { ipAddress, moneyInput } from '../core/validators.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

export default [
  action(
    'kzr_wenzo_service/wenzo_to_loadfund',
    { sign: 'transaction', schema: { amount: moneyInput, ip: ipAddress } },
    ({ member, body }) => {
      if (body.amount < 1_00) refuse('Invalid amount.');
      const order = { type: 'convert to load fund', amount: body.amount };
      // Every member needs an OTP for the payment; some need another one before the transfer.
      consumeTransferOtp(member);
      const { trackingNumber } = debit(member, { ...order, otpPurpose: 'bills payment' });
      credit(member, { ...order, type: 'load fund', wallet: 'Load Wallet' });
      return { TN: trackingNumber };
    },
  ),
];
