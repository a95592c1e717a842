/*
 * Handles payouts that need approval before any money moves. Creating a request checks the
 * remittance and the IDs, then stores the request as PENDING in the member's list. The wallet is
 * credited when `decide` sets DONE, called either by the first status query or by the test
 * control. Two listings split the same requests into open ones and closed ones.
 */
import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { digits, matching, moneyInput, oneOf, text } from '../core/validators.ts';
import { type Client, clientOf, personOf } from '../shared/clients.ts';
import { countryCode } from '../shared/countries.ts';
import { findId } from '../shared/payoutIds.ts';
import { findUnpaid, type PendingRemittance, payOut } from './pendingRemittances.ts';

const service = 'kzr_wenzo_service_nes';

/**
 * The keys also define `Status` and the values that the test control accepts. A new status counts
 * as closed unless `isOpen` names it.
 */
const statusMessages = {
  PENDING: 'This request is waiting for approval.',
  ONGOING: 'This request is being processed.',
  DONE: 'This request was approved.',
  CANCELLED: 'This request was cancelled.',
};

type Status = keyof typeof statusMessages;

type PayoutRequest = {
  trackingNumber: string;
  status: Status;
  createdDate: string;
  remittance: PendingRemittance;
  sender: Client;
  beneficiary: Client;
  /**
   * Not the same as being closed: a test can set PENDING or ONGOING, and this flag then keeps the
   * status query from approving the request.
   */
  isDecided?: boolean;
};

/**
 * Shared by all members, so tracking numbers do not repeat between them.
 */
let count = 0;
const requestsOf = perMember((): PayoutRequest[] => []);
const isOpen = ({ status }: PayoutRequest) => status === 'PENDING' || status === 'ONGOING';

function decide(member: Member, request: PayoutRequest, status: Status) {
  // Pays first, so a refusal leaves the request as it was. A cancelled request leaves the
  // remittance unpaid, and a new request can be made for it.
  if (status === 'DONE') payOut(member, request.remittance, request.remittance.amount);
  Object.assign(request, { status, isDecided: true });
}

const requestRecord = ({ trackingNumber, status, remittance }: PayoutRequest) => ({
  trackingNumber,
  status,
  currency: 'PHP',
  amount: formatPesos(remittance.amount),
});

const names = ({ fname, lname }: Client) => ({ fname, lname });
/**
 * An empty list is answered with a refusal, not with an empty `T_DATA`.
 */
const listOf = (T_DATA: object[]) => (T_DATA.length ? { T_DATA } : refuse('NO DATA'));

const letters = matching(/^[A-Za-z][A-Za-z ]*$/, 'must have only letters');
const empty = oneOf('');

// biome-ignore format: a table
const payoutFields = {
  refno: digits, sender_id: text, beneficiary_id: text, amount: moneyInput, currency: oneOf('PHP'),
  primaryId: text, secondaryId: text, tertiaryId: empty, branch_location: empty, country: countryCode,
  occupation: letters, relationbene: letters, empname: letters, fundsrc: letters,
  countrybirth: letters, nationality: letters,
};

export default [
  action(
    `${service}/create_payout_western_request`,
    { sign: 'transaction', schema: payoutFields },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'western', body.refno);
      if (body.amount !== remittance.amount) refuse('The amount does not match this remittance.');
      // Compares by identity, which works because a lookup returns the stored remittance. Closed
      // requests do not block a new one.
      if (requestsOf(member).some((each) => isOpen(each) && each.remittance === remittance))
        refuse('A request for this remittance is already pending.');
      const sender = clientOf(member, body.sender_id);
      const beneficiary = clientOf(member, body.beneficiary_id);
      // The same ID may be given twice. It is then checked as PRIMARY both times, since one ID
      // cannot have both types; a different second ID must be SECONDARY.
      const requiredTypes = [
        [body.primaryId, 'PRIMARY'],
        [body.secondaryId, body.secondaryId === body.primaryId ? 'PRIMARY' : 'SECONDARY'],
      ];
      for (const [id, requiredType] of requiredTypes) {
        const { idtype, is_expired } = findId(member, personOf(sender), id);
        if (idtype !== requiredType || is_expired !== 'VALID')
          refuse(`This is not a valid ${requiredType} ID.`);
      }
      // This service has no separate lookup, so creating the request counts as one. Without this
      // line `payOut` would refuse at approval.
      remittance.wasLookedUp = true;
      count += 1;
      // Pads the counter to eight digits: the first request becomes "WU00000001".
      const trackingNumber = `WU${String(count).padStart(8, '0')}`;
      const createdDate = manilaDateTime();
      const parties = { remittance, sender, beneficiary };
      // New requests go to the front, so both listings show the latest first.
      requestsOf(member).unshift({ trackingNumber, status: 'PENDING', createdDate, ...parties });
      return { TN: trackingNumber };
    },
  ),

  action(
    `${service}/fetch_pending_payout_western_request`,
    { schema: { TYPE: oneOf(9) } },
    ({ member }) =>
      listOf(
        requestsOf(member)
          .filter(isOpen)
          .map((one) => ({
            ...requestRecord(one),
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
        requestsOf(member)
          .filter((one) => !isOpen(one))
          .map((one) => ({
            ...requestRecord(one),
            sender_name: one.sender.fullname,
            beneficiary_name: one.beneficiary.fullname,
            createdDate: one.createdDate,
          })),
      ),
  ),

  /**
   * Payouts wait for approval. The sandbox approves one when the app first asks for its status,
   * unless a test has already set it.
   */
  action(`${service}/get_pending_wu_txn_status`, { schema: { trackno: text } }, (asked) => {
    const request =
      requestsOf(asked.member).find((one) => one.trackingNumber === asked.body.trackno) ??
      refuse('Tracking number not found.');
    // Runs before the reply is built, so the first query already reports the approval. Later
    // queries skip it, which keeps the wallet from being credited twice.
    if (!request.isDecided) decide(asked.member, request, 'DONE');
    return { M: statusMessages[request.status] };
  }),

  testControl(
    'westernPayout',
    { schema: { status: oneOf(...(Object.keys(statusMessages) as Status[])) } },
    ({ member, body }) => {
      // The filtered array is separate from the stored list, so it still holds the requests that
      // the loop closes, and the reply can show their new status.
      const open = requestsOf(member).filter(isOpen);
      for (const request of open) decide(member, request, body.status);
      return { requests: open.map(requestRecord) };
    },
  ),
];
