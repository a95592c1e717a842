import { debit } from '../core/ledger.ts';
import { perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { ipAddress, moneyInput, text } from '../core/validators.ts';
import { clientOf } from '../shared/clients.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

const charge = 30_00;
const commission = 6_00;

/** The amounts whose fee a member has asked for. Only these can be sent. */
const quotesOf = perMember(() => new Set<number>());

export default [
  action(
    'kzr_wenzo_service/remittance_send_wenzo_padala',
    { sign: 'transaction', schema: { amount: moneyInput } },
    ({ member, body: { amount } }) => {
      const total = amount + charge - commission;
      if (total > member.wallets.Wallet) refuse('Insufficient balance.');
      quotesOf(member).add(amount);
      return { C: charge / 100, CM: commission / 100, T: total / 100 };
    },
  ),

  action(
    'kzr_wenzo_service/remittance_send_wenzo_padala_confirm',
    {
      sign: 'transaction',
      schema: {
        amount: moneyInput,
        sender_id: text,
        bene_id: text,
        sender_mobile: text,
        bene_name: text,
        ip_address: ipAddress,
      },
    },
    ({ member, body }) => {
      const { amount } = body;
      const sender = clientOf(member, body.sender_id);
      const beneficiary = clientOf(member, body.bene_id);
      if (sender === beneficiary)
        refuse('The sender and the beneficiary must be different people.');
      if (sender.mobileno !== body.sender_mobile)
        refuse("sender_mobile must be the sender's number.");
      if (beneficiary.fullname !== body.bene_name)
        refuse('The name does not match the beneficiary.');
      if (!quotesOf(member).has(amount)) refuse('Please get a quote for this amount first.');
      consumeTransferOtp(member);
      const { trackingNumber } = debit(member, {
        type: 'corvane padala',
        amount,
        charge: charge - commission,
        otpPurpose: 'bills payment',
      });
      quotesOf(member).delete(amount);
      return { TN: trackingNumber };
    },
  ),
];
