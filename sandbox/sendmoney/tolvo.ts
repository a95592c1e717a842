import { isDeepStrictEqual } from 'node:util';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { ipAddress, mobile, number, text } from '../core/validators.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

const paid = new Set<string>();

function problemOf(reference: string) {
  if (!/^TV\d{6}$/.test(reference)) return 'Reference number not found.';
  if (paid.has(reference)) return 'This reference number has already been used.';
}

const cashInOf = (objectId: string) => ({
  objectId,
  user: { firstName: 'Ramon', lastName: 'Villanueva', mobileNumber: '09185550142' },
  roleType: 'Driver',
  amount: 1000,
  transactionFee: 10,
  channelFee: 5.5,
  total: 1015.5,
  transactionNumber: `TN${objectId.slice(2)}`,
});

export default [
  action('kzr_tolvo/check_ref_cashin', { schema: { referenceID: text } }, ({ body }) => {
    const error = problemOf(body.referenceID);
    return {
      DATA: error ? { code: 404, error } : { code: 200, result: cashInOf(body.referenceID) },
    };
  }),

  action(
    'kzr_tolvo/process_tolvo_cashin',
    {
      sign: 'transaction',
      schema: {
        referenceID: text,
        accname: text,
        mobile,
        amount: number,
        charge: number,
        channelfee: number,
        trackno: text,
        ip_address: ipAddress,
      },
    },
    ({ member, body: { referenceID, ip_address, ...sent } }) => {
      const problem = problemOf(referenceID);
      if (problem) refuse(problem);
      const { user, amount, transactionFee, channelFee, ...cashIn } = cashInOf(referenceID);
      const expected = {
        accname: `${user.firstName} ${user.lastName}`,
        mobile: user.mobileNumber,
        amount,
        charge: transactionFee,
        channelfee: channelFee,
        trackno: cashIn.transactionNumber,
      };
      if (!isDeepStrictEqual(sent, expected))
        refuse('The details do not match the reference number.');
      consumeTransferOtp(member);
      const { trackingNumber } = debit(member, {
        type: 'tolvo cash in',
        amount: amount * 100,
        charge: (transactionFee + channelFee) * 100,
        otpPurpose: 'bills payment',
      });
      paid.add(referenceID);
      return { T: trackingNumber };
    },
  ),
];
