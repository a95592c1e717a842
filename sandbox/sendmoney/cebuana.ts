/*
 * Sends domestic cash remittances from a member's wallet and keeps the senders and beneficiaries
 * they need. All state is in one record per member, which starts with a sample sender and two
 * beneficiaries. A send debits amount and charge at once and stores the remittance as held or
 * sent, depending on its amount. A held one is looked up by TN and becomes sent once the OTP is
 * right; from then on it is looked up by RF. Cancelling and refunding both start from a sent
 * remittance and pay back amount and charge.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { checkLimits, credit, debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { testOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import {
  day,
  digits,
  ipAddress,
  moneyInput,
  oneOf,
  optional,
  type SchemaValues,
  text,
} from '../core/validators.ts';
import {
  beneficiaryRecord,
  type Person,
  peso,
  type RegisteredPerson,
  senderRecord,
} from '../shared/cebuana.ts';

const service = 'kzr_cebuana_service';
const newerService = 'kzr_cebuana_service_tavik';

/** Larger remittances are on hold until the member enters the OTP from the e-mail. */
const holdAbove = 5_000_00;
/**
 * In centavos, with each upper bound included: 500.00 costs 19.65, 500.01 and 5,000.00 cost 45.00,
 * and 5,000.01 costs 120.00. Remittances do not store their charge; details, cancellations and
 * refunds calculate it again, so new tiers would also change what existing remittances pay back.
 */
const chargeFor = (amount: number) =>
  amount <= 500_00 ? 19_65 : amount <= holdAbove ? 45_00 : 120_00;

type Sender = RegisteredPerson & { beneficiaries: RegisteredPerson[] };
type Remittance = {
  TN: string;
  RF: string;
  sender: Sender;
  beneficiary: RegisteredPerson;
  amount: number;
  /**
   * Moves from held to sent, then to either cancelled or refunded. Nothing leaves those last two
   * states.
   */
  state: 'held' | 'sent' | 'cancelled' | 'refunded';
};

const recordsOf = perMember(() => {
  const senders: Sender[] = [
    {
      id: '1001',
      ...{ fname: 'Elena', mname: 'Diaz', lname: 'Torres', birthdate: '1984-05-12' },
      beneficiaries: [
        { id: '2001', fname: 'Nico', mname: 'Diaz', lname: 'Torres', birthdate: '2001-09-30' },
        { id: '2002', fname: 'Luz', lname: 'Abad', birthdate: '1959-01-18' },
      ],
    },
  ];
  // One counter numbers senders and beneficiaries alike, so the first person added gets 3001 and
  // no id is used twice within a member. Sending depends on this, as it finds the sender through
  // the beneficiary's id alone.
  return { senders, remittances: [] as Remittance[], lastId: 3000 };
});

/**
 * A missing part counts as empty, and case and outer spaces are ignored: " Luz ", no middle name
 * and "Abad" give "luz||abad". The separator keeps "Ana Maria" + "Cruz" different from "Ana" +
 * "Maria Cruz".
 */
const normalizeName = (...parts: (string | undefined)[]) =>
  parts.map((part = '') => part.trim().toLowerCase()).join('|');

/**
 * The parts must come as first, middle and last name. The middle name counts, so leaving out one
 * that is registered is a mismatch.
 */
const isNamed = ({ fname, mname, lname }: Person, ...parts: (string | undefined)[]) =>
  normalizeName(fname, mname, lname) === normalizeName(...parts);

const senderOf = (member: Member, id: string) =>
  recordsOf(member).senders.find((each) => each.id === id) ?? refuse('Sender not found.');

const personFields = {
  fname: text,
  mname: optional(text),
  lname: text,
  birthdate: day,
  mobile: digits,
  ip: ipAddress,
};

function newPerson(
  member: Member,
  registered: RegisteredPerson[],
  fields: SchemaValues<typeof personFields>,
): RegisteredPerson {
  const { fname, mname, lname, birthdate } = fields;
  // A duplicate has the same full name and the same birthdate, within the given list only. One
  // person can therefore be a beneficiary of several senders.
  if (registered.some((each) => isNamed(each, fname, mname, lname) && each.birthdate === birthdate))
    refuse('This person is already registered.');
  // Only builds the record; the caller adds it to its own list. The mobile number and IP address
  // are validated but not kept.
  return { id: String(++recordsOf(member).lastId), fname, mname, lname, birthdate };
}

const amountFields = {
  currency_id: oneOf(peso.CUR_ID),
  amount(value: unknown) {
    const amount = moneyInput(value);
    // Works in centavos, so the limits are 1.00 and 40,000.00 pesos.
    return checkLimits(amount, 1_00, 40_000_00);
  },
};

/**
 * Matches only while the state is held, so a remittance that has been released can be neither
 * released again nor sent a new code.
 */
const findOnHold = (member: Member, trackno: string) =>
  recordsOf(member).remittances.find(({ TN, state }) => TN === trackno && state === 'held') ??
  refuse('We could not find a transaction on hold with this number.');

/**
 * Also finds cancelled and refunded remittances, so their details stay available. Callers that
 * need one still in the sent state must check that themselves.
 */
const findSent = (member: Member, number: string) =>
  recordsOf(member).remittances.find(({ RF, state }) => RF === number && state !== 'held') ??
  refuse('Reference number not found.');

/**
 * Both Cebuana services can release a remittance on hold. The newer one also needs the IP address.
 */
const otpRoutes = (family: string, ip: (value: unknown) => unknown) => [
  action(
    `${family}/resend_cebuana_OTP`,
    { sign: 'session', schema: { trackno: text, ip } },
    ({ member, body }) => {
      // Called only for its refusal when nothing is on hold under this number. The stored
      // remittance does not change.
      findOnHold(member, body.trackno);
      return { M: 'We have sent a new code.' };
    },
  ),
  action(
    `${family}/unhold_cebuana_send_service`,
    { sign: 'session', schema: { trackno: text, vcode: optional(text), ip } },
    ({ member, body }) => {
      const remittance = findOnHold(member, body.trackno);
      if (body.vcode !== testOtp) refuse('Invalid verification code.');
      // The wallet was debited when the remittance was made, so a release only changes the state.
      // The reply is the first to give the member the RF.
      remittance.state = 'sent';
      const { RF } = remittance;
      return {
        RF,
        M:
          family === newerService ? `The transaction was released. Reference No. ${RF}.` : sentText,
      };
    },
  ),
];

/**
 * otpRoutes reads this only when a request is handled, by which time the whole module has loaded,
 * so it may be declared after that function.
 */
const sentText = 'Remittance sent!';

const cancelOrRefund = (method: string, state: 'cancelled' | 'refunded', type: string) =>
  action(
    `${newerService}/${method}`,
    { sign: 'transaction', schema: { ctrl_no: text } },
    (request) => {
      const remittance = findSent(request.member, request.body.ctrl_no);
      // Keeps the money from being paid back twice: after either route succeeds, the state is no
      // longer sent and both routes refuse.
      if (remittance.state !== 'sent')
        refuse(`This remittance has already been ${remittance.state}.`);
      // The charge is returned too. A remittance of 6,000.00 credits 600_000 + 12_000 = 612_000
      // centavos.
      credit(request.member, { type, amount: remittance.amount + chargeFor(remittance.amount) });
      remittance.state = state;
      return { M: `The remittance was ${state}.` };
    },
  );

export default [
  action(
    `${service}/search_sender`,
    { schema: { fname: optional(text), lname: optional(text), client_no: optional(text) } },
    ({ member, body: { fname, lname, client_no } }) => {
      // Accepts a client number alone or both names together. A number with a name, one name alone
      // or nothing at all is refused.
      if (client_no ? fname || lname : !(fname && lname))
        refuse('Please enter both names, or only the client number.');
      // The name search leaves out the middle name, so it can find several senders. No match gives
      // an empty list, unlike the beneficiary search, which refuses with "NO DATA".
      const found = recordsOf(member).senders.filter((each) =>
        client_no
          ? senderRecord(each).C_NO === client_no.toUpperCase()
          : normalizeName(each.fname, each.lname) === normalizeName(fname, lname),
      );
      return { C_DATA: found.map(senderRecord) };
    },
  ),

  action(
    `${service}/register_sender`,
    { sign: 'transaction', schema: personFields },
    ({ member, body }) => {
      const { senders } = recordsOf(member);
      // newPerson runs before the push and throws on a duplicate, which leaves the list as it was.
      senders.push({ ...newPerson(member, senders, body), beneficiaries: [] });
      return {};
    },
  ),

  action(`${service}/search_beneficiary`, { schema: { sender_id: text } }, ({ member, body }) => {
    const { beneficiaries } = senderOf(member, body.sender_id);
    return beneficiaries.length
      ? { B_DATA: beneficiaries.map(beneficiaryRecord) }
      : refuse('NO DATA');
  }),

  action(
    `${service}/register_beneficiary`,
    { sign: 'transaction', schema: { ...personFields, sender_id: text } },
    ({ member, body }) => {
      const { beneficiaries } = senderOf(member, body.sender_id);
      beneficiaries.push(newPerson(member, beneficiaries, body));
      return {};
    },
  ),

  action(`${newerService}/fetch_available_currency`, {}, () => ({ C_DATA: [peso] })),

  action(`${service}/get_domestic_rates`, { schema: amountFields }, ({ body: { amount } }) => ({
    SF: chargeFor(amount) / 100,
    TA: formatPesos(amount + chargeFor(amount)),
  })),

  action(
    `${service}/send_domestic_remittance`,
    {
      sign: 'transaction',
      schema: {
        ...amountFields,
        sender_fname: text,
        sender_mname: optional(text),
        sender_lname: text,
        beneficiary_id: text,
        beneficiary_fname: text,
        beneficiary_mname: optional(text),
        beneficiary_lname: text,
        ip: oneOf(settings.placeholderIp),
      },
    },
    ({ member, body }) => {
      const { senders, remittances } = recordsOf(member);
      const isRequested = ({ id }: RegisteredPerson) => id === body.beneficiary_id;
      // The request names no sender id, so the sender is whoever has this beneficiary in their
      // list.
      const sender = senders.find(({ beneficiaries }) => beneficiaries.some(isRequested));
      const beneficiary = sender?.beneficiaries.find(isRequested);
      if (!sender || !beneficiary) refuse('Beneficiary not found.');
      // The id alone is not enough: both full names must match the records. This comes before the
      // debit, so a mismatch costs nothing.
      if (
        !isNamed(sender, body.sender_fname, body.sender_mname, body.sender_lname) ||
        !isNamed(
          beneficiary,
          body.beneficiary_fname,
          body.beneficiary_mname,
          body.beneficiary_lname,
        )
      )
        refuse('The names do not match this beneficiary and its sender.');

      const { amount } = body;
      const { trackingNumber: TN } = debit(member, {
        type: 'cebuana send',
        amount,
        charge: chargeFor(amount),
        otpPurpose: 'bills payment',
      });
      // Counts within the member's own list, from which nothing is removed, so the first is
      // CEB000001 and no number repeats for that member. Two members can have the same RF.
      const RF = `CEB${String(remittances.length + 1).padStart(6, '0')}`;
      // Exactly 5,000.00 is sent at once; 5,000.01 is held. The wallet has been debited in both
      // cases.
      const isOnHold = amount > holdAbove;
      remittances.push({ TN, RF, sender, beneficiary, amount, state: isOnHold ? 'held' : 'sent' });
      // The reply for a held remittance leaves out RF, because findSent would not find it before
      // the release.
      return isOnHold
        ? { S: 2, M: 'This transfer is on hold until it is verified.', TN }
        : { M: sentText, TN, RF };
    },
  ),

  ...otpRoutes(service, (value) => value === undefined || refuse('ip is not allowed')),
  ...otpRoutes(newerService, ipAddress),

  action(
    `${newerService}/get_domestic_remittance_details_new_latest`,
    { sign: 'control', schema: { ctrl_no: text } },
    ({ member, body }) => {
      // Refuses a held remittance, as findSent skips those.
      const { sender, beneficiary, amount } = findSent(member, body.ctrl_no);
      return {
        T_DATA: {
          Sender: senderRecord(sender),
          Beneficiary: beneficiaryRecord(beneficiary),
          Rates: { ...peso, PA: formatPesos(amount), SF: formatPesos(chargeFor(amount)) },
        },
      };
    },
  ),

  action(
    `${newerService}/fetch_ammendment_fee`,
    { sign: 'session', schema: { cur_id: amountFields.currency_id, amount: amountFields.amount } },
    () => ({ M: 'The amendment fee is PHP 15.00.' }),
  ),

  cancelOrRefund('cancel_remittance_transaction', 'cancelled', 'cebuana cancellation'),
  cancelOrRefund('refund_remittance_transaction', 'refunded', 'cebuana refund'),
];
