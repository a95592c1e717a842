import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { digits, matching, moneyInput, oneOf, text } from '../core/validators.ts';
import { type Client, clientOf, personOf } from '../shared/clients.ts';
import { countryCode } from '../shared/countries.ts';
import { idOf } from '../shared/payoutIds.ts';
import { findUnpaid, type PendingRemittance, payOut } from './pendingRemittances.ts';

const service = 'kzr_wenzo_service_nes';

const answers = {
  PENDING: 'This request is waiting for approval.',
  ONGOING: 'This request is being processed.',
  DONE: 'This request was approved.',
  CANCELLED: 'This request was cancelled.',
};

type Status = keyof typeof answers;

type Filed = {
  trackingNumber: string;
  status: Status;
  createdDate: string;
  remittance: PendingRemittance;
  sender: Client;
  beneficiary: Client;
  isDecided?: boolean;
};

let count = 0;
const filedBy = perMember((): Filed[] => []);
const isOpen = ({ status }: Filed) => status === 'PENDING' || status === 'ONGOING';

function decide(member: Member, request: Filed, status: Status) {
  if (status === 'DONE') payOut(member, request.remittance, request.remittance.amount);
  Object.assign(request, { status, isDecided: true });
}

const shown = ({ trackingNumber, status, remittance }: Filed) => ({
  trackingNumber,
  status,
  currency: 'PHP',
  amount: formatPesos(remittance.amount),
});

const names = ({ fname, lname }: Client) => ({ fname, lname });
const listOf = (T_DATA: object[]) => (T_DATA.length ? { T_DATA } : refuse('NO DATA'));

const words = matching(/^[A-Za-z][A-Za-z ]*$/, 'must have only letters');
const empty = oneOf('');

// biome-ignore format: a table
const filed = {
  refno: digits, sender_id: text, beneficiary_id: text, amount: moneyInput, currency: oneOf('PHP'),
  primaryId: text, secondaryId: text, tertiaryId: empty, branch_location: empty, country: countryCode,
  occupation: words, relationbene: words, empname: words, fundsrc: words,
  countrybirth: words, nationality: words,
};

export default [
  action(
    `${service}/create_payout_western_request`,
    { sign: 'transaction', schema: filed },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'western', body.refno);
      if (body.amount !== remittance.amount) refuse('The amount does not match this remittance.');
      if (filedBy(member).some((each) => isOpen(each) && each.remittance === remittance))
        refuse('A request for this remittance is already pending.');
      const sender = clientOf(member, body.sender_id);
      const beneficiary = clientOf(member, body.beneficiary_id);
      const kinds = [
        [body.primaryId, 'PRIMARY'],
        [body.secondaryId, body.secondaryId === body.primaryId ? 'PRIMARY' : 'SECONDARY'],
      ];
      for (const [id, kind] of kinds) {
        const { idtype, is_expired } = idOf(member, personOf(sender), id);
        if (idtype !== kind || is_expired !== 'VALID') refuse(`This is not a valid ${kind} ID.`);
      }
      remittance.wasLookedUp = true;
      count += 1;
      const trackingNumber = `WU${String(count).padStart(8, '0')}`;
      const createdDate = manilaDateTime();
      const parties = { remittance, sender, beneficiary };
      filedBy(member).unshift({ trackingNumber, status: 'PENDING', createdDate, ...parties });
      return { TN: trackingNumber };
    },
  ),

  action(
    `${service}/fetch_pending_payout_western_request`,
    { schema: { TYPE: oneOf(9) } },
    ({ member }) =>
      listOf(
        filedBy(member)
          .filter(isOpen)
          .map((one) => ({
            ...shown(one),
            sender: names(one.sender),
            beneficiary: names(one.beneficiary),
          })),
      ),
  ),

  action(
    `${service}/get_western_union_payout_donecancelled`,
    { schema: { TYPE: oneOf(9, 10) } },
    ({ member }) =>
      listOf(
        filedBy(member)
          .filter((one) => !isOpen(one))
          .map((one) => ({
            ...shown(one),
            sender_name: one.sender.fullname,
            beneficiary_name: one.beneficiary.fullname,
            createdDate: one.createdDate,
          })),
      ),
  ),

  /** The sandbox approves a request at its first status check. */
  action(`${service}/get_pending_wu_txn_status`, { schema: { trackno: text } }, (asked) => {
    const request =
      filedBy(asked.member).find((one) => one.trackingNumber === asked.body.trackno) ??
      refuse('Unknown tracking number.');
    if (!request.isDecided) decide(asked.member, request, 'DONE');
    return { M: answers[request.status] };
  }),

  /** The back office decides on the agent's open requests. */
  testControl(
    'westernPayout',
    { schema: { status: oneOf(...(Object.keys(answers) as Status[])) } },
    ({ member, body }) => {
      const open = filedBy(member).filter(isOpen);
      for (const request of open) decide(member, request, body.status);
      return { requests: open.map(shown) };
    },
  ),
];
