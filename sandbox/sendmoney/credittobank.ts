/*
 * Sends wallet money to a bank account in two steps. A quote route checks the order, uses up an
 * OTP and stores the order under a new transaction number; the matching confirm route needs the
 * same order again, checks both people and debits the wallet. Banks fall into two groups, each
 * with its own quote and confirm route, and isSpecial tells the shared functions which group is
 * meant. Confirming for the special group also compares names, birthdates and an approved ID. The
 * remaining routes list banks and IDs and register new IDs.
 */
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import {
  day,
  ipAddress,
  moneyInput,
  oneOf,
  optional,
  type SchemaValues,
  text,
} from '../core/validators.ts';
import { clientOf, personOf, utcDay } from '../shared/clients.ts';
import { wasUploaded } from '../shared/files.ts';
import { approvedIds, idTypes, type Person, person, registerId } from '../shared/payoutIds.ts';

const secbankGroup = 'ZIVIZUDORU';

const banks = [
  { BANK_ID: '11', BANK_DESCRIPTION: 'Tala Savings Bank', group: 'OTHERS' },
  { BANK_ID: '12', BANK_DESCRIPTION: 'Mayon Rural Bank', group: 'OTHERS' },
  { BANK_ID: '21', BANK_DESCRIPTION: 'Bantay Trust Bank', group: secbankGroup },
  { BANK_ID: '22', BANK_DESCRIPTION: 'Isla Digital Bank', group: secbankGroup },
];

const charge = 25_00;
/**
 * Deducted from the charge, so the member pays 25.00 - 5.00 = 20.00 pesos on top of the amount.
 */
const commission = 5_00;
const placeholder = oneOf(settings.placeholderIp);

const order = { amount: moneyInput, bank_id: text, accountno: text, bene_name: text };
/**
 * Quotes stay here after payment with paid set, so a repeated confirmation is told that it was
 * already confirmed instead of finding nothing.
 */
const quotesOf = perMember(
  () => new Map<string, { order: SchemaValues<typeof order>; paid: boolean }>(),
);
/**
 * Shared by all members, so transaction numbers do not repeat between them while the program runs.
 */
let count = 0;

function bankOf(id: string, isSpecial: boolean) {
  const bank = banks.find(({ BANK_ID }) => BANK_ID === id) ?? refuse('Bank not found.');
  // A bank passes only on the routes of its own group: bank 21 needs isSpecial to be true, and
  // bank 11 needs it to be false.
  return (bank.group === secbankGroup) === isSpecial
    ? bank
    : refuse('bank_id must be a bank of this request.');
}

const quoteRoute = (method: string, isSpecial: boolean) =>
  action(
    `kzr_wenzo_service/${method}`,
    { sign: 'transaction', schema: { ...order, bank_type: text, ip: ipAddress } },
    ({ member, body: { bank_type, ip, ...order } }) => {
      // bank_type must be the bank's description, such as "Mayon Rural Bank" for id 12, and not
      // its group.
      if (bankOf(order.bank_id, isSpecial).BANK_DESCRIPTION !== bank_type)
        refuse('Bank not found.');
      if (!/^\d{6,16}$/.test(order.accountno))
        refuse('The account number must have 6 to 16 digits.');
      // Sending 1,000.00 needs a balance of at least 1,020.00. Nothing is reserved, so the balance
      // can still change before the confirmation.
      if (order.amount + charge - commission > member.wallets.Wallet)
        refuse('Insufficient balance.');
      // Comes after the checks so that a refused quote does not use up the member's code.
      consumeOtp(member.regcode, 'bills payment');
      const TN = `CTB${String(++count).padStart(7, '0')}`;
      // bank_type and ip were split off in the parameters, so the stored order has just the four
      // fields that confirm compares.
      quotesOf(member).set(TN, { order, paid: false });
      return { TN, C: formatPesos(charge), I: formatPesos(commission) };
    },
  );

const confirmation = {
  ...order,
  transno: text,
  sender_id: text,
  bene_id: text,
  ip_address: placeholder,
};

function confirm(member: Member, body: SchemaValues<typeof confirmation>, isSpecial: boolean) {
  const { transno, amount, bank_id, accountno, bene_name } = body;
  const quote = quotesOf(member).get(transno) ?? refuse('Transaction number not found.');
  if (quote.paid) refuse('This transaction has already been confirmed.');
  // All four fields must equal the quoted ones, with the amount compared as the validated number.
  // A changed amount or account needs a new quote.
  if (!isDeepStrictEqual({ ...quote.order }, { amount, bank_id, accountno, bene_name }))
    refuse('The order does not match the transaction number.');
  // The match alone does not show which route made the quote. This check stops a quote of one bank
  // group from being confirmed through the other group's route.
  bankOf(bank_id, isSpecial);
  const beneficiary = clientOf(member, body.bene_id);
  if (beneficiary.fullname !== bene_name) refuse('The name does not match the beneficiary.');
  // Compares the client objects themselves, so it relies on clientOf giving the same object for
  // the same id.
  if (clientOf(member, body.sender_id) === beneficiary)
    refuse('The sender and the beneficiary must be different people.');
  // Reuses the quote's number, so the ledger entry and the quote share it. If the debit throws,
  // paid stays false and the member can confirm again.
  debit(member, {
    type: 'credit to bank',
    amount,
    charge: charge - commission,
    trackingNumber: transno,
    otpPurpose: 'bills payment',
  });
  quote.paid = true;
  return {};
}

const noSecondId = (value: unknown) => value === '' || refuse('id2 and idtype2 must be empty.');

const details = {
  senderfname: text,
  sendermname: optional(text),
  senderlname: text,
  senderBirthdate: day,
  sender_address: text,
  senderContactDetails: text,
  sender_birthplace: text,
  sender_nationality: text,
  sender_work: text,
  SourceofFund: text,
  benefname: text,
  benemname: optional(text),
  benelname: text,
  beneBirthdate: day,
  id1: text,
  id2: noSecondId,
  idtype1: text,
  idtype2: noSecondId,
  idCategory: text,
  country: oneOf('PH', 'SG', 'QA'),
};

/** `secbank_code` is the bank's own code for the type of ID. */
const idsAtBank = (member: Member, holder: Person) =>
  approvedIds(member, holder)
    .filter(({ idtype }) => idtype === 'PRIMARY')
    .map(({ description, number, idtype }) => ({
      description,
      number,
      idtype,
      secbank_code: `SB${idTypes.find((type) => type.description === description)?.id}`,
    }));

export default [
  action('kzr_wenzo_service/get_active_bank', {}, () => ({ B_DATA: banks })),
  action('kzr_wenzo_service/fetch_secbank_id_types', {}, () => ({ T_DATA: idTypes })),

  action(
    'kzr_wenzo_service/fetch_available_ids',
    { sign: 'session', schema: person },
    ({ member, body }) => {
      const T_DATA = idsAtBank(member, body);
      return T_DATA.length ? { T_DATA } : refuse('NO DATA');
    },
  ),

  action(
    'kzr_wenzo_service/create_remitpayout_id3',
    {
      sign: 'session',
      schema: {
        ...person,
        idnumber: text,
        idtype: text,
        expiry: utcDay,
        transtype: oneOf('BANK'),
        sftp_dir: text,
        ip: placeholder,
      },
    },
    ({ member, body }) => {
      // The path must start with the upload folder. Splitting the folder plus "a.jpg" gives an
      // empty first part and "a.jpg"; a path with anything before the folder, or without it,
      // leaves text in the first part and is refused.
      const [before, file] = body.sftp_dir.split(settings.sftpFolder);
      if (before || !wasUploaded(`/src/files/remittance/${file}`))
        refuse('Please upload a picture of the ID first.');
      registerId(member, body, { type: body.idtype, number: body.idnumber, expiry: body.expiry });
      return { M: 'The ID is registered.' };
    },
  ),

  quoteRoute('remittance_send_credit_bank', false),
  quoteRoute('remittance_send_sec_bank', true),

  action(
    'kzr_wenzo_service/remittance_send_credit_bank_confirm_new',
    { sign: 'transaction', schema: confirmation },
    ({ member, body }) => confirm(member, body, false),
  ),

  action(
    'kzr_wenzo_service/remittance_send_sec_bank_confirm',
    { sign: 'transaction', schema: { ...confirmation, ...details } },
    ({ member, body }) => {
      const sender = personOf(clientOf(member, body.sender_id));
      // Each row lists first name, middle name, last name and birthdate, with an empty text for a
      // missing middle name, so that it can be compared with the client's values.
      const sent = [
        [body.senderfname, body.sendermname ?? '', body.senderlname, body.senderBirthdate],
        [body.benefname, body.benemname ?? '', body.benelname, body.beneBirthdate],
      ];
      // Object.values follows the key order of what personOf returns, so the rows above must keep
      // that same order. The sender comes first here as well.
      const expected = [sender, personOf(clientOf(member, body.bene_id))].map(Object.values);
      if (!isDeepStrictEqual(sent, expected))
        refuse('The names and birthdates do not match the clients.');
      // One and the same ID must match in number, bank code and category. A number from one ID
      // with the type of another is refused.
      const isTheirs = idsAtBank(member, sender).some(
        ({ number, secbank_code, idtype }) =>
          number === body.id1 && secbank_code === body.idtype1 && idtype === body.idCategory,
      );
      if (!isTheirs) refuse('This ID has not been approved for this customer.');
      // Runs last, since it debits the wallet; by then the names and the ID have passed.
      return confirm(member, body, true);
    },
  ),
];
