/*
 * Handles a cash-out to a registered customer: check the reference, find or register the customer,
 * then process the payout. `cashOutOf` derives the details from the stored remittance, once for
 * the reply to the check and again to verify what the payout request sends back. The customers are
 * kept per member, start with three entries and grow through `upload_id`. Processing requires an
 * earlier check of the reference, because that is what marks the remittance as looked up.
 */
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../../src/core/settings.generated.ts';
import { type Member, perMember } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { Refusal, refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import {
  day,
  digits,
  email,
  ipAddress,
  matching,
  number,
  oneOf,
  optional,
  text,
} from '../core/validators.ts';
import { wasUploaded } from '../shared/files.ts';
import { idTypes } from '../shared/payoutIds.ts';
import { findUnpaid, type PendingRemittance, payOut } from './pendingRemittances.ts';

/**
 * Depends on nothing but the remittance, so repeated calls give equal values. The comparison in
 * the payout relies on that.
 */
function cashOutOf({ number, amount, beneficiary }: PendingRemittance) {
  // 20_50 is the sum of both fees in centavos and must change with them. An amount of 100000
  // centavos gives 1000 pesos and a total of 1020.5.
  return {
    objectId: number,
    user: {
      firstName: beneficiary.fname,
      lastName: beneficiary.lname,
      mobileNumber: '09185550177',
    },
    roleType: 'Driver',
    amount: amount / 100,
    transactionFee: 15,
    channelFee: 5.5,
    total: (amount + 20_50) / 100,
    transactionNumber: `TN${number}`,
  };
}

/**
 * The middle name is an empty string when there is none, because the payout compares it strictly.
 * Mobile numbers are stored as ten digits without the leading 0.
 */
const customersOf = perMember(() =>
  [
    ['Lorna', 'Vega', 'Salazar', '1979-08-23', 'F'],
    ['Ramon', 'Tan', 'Aquino', '1968-02-14', 'M'],
    ['Divina', '', 'Ocampo', '1992-11-05', 'F'],
  ].map(([fname, mname, lname, bdate, gender], index) => ({
    idNumber: `N02-19-40011${index}`,
    account: {
      ...{ fname, mname, lname, bdate, gender },
      address: `${index + 21} Mabini Street, Pasig`,
      country: 'Philippines',
      email: `${fname.toLowerCase()}@example.com`,
      mobileno: `918555020${index}`,
      country_of_birth: 'Philippines',
      nationality: 'Philippines',
      relation_to_sender: 'Self',
    },
  })),
);

/**
 * The id is the position in the member's list, counted from 1, and `tolvo_account_details` uses it
 * as an index. It is assigned before the search filters and reverses the rows, so it stays right
 * there. Removing or reordering customers would make known ids point to someone else.
 */
const customerList = (member: Member) =>
  customersOf(member).map(({ idNumber, account }, index) => ({
    id: String(index + 1),
    firstname: account.fname,
    lastname: account.lname,
    birthdate: account.bdate,
    number: idNumber,
  }));

/**
 * These fields are optional in the schema, because which of them are needed depends on
 * `sourceFund`. `as const` keeps the names as literal types, so they can index the request body.
 */
const requiredBySource = {
  EMPLOYED: ['occupation', 'company', 'jobtitle'],
  'SELF-EMPLOYED': ['businessName', 'registrationDate', 'natureBusiness', 'yearsInOperation'],
  UNEMPLOYED: ['unemployed'],
} as const;

// biome-ignore format: a table
const customerFields = {
  fname: text, mname: optional(text), lname: text, bdate: day, gender: oneOf('M', 'F'),
  mobile: matching(/^9\d{9}$/, 'must be the ten digits after +63'), email, address: text,
  country: text, countryBirth: text, nationality: text,
  relationship: oneOf('Self', 'Family', 'Friend', 'Others'),
  sourceFund: oneOf('EMPLOYED', 'SELF-EMPLOYED', 'UNEMPLOYED'),
  occupation: optional(text), company: optional(text), jobtitle: optional(text), unemployed: optional(text),
  businessName: optional(text), registrationDate: optional(day), natureBusiness: optional(text),
  yearsInOperation: optional(digits),
  idType: oneOf(...idTypes.map(({ id }) => id)), idExpiration: day, idNumber: text,
  transtype: oneOf('TOLVO CASH OUT'), attachment: text, sftp_filename: text, sftp_path: text,
};

// biome-ignore format: a table
const cashOutFields = {
  referenceID: text, accname: text, mobile: text, trackno: text, ip_address: ipAddress,
  amount: number, charge: number, channelfee: number,
  client_email: email, client_mobile: text,
  client_fname: text, client_mname: optional(text), client_lname: text,
};

export default [
  action('kzr_tolvo/check_ref_cashout', { schema: { referenceID: text } }, ({ member, body }) => {
    try {
      const remittance = findUnpaid(member, 'tolvo', body.referenceID);
      remittance.wasLookedUp = true;
      return { DATA: { result: cashOutOf(remittance) } };
    } catch (error) {
      // The server reports a refusal by Tolvo inside a successful reply.
      if (error instanceof Refusal) return { DATA: { code: 404, error: error.message } };
      // Anything but a refusal is passed on, so that a programming error does not look like an
      // unknown reference.
      throw error;
    }
  }),

  action(
    'kzr_tolvo/tolvo_id_details',
    { sign: ({ regcode }) => regcode, schema: { search: text } },
    ({ member, body }) => ({
      DATA: customerList(member)
        .filter(({ firstname, lastname }) =>
          `${firstname} ${lastname}`.toLowerCase().includes(body.search.trim().toLowerCase()),
        )
        .reverse(),
    }),
  ),

  action('kzr_tolvo/tolvo_account_details', { schema: { idID: number } }, ({ member, body }) => ({
    DATA: customersOf(member)[body.idID - 1]?.account ?? refuse('Customer not found.'),
  })),

  action('kzr_tolvo/upload_id', { schema: customerFields }, ({ member, body }) => {
    // The default gives a customer without a middle name the same empty string as in the payout's
    // comparison.
    const { fname, mname = '', lname, bdate, gender, idNumber, sftp_filename: file } = body;
    // Stops at the first field that is absent or empty. For EMPLOYED that means `occupation`, then
    // `company`, then `jobtitle`.
    for (const name of requiredBySource[body.sourceFund])
      if (!body[name]) refuse(`${name} is required`);
    if (!wasUploaded(body.attachment) || !body.attachment.endsWith(`/files/remittance/${file}`))
      refuse('Please upload a picture of the ID first.');
    // The two parts are joined as they are, so the folder setting must bring its own separator.
    if (body.sftp_path !== settings.sftpFolder + file)
      refuse('sftp_path and sftp_filename do not match.');
    const customers = customersOf(member);
    // Looks through this member's customers alone; another member can register the same ID number.
    if (customers.some((each) => each.idNumber === idNumber))
      refuse('This ID is already registered.');
    // Appending keeps the existing ids valid. The first customer added after the initial three
    // gets id 4.
    customers.push({
      idNumber,
      account: {
        ...{ fname, mname, lname, bdate, gender },
        address: body.address,
        country: body.country,
        email: body.email,
        mobileno: body.mobile,
        country_of_birth: body.countryBirth,
        nationality: body.nationality,
        relation_to_sender: body.relationship,
      },
    });
    return { M: 'The customer is registered.' };
  }),

  action(
    'kzr_tolvo/process_tolvo_cashout',
    { sign: 'transaction', schema: cashOutFields },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'tolvo', body.referenceID);
      const { user, amount, transactionFee, channelFee, transactionNumber } = cashOutOf(remittance);
      const name = `${user.firstName} ${user.lastName}`;
      // Compares by position and without converting types, so both arrays must list the fields in
      // the same order, and the amounts must be numbers in pesos.
      const isThatCashOut = isDeepStrictEqual(
        [body.accname, body.mobile, body.amount, body.charge, body.channelfee, body.trackno],
        [name, user.mobileNumber, amount, transactionFee, channelFee, transactionNumber],
      );
      if (!isThatCashOut) refuse('The details do not match the reference number.');
      const { client_fname, client_mname = '', client_lname, client_email, client_mobile } = body;
      // All five values must belong to one customer. The request has the mobile number with a
      // leading 0: the stored "9185550200" matches "09185550200".
      const isCustomer = customersOf(member).some(({ account }) =>
        isDeepStrictEqual(
          [client_fname, client_mname, client_lname, client_email, client_mobile],
          [account.fname, account.mname, account.lname, account.email, `0${account.mobileno}`],
        ),
      );
      if (!isCustomer) refuse('Customer not found.');
      // Both OTPs are consumed after the two comparisons, so a request with wrong details does not
      // use them up.
      consumeOtp(member.regcode, 'transfer');
      consumeOtp(member.regcode, 'bills payment');
      // Credits the full amount. The fees appear in the details but are not deducted here.
      return { T: payOut(member, remittance, remittance.amount).trackingNumber };
    },
  ),
];
