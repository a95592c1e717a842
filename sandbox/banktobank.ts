/*
 * Answers the requests for sending money from a member's wallet to a bank account. Each member has
 * a record with one sender, a list of receivers and the transfers made. Registration fills in the
 * sender and receivers, and a transfer must name people who are already there. `checkOrder`
 * compares the whole order with those records and with the bank table before the OTP is used and
 * the wallet is debited. Later requests read the stored transfers and settle the pending ones.
 */
import { isDeepStrictEqual } from 'node:util';
import { checkLimits, debit } from './core/ledger.ts';
import { type Member, perMember } from './core/members.ts';
import { consumeOtp, testOtp } from './core/otp.ts';
import { rawReply } from './core/rawReply.ts';
import { refuse } from './core/refusal.ts';
import { action, jsonGet, jsonPost, testControl } from './core/routes.ts';
import {
  anything,
  day,
  digits,
  email,
  ipAddress,
  matching,
  money,
  object,
  oneOf,
  optional,
  type SchemaValues,
  text,
  transpass,
  type Validator,
} from './core/validators.ts';
import { wasUploaded } from './shared/files.ts';
import { idTypes } from './shared/payoutIds.ts';

const rail = oneOf('INSTAPAY', 'PESONET');
const bothRails = ['INSTAPAY', 'PESONET'];

/**
 * Bank codes come from the rail's first letter and the position in this list: TALA, the first, has
 * I101 and P101, and MAYO, the third, has just P103. A bank inserted in the middle changes the
 * codes of those after it.
 */
const banks = Object.fromEntries(
  (
    [
      ['TALA', 'Tala Savings Bank', bothRails],
      ['BAYA', 'Bayanihan Commercial Bank', bothRails],
      ['MAYO', 'Mayon Rural Bank', ['PESONET']],
      ['ISLA', 'Isla Digital Bank', ['INSTAPAY']],
      ['NARR', 'Narra Trust and Banking Corporation', bothRails],
      [
        'KOOP',
        'Cooperative Bank of the Farmers and Fisherfolk of Northern Mindanao, Incorporated',
        bothRails,
      ],
      ['AGIL', 'Agila National Bank', bothRails],
      ['SAMP', 'Sampaguita Thrift Bank', bothRails],
    ] as const
  ).map(([key, full_name, rails], index) => [
    key,
    {
      full_name,
      swift_bic: `${key}PHM1XXX`,
      settlement_rail: Object.fromEntries(
        rails.map((name) => [name, { bank_code: `${name[0]}${101 + index}` }]),
      ),
    },
  ]),
);

/**
 * One counter serves senders, receivers and transfer references, so their numbers don't repeat
 * among each other. The first id is 70001.
 */
let lastId = 70_000;
const newId = () => ++lastId;

type Person = { id: number; fname: string; lname: string } & Record<string, unknown>;

const newSender = (given: { fname: string; lname: string } & Record<string, unknown>): Person => {
  // The id is taken first because the customer id is built from it: 70001 gives "C70001". `given`
  // is spread last, so an `id` or `customer_id` in it would replace these.
  const id = newId();
  return { id, customer_id: `C${id}`, ...given };
};

const makati = { addressBrgy: 'Poblacion', addressCity: 'Makati', province: 'Metro Manila' };

/**
 * The sender's mobile number is stored without its first digit: "09171234567" becomes
 * "9171234567".
 */
const knownSender = (member: Member) =>
  newSender({
    fname: member.firstName,
    mname: member.middleName,
    lname: member.lastName,
    birthDate: '1990-05-17',
    address: '12 Mabini Street',
    ...makati,
    emailAdd: member.email,
    mobile: member.mobile.slice(1),
  });

/**
 * Both have the same last name and first names that begin with "Pe", so one search can find two
 * people. Perla has no middle name or email address, which covers the null values.
 */
const knownReceivers = (): Person[] =>
  [
    { fname: 'Pedro', mname: 'Lim', birthdate: '1985-02-03', emailadd: 'pedro@example.com' },
    { fname: 'Perla', mname: null, birthdate: '1992-11-20', emailadd: null },
  ].map((person, index) => ({
    id: newId(),
    ...person,
    lname: 'Garcia',
    suffix: null,
    address: '7 Luna Street',
    ...makati,
    postalCode: '1210',
    mobileno: `0918555010${index}`,
  }));

type Transfer = {
  trackingNo: string;
  i2i_reference: string;
  amount: number;
  status: string;
  createdAt: string;
};

/**
 * Everyone starts with a sender record and two receivers, except `juan`, who must register first.
 */
const recordsOf = perMember((member) => {
  const isKnown = member.username !== 'juan';
  return {
    sender: isKnown ? knownSender(member) : undefined,
    receivers: isKnown ? knownReceivers() : [],
    transfers: [] as Transfer[],
  };
});

/**
 * Ids are compared as text, since requests may send them as a number or as a string. A member
 * without a sender gets the same refusal as one with a wrong id.
 */
function senderOf(member: Member, id: unknown) {
  const { sender } = recordsOf(member);
  return sender && String(sender.id) === String(id) ? sender : refuse('Sender not found.');
}

/**
 * Spaces are allowed after the first letter, so "Juan Carlos" passes, but hyphens, full stops and
 * accented letters such as "ñ" do not.
 */
const name = matching(/^[a-z][a-z ]*$/i, 'must have only letters');

const personFields = {
  fname: name,
  mname: optional(name),
  lname: name,
  suffix: optional(name),
  birthdate: day,
  mobile: matching(/^0\d{10}$/, 'must be a mobile number'),
  email,
  address_details: text,
  country: text,
  ip_address: ipAddress,
};

/** An address has a street, barangay, city, province, country and postal code. */
const addressLine = matching(/^(.+, ){5}\d+$/, 'must be a complete address');

/**
 * Refuses an embedded picture, which begins with "data:", and anything empty or longer than 500
 * characters.
 */
const phonePath = matching(/^(?!data:).{1,500}$/, 'must be the address of a file');

/**
 * All fields are optional because the second ID may be left out. `checkId` decides what a given ID
 * needs.
 */
type IdDocument = {
  type?: string;
  number?: string;
  expiry?: string;
  link?: string;
  image?: string;
};

function checkId({ type, number, expiry, link = '', image }: IdDocument) {
  const idType = idTypes.find(({ id }) => id === type) ?? refuse('ID type not found.');
  if (!number || !image) refuse('Please add the number and a picture of the ID.');
  // Refuses both mismatches: an ID that expires but has no date, and one that doesn't expire but
  // has a date.
  if ((idType.expirable === 'YES') !== (expiry !== undefined))
    refuse('Please enter an expiry date only if the ID has one.');
  // The part after the folder name is the file: a link ending in "/v1-sftp/kyc-remittance/a.jpg"
  // gives "a.jpg", which must have been uploaded as "/src/files/kyc/remittance/a.jpg". A missing
  // link or one to another folder leaves `file` undefined and is refused.
  const [, file] = link.split('/v1-sftp/kyc-remittance/');
  if (!file || !wasUploaded(`/src/files/kyc/remittance/${file}`))
    refuse('Please upload a picture of the ID first.');
  return idType;
}

/**
 * The type is tested before `money` sees the value, so an amount sent as a string, such as "500",
 * is refused.
 */
const amount: Validator<number> = (value) => {
  if (typeof value !== 'number') throw 'must be a number';
  return money(value);
};

const accountFields = {
  accountName: text,
  accountNumber: text,
  mobileNumber: text,
  address: text,
  province: text,
  city: text,
  zipCode: digits,
};

/**
 * `otpCode` is already compared with the test code here, so the handler needs just `otpId` to use
 * up the OTP. The `anything` fields are not unchecked: `checkOrder` compares them with exact
 * values.
 */
const orderFields = {
  sender_details: object({ ...accountFields, customer_id: text, email }),
  receiver_details: object({
    ...accountFields,
    email: optional(text),
    bank: object({ name: text, code: text }),
    birthDate: day,
  }),
  transaction_details: object({ amount, purpose: text, receiverType: oneOf('INDIVIDUAL') }),
  representative_details: object({ firstName: text, lastName: text, email: anything }),
  rates: anything,
  ip: ipAddress,
  transpass,
  otpCode: oneOf(testOtp),
  otpId: text,
  service: rail,
  bankinfo: object({ bank: text, code: text, swift_bic: text }),
};

function checkOrder(member: Member, body: SchemaValues<typeof orderFields>) {
  const {
    sender_details,
    receiver_details,
    representative_details: representative,
    service,
    bankinfo,
  } = body;
  // In an order, the sender's `accountNumber` holds the id of the sender record. The customer id
  // must belong to the same record.
  const sender = senderOf(member, sender_details.accountNumber);
  if (sender.customer_id !== sender_details.customer_id) refuse('Sender not found.');
  // The receiver is recognised by the names and email address under `representative_details`. The
  // comparison is strict, so for a receiver whose email address is null the order must send null,
  // not an empty string.
  const isRepresentative = ({ fname, lname, emailadd }: Person) =>
    fname === representative.firstName &&
    lname === representative.lastName &&
    emailadd === representative.email;
  if (!recordsOf(member).receivers.some(isRepresentative)) refuse('Receiver not found.');

  const bank = Object.values(banks).find(
    ({ swift_bic }) => swift_bic === receiver_details.bank.code,
  );
  // The order names the bank twice: by its SWIFT code, which finds the entry, and by its code for
  // the chosen rail. AGIL by PESONET needs "P107". An unknown bank, or a rail that the bank lacks,
  // such as INSTAPAY for MAYO, gives undefined and is refused as well.
  if (bank?.settlement_rail[service]?.bank_code !== bankinfo.code)
    refuse(`${service} is not available for this bank.`);
  // Extra or missing keys fail too, as does "15" in place of 15. The charge here is in pesos and
  // must agree with the 15_00 that the transfer debits.
  if (!isDeepStrictEqual(body.rates, { charge: 15, income: 0, companyincome: 0, unilevel: 0 }))
    refuse('rates must be those of this service.');
  const { amount } = body.transaction_details;
  // Limits are in hundredths of a peso: from 100.00 up to 50,000.00 by InstaPay or
  // 1,000,000,000.00 by PESONet.
  checkLimits(amount, 100_00, service === 'INSTAPAY' ? 50_000_00 : 1_000_000_000_00);
}

const purpose = 'Bank to bank';

export default [
  jsonGet('/cashoutv2/netbank/bank-list', { schema: { type: rail } }, () => ({ banks })),

  jsonPost(
    '/cashoutv2/netbank/search-sender',
    { schema: { firstname: text, lastname: text } },
    ({ member, body }) => {
      if (body.firstname !== member.firstName || body.lastname !== member.lastName)
        refuse('The name does not match your account.');
      return recordsOf(member).sender ?? refuse('Sender not found.');
    },
  ),

  jsonPost(
    '/cashoutv2/netbank/search-beneficiary',
    { schema: { senderid: anything, firstname: name, lastname: name } },
    ({ member, body }) => {
      // Called for its refusal alone: the search goes on only if the id is that of the member's
      // own sender.
      senderOf(member, body.senderid);
      // Matches the beginning of a name, whatever its case: "pe " finds both Pedro and Perla. The
      // part is trimmed because the `name` check lets trailing spaces through.
      const startsWith = (text: string, part: string) =>
        text.toLowerCase().startsWith(part.trim().toLowerCase());
      return recordsOf(member).receivers.filter(
        ({ fname, lname }) => startsWith(fname, body.firstname) && startsWith(lname, body.lastname),
      );
    },
  ),

  action(
    'kzr_wenzo_service/remittance_add_user_bsp',
    {
      schema: {
        ...personFields,
        ...{ birthplace: text, occupation: name, nationality: name, sourcefund: text },
        ...{ brgy: text, city: text, province: text, zip: digits, permanent_address: addressLine },
        ...{ idtype1: text, idno1: text, idexpiration1: optional(day) },
        ...{ idtype2: optional(text), idno2: optional(text), idexpiration2: optional(day) },
        ...{
          imageUrl1: phonePath,
          idlink1: text,
          imageUrl2: optional(phonePath),
          idlink2: optional(text),
        },
      },
    },
    ({ member, body }) => {
      const records = recordsOf(member);
      if (records.sender) refuse('This sender is already registered.');
      // Gathers the numbered fields into one object for each ID, so that `checkId` can treat both
      // alike. Without a second ID, every value of `second` is undefined.
      const [first, second] = ([1, 2] as const).map((nth) => ({
        type: body[`idtype${nth}`],
        number: body[`idno${nth}`],
        expiry: body[`idexpiration${nth}`],
        link: body[`idlink${nth}`],
        image: body[`imageUrl${nth}`],
      })) as [IdDocument, IdDocument];
      // One ID is enough unless it is secondary. Then a second one is required, also secondary,
      // with another type and another picture. If it is missing, `checkId` refuses it for its
      // type.
      if (checkId(first).idtype !== 'SECONDARY') {
        if (Object.values(second).some(Boolean))
          refuse('Please add a second ID only if the first is a secondary ID.');
      } else if (
        checkId(second).idtype !== 'SECONDARY' ||
        first.type === second.type ||
        first.link === second.link
      )
        refuse('Please add two different secondary IDs.');

      const { fname, mname = null, lname, province, mobile } = body;
      records.sender = newSender({
        ...{ fname, mname, lname, province, mobile },
        birthDate: body.birthdate,
        address: body.address_details,
        addressBrgy: body.brgy,
        addressCity: body.city,
        emailAdd: body.email,
      });
    },
  ),

  action(
    'kzr_wenzo_service/remittance_add_beneficiary_bsp',
    { schema: { ...personFields, sender_id: digits, address_details: addressLine } },
    ({ member, body }) => {
      senderOf(member, body.sender_id);
      const { receivers } = recordsOf(member);
      const { fname, mname = null, lname, suffix = null, birthdate } = body;
      // The middle name and suffix are not compared, so two people who differ only in those count
      // as the same receiver.
      const isSame = (known: Person) =>
        known.fname === fname && known.lname === lname && known.birthdate === birthdate;
      if (receivers.some(isSame)) refuse('This receiver is already registered.');
      const parts = body.address_details.split(', ');
      // Takes the last five parts off `parts` and skips the country. What stays is the street,
      // which may itself contain commas: "7 Luna Street, Unit 2, Poblacion, Makati, Metro Manila,
      // Philippines, 1210" leaves "7 Luna Street, Unit 2". The join below must therefore come
      // after this line.
      const [addressBrgy, addressCity, province, , zipCode] = parts.splice(-5);
      receivers.push({
        id: newId(),
        ...{ fname, mname, lname, suffix, birthdate, addressBrgy, addressCity, province, zipCode },
        address: parts.join(', '),
        emailadd: body.email,
        mobileno: body.mobile,
      });
    },
  ),

  /**
   * Transfers by InstaPay succeed at once, those by PESONet when the app first asks for their
   * status. Accounts that begin with "0000" are rejected.
   */
  jsonPost('/cashoutv2/netbank/transact', { schema: orderFields }, ({ member, body }) => {
    // The order is checked before the OTP is used, so a refused order does not reach `consumeOtp`.
    checkOrder(member, body);
    consumeOtp(member.regcode, purpose, body.otpId);
    const reference_number = `NB${newId()}`;
    // A rejected transfer has used its OTP, but it returns before the debit, so the wallet is not
    // charged and the history gets no entry. The reply still has code 200; the failure shows in
    // `data.status`.
    if (body.receiver_details.accountNumber.startsWith('0000')) {
      const status_details = [{ status: 'Rejected', message: '1234 The account does not exist' }];
      const data = { status: 'REJECTED', status_details, reference_number };
      return rawReply({ code: 200, message: 'Transaction failed', data });
    }
    const { amount } = body.transaction_details;
    const line = debit(member, { type: 'credit to bank', amount, charge: 15_00 });
    recordsOf(member).transfers.push({
      trackingNo: line.trackingNumber,
      i2i_reference: reference_number,
      amount: line.amount,
      status: body.service === 'INSTAPAY' ? 'SUCCESS' : 'PENDING',
      createdAt: line.createdAt,
    });
    // The reply is the same for both rails. The app learns the outcome from the history or the
    // status request, for which it needs this reference.
    const data = { status: 'FORSETTLEMENT', reference_number };
    return rawReply({ code: 200, message: 'transaction created', data });
  }),

  jsonPost('/cashoutv2/transaction_history', {}, ({ member }) => {
    const { transfers } = recordsOf(member);
    // An empty history is an object with a message, not an empty list, so the reply has two
    // shapes.
    return transfers.length ? transfers : { message: 'No Existing Transaction' };
  }),

  jsonPost(
    '/cashoutv2/ubx_v2_checkstatus',
    { schema: { i2iReference: text, senderReference: text } },
    ({ member, body }) => {
      // Both references must belong to the same transfer; one that matches alone is refused.
      const transfer =
        recordsOf(member).transfers.find(
          ({ i2i_reference, trackingNo }) =>
            i2i_reference === body.i2iReference && trackingNo === body.senderReference,
        ) ?? refuse('Transaction not found.');
      transfer.status = 'SUCCESS';
      return { status: transfer.status };
    },
  ),

  testControl('forgetBankSender', {}, ({ member }) => {
    // Changes the existing record in place and leaves its transfers. Afterwards the member can
    // register a sender again.
    Object.assign(recordsOf(member), { sender: undefined, receivers: [] });
  }),
];
