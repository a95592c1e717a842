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
import { type Known, type Person, peso, shownBeneficiary, shownSender } from '../shared/cebuana.ts';

const service = 'kzr_cebuana_service';
const later = 'kzr_cebuana_service_tavik';

/** Larger remittances are on hold until the member enters the OTP from the e-mail. */
const holdAbove = 5_000_00;
const chargeFor = (amount: number) =>
  amount <= 500_00 ? 19_65 : amount <= holdAbove ? 45_00 : 120_00;

type Sender = Known & { beneficiaries: Known[] };
type Send = {
  TN: string;
  RF: string;
  sender: Sender;
  beneficiary: Known;
  amount: number;
  state: 'held' | 'sent' | 'cancelled' | 'refunded';
};

/** Each agent has their own customers and remittances, so that tests don't affect each other. */
const booksOf = perMember(() => {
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
  return { senders, sends: [] as Send[], lastId: 3000 };
});

const nameOf = (...parts: (string | undefined)[]) =>
  parts.map((part = '') => part.trim().toLowerCase()).join('|');

const isNamed = ({ fname, mname, lname }: Person, ...parts: (string | undefined)[]) =>
  nameOf(fname, mname, lname) === nameOf(...parts);

const senderOf = (member: Member, id: string) =>
  booksOf(member).senders.find((each) => each.id === id) ?? refuse('Sender not found.');

const person = {
  fname: text,
  mname: optional(text),
  lname: text,
  birthdate: day,
  mobile: digits,
  ip: ipAddress,
};

function newPerson(member: Member, among: Known[], given: SchemaValues<typeof person>): Known {
  const { fname, mname, lname, birthdate } = given;
  if (among.some((each) => isNamed(each, fname, mname, lname) && each.birthdate === birthdate))
    refuse('This person is already registered.');
  return { id: String(++booksOf(member).lastId), fname, mname, lname, birthdate };
}

const price = {
  currency_id: oneOf(peso.CUR_ID),
  amount(value: unknown) {
    const amount = moneyInput(value);
    return checkLimits(amount, 1_00, 40_000_00);
  },
};

const sendOnHold = (member: Member, trackno: string) =>
  booksOf(member).sends.find(({ TN, state }) => TN === trackno && state === 'held') ??
  refuse('We could not find a transaction on hold with this number.');

const pastSend = (member: Member, number: string) =>
  booksOf(member).sends.find(({ RF, state }) => RF === number && state !== 'held') ??
  refuse('Reference number not found.');

/**
 * Both Cebuana services can release a remittance on hold. The newer one also needs the IP address.
 */
const codeRoutes = (family: string, ip: (value: unknown) => unknown) => [
  action(
    `${family}/resend_cebuana_OTP`,
    { sign: 'session', schema: { trackno: text, ip } },
    ({ member, body }) => {
      sendOnHold(member, body.trackno);
      return { M: 'We have sent a new code.' };
    },
  ),
  action(
    `${family}/unhold_cebuana_send_service`,
    { sign: 'session', schema: { trackno: text, vcode: optional(text), ip } },
    ({ member, body }) => {
      const send = sendOnHold(member, body.trackno);
      if (body.vcode !== testOtp) refuse('Invalid verification code.');
      send.state = 'sent';
      const { RF } = send;
      return {
        RF,
        M: family === later ? `The transaction was released. Reference No. ${RF}.` : sentText,
      };
    },
  ),
];

const sentText = 'Remittance sent!';

const takeBack = (method: string, state: 'cancelled' | 'refunded', type: string) =>
  action(`${later}/${method}`, { sign: 'transaction', schema: { ctrl_no: text } }, (asked) => {
    const send = pastSend(asked.member, asked.body.ctrl_no);
    if (send.state !== 'sent') refuse(`This remittance has already been ${send.state}.`);
    credit(asked.member, { type, amount: send.amount + chargeFor(send.amount) });
    send.state = state;
    return { M: `The remittance was ${state}.` };
  });

export default [
  action(
    `${service}/search_sender`,
    { schema: { fname: optional(text), lname: optional(text), client_no: optional(text) } },
    ({ member, body: { fname, lname, client_no } }) => {
      if (client_no ? fname || lname : !(fname && lname))
        refuse('Please enter both names, or only the client number.');
      const found = booksOf(member).senders.filter((each) =>
        client_no
          ? shownSender(each).C_NO === client_no.toUpperCase()
          : nameOf(each.fname, each.lname) === nameOf(fname, lname),
      );
      return { C_DATA: found.map(shownSender) };
    },
  ),

  action(
    `${service}/register_sender`,
    { sign: 'transaction', schema: person },
    ({ member, body }) => {
      const { senders } = booksOf(member);
      senders.push({ ...newPerson(member, senders, body), beneficiaries: [] });
      return {};
    },
  ),

  action(`${service}/search_beneficiary`, { schema: { sender_id: text } }, ({ member, body }) => {
    const { beneficiaries } = senderOf(member, body.sender_id);
    return beneficiaries.length
      ? { B_DATA: beneficiaries.map(shownBeneficiary) }
      : refuse('NO DATA');
  }),

  action(
    `${service}/register_beneficiary`,
    { sign: 'transaction', schema: { ...person, sender_id: text } },
    ({ member, body }) => {
      const { beneficiaries } = senderOf(member, body.sender_id);
      beneficiaries.push(newPerson(member, beneficiaries, body));
      return {};
    },
  ),

  action(`${later}/fetch_available_currency`, {}, () => ({ C_DATA: [peso] })),

  action(`${service}/get_domestic_rates`, { schema: price }, ({ body: { amount } }) => ({
    SF: chargeFor(amount) / 100,
    TA: formatPesos(amount + chargeFor(amount)),
  })),

  action(
    `${service}/send_domestic_remittance`,
    {
      sign: 'transaction',
      schema: {
        ...price,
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
      const { senders, sends } = booksOf(member);
      const isMeant = ({ id }: Known) => id === body.beneficiary_id;
      const sender = senders.find(({ beneficiaries }) => beneficiaries.some(isMeant));
      const beneficiary = sender?.beneficiaries.find(isMeant);
      if (!sender || !beneficiary) refuse('Beneficiary not found.');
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
      const RF = `CEB${String(sends.length + 1).padStart(6, '0')}`;
      const isOnHold = amount > holdAbove;
      sends.push({ TN, RF, sender, beneficiary, amount, state: isOnHold ? 'held' : 'sent' });
      return isOnHold
        ? { S: 2, M: 'This transfer is on hold until it is verified.', TN }
        : { M: sentText, TN, RF };
    },
  ),

  ...codeRoutes(service, (value) => value === undefined || refuse('ip is not allowed')),
  ...codeRoutes(later, ipAddress),

  action(
    `${later}/get_domestic_remittance_details_new_latest`,
    { sign: 'control', schema: { ctrl_no: text } },
    ({ member, body }) => {
      const { sender, beneficiary, amount } = pastSend(member, body.ctrl_no);
      return {
        T_DATA: {
          Sender: shownSender(sender),
          Beneficiary: shownBeneficiary(beneficiary),
          Rates: { ...peso, PA: formatPesos(amount), SF: formatPesos(chargeFor(amount)) },
        },
      };
    },
  ),

  action(
    `${later}/fetch_ammendment_fee`,
    { sign: 'session', schema: { cur_id: price.currency_id, amount: price.amount } },
    () => ({ M: 'The amendment fee is PHP 15.00.' }),
  ),

  takeBack('cancel_remittance_transaction', 'cancelled', 'cebuana cancellation'),
  takeBack('refund_remittance_transaction', 'refunded', 'cebuana refund'),
];
