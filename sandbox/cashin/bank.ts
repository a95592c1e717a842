/*
 * Takes deposit slips as fund requests and lets a test control settle them. A request credits
 * nothing: it is stored as PENDING in the member's own list, and the wallet is credited only when
 * the control approves it. The control gives one status to all of the member's pending deposits at
 * once.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { credit } from '../core/ledger.ts';
import { perMember } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import {
  matching,
  membersOwn,
  moneyInput,
  oneOf,
  text,
  type Validator,
} from '../core/validators.ts';
import { wasUploaded } from '../shared/files.ts';
import { requireFlag } from './common.ts';

type Deposit = { institution: string; refno: string; amount: number; status: string };

const depositsOf = perMember((): Deposit[] => []);
/**
 * Shared by all members, so no two requests get the same tracking number while the module stays
 * loaded.
 */
let count = 0;

/**
 * The slip must be uploaded before the request. The path /v1-sftp/fundrequest/a.jpg is looked up
 * as /src/files/fundrequest/a.jpg, and the validated value is just a.jpg.
 */
const slip: Validator<string> = (value) => {
  const [, name] = /^\/v1-sftp\/fundrequest\/(.+)$/.exec(text(value)) ?? [];
  if (!wasUploaded(`/src/files/fundrequest/${name}`)) throw 'must be an uploaded deposit slip';
  return name as string;
};

export default [
  action(
    'kzr_funding_service/fund_request',
    {
      sign: 'transaction',
      schema: {
        session: text,
        mobileno: membersOwn('mobile'),
        fundtype: oneOf('WENZO'),
        deposittype: oneOf('Bank'),
        institution: oneOf(
          'BDO',
          'SECURITY BANK',
          'Hong Leong Bank',
          'OCBC Bank',
          'Sharjah Islamic Bank',
        ),
        amount: moneyInput,
        refno: matching(/^[0-9a-zñ]+$/i, 'must be letters and digits'),
        branchname: oneOf('ass'),
        datetime: matching(/^\d{4}\/\d\d\/\d\d \d\d:\d\d:\d\d$/, 'must be a date and a time'),
        image_URL: matching(
          /^ftp:\/\/(.+:.*@)?[^@:/]+:800\/Fund_Request\/$/,
          'must be the address of the folder "Fund_Request"',
        ),
        sftp_dir: slip,
        ip: oneOf(settings.placeholderIp),
      },
    },
    ({ member, body: { institution, refno, amount } }) => {
      requireFlag(member, 'fund_request');
      consumeOtp(member.regcode, 'bills payment');
      const deposits = depositsOf(member);
      // Deposits of any status count, so a rejected reference number cannot be sent again, while
      // the same number at another institution is accepted.
      if (deposits.some((each) => each.refno === refno && each.institution === institution))
        refuse('This reference number has already been submitted.');
      deposits.push({ institution, refno, amount, status: 'PENDING' });
      count += 1;
      return { TN: `FR${String(count).padStart(8, '0')}` };
    },
  ),

  testControl(
    'deposits',
    { schema: { status: oneOf('APPROVED', 'REJECTED') } },
    ({ member, body }) => {
      // filter makes a new array of the same objects, so setting a status changes the stored
      // deposit. A second call finds nothing pending and credits nothing twice.
      const pending = depositsOf(member).filter(({ status }) => status === 'PENDING');
      for (const deposit of pending) {
        deposit.status = body.status;
        if (body.status === 'APPROVED') credit(member, { type: 'Cash In', amount: deposit.amount });
      }
      return { settled: pending.length };
    },
  ),
];
