import { isDeepStrictEqual } from 'node:util';
import { formatPesosWithCommas } from '../core/formats.ts';
import { credit, debit } from '../core/ledger.ts';
import { type Member, memberByCode } from '../core/members.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import { anything, money, text, transpass } from '../core/validators.ts';

type Transfer = { sender: Member; receiver: Member; amount: number };

const checkedTransfers = new Map<string, Transfer>();
let count = 0;

const charge = 5_00;

const transferReply = (trackingNo: string, { receiver, amount }: Transfer) => ({
  code: 200,
  message: 'Success',
  trackingNo,
  username: `${receiver.firstName} ${receiver.lastName}`.toUpperCase(),
  charge: charge / 100,
  total: (amount + charge) / 100,
});

const amountText = (amount: number) => `PHP ${formatPesosWithCommas(amount)}`;

export default [
  jsonPost(
    '/v2-service/WenzoToWenzo-create',
    { schema: { receiverRegcode: text, amount: anything, transPass: transpass } },
    ({ member: sender, body }) => {
      if (typeof body.amount !== 'number' || body.amount <= 0) refuse('Invalid amount.');
      const amount = money(body.amount);
      const receiver = memberByCode(body.receiverRegcode) ?? refuse('Receiver not found.');
      if (receiver === sender) refuse('You cannot send to your own account.');
      if (amount + charge > sender.wallets.Wallet) refuse('Insufficient balance.');
      count += 1;
      const trackingNo = `WW${String(count).padStart(8, '0')}`;
      const transfer = { sender, receiver, amount };
      checkedTransfers.set(trackingNo, transfer);
      return rawReply({ ...transferReply(trackingNo, transfer), regcode: receiver.regcode });
    },
  ),

  jsonPost(
    '/v2-service/WenzoToWenzo-execute',
    {
      schema: {
        trackingno: text,
        receiverRegcode: text,
        amount: text,
        transPass: transpass,
        // Fields of the reply to "WenzoToWenzo-create", which the app must send back unchanged.
        code: anything,
        message: anything,
        trackingNo: anything,
        username: anything,
        charge: anything,
        total: anything,
      },
    },
    ({ member, body: { trackingno, transPass, ...asked } }) => {
      const transfer = checkedTransfers.get(trackingno);
      if (transfer?.sender !== member)
        refuse('This transfer was not found, or has already been made.');
      const { receiver, amount } = transfer;
      const expected = {
        ...transferReply(trackingno, transfer),
        receiverRegcode: receiver.regcode,
        amount: amountText(amount),
      };
      if (!isDeepStrictEqual(asked, expected))
        refuse('The transfer does not match the one that was checked.');

      const order = { amount, trackingNumber: trackingno };
      const sent = debit(member, {
        ...order,
        type: 'send money',
        charge,
        otpPurpose: 'bills payment',
      });
      credit(receiver, { ...order, type: 'receive money' });
      checkedTransfers.delete(trackingno);
      return rawReply({ code: 200, message: 'Success', balanceAfterSender: sent.balanceAfter });
    },
  ),
];
