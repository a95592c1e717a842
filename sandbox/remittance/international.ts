/*
 * Answers the requests of an international cash payout: reference lists, a lookup by control
 * number, an update of the beneficiary's details, and the payout. The lookup stores a claim for
 * the member, keyed by the remittance object itself, and the payout goes through only if that
 * claim exists and agrees with the request. The order is therefore lookup, then the update when
 * the claim is outdated, then payout. `refuse` ends a handler by throwing, so the code after each
 * check can rely on what was checked.
 */
import { perMember, sessionOf } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  day,
  digits,
  ipAddress,
  matching,
  money,
  oneOf,
  optional,
  text,
  transpass,
  type Validator,
} from '../core/validators.ts';
import { wasUploaded } from '../shared/files.ts';
import { findUnpaid, type PendingRemittance, payOut } from './pendingRemittances.ts';

/**
 * IDs come from the position in the list: the first partner gets 1 and the last, 'PL0005', gets
 * 11. Inserting a row in the middle renumbers those after it.
 */
const partners = [
  ['ATN-PL', 'Atlas Transfer'],
  ['BKK-PS', 'Bangkok Kwik'],
  ['P0027', 'Pacific Padala'],
  ['JRF-PL', 'Jade River Funds'],
  ['P0410', 'BM Express'],
  ['PL0004', 'Pearl Line'],
  ['P0146', 'Palm Exchange'],
  ['PNG-CQ', 'Penang Quick Cash'],
  ['RCT-PS', 'Red Coast Transfer'],
  ['ROX-PS', 'Roxas Overseas'],
  ['PL0005', 'Tahanan Remit'],
].map(([PartnerCode, Name], index) => ({ PartnerID: index + 1, PartnerCode, Name }));

const countries = ['Philippines', 'Canada', 'Japan', 'Qatar', 'Singapore', 'United States'].map(
  (CountryName, index) => ({ CountryID: 101 + index, CountryName }),
);
/**
 * Takes the first entry, so the Philippines must stay at the head of `countries`. The schemas
 * below accept just this ID (101) for the passport and cellphone countries.
 */
const [philippines] = countries;

const idTypes = ['Passport', "Driver's License", 'National ID', 'Postal ID', 'UMID'].map(
  (Description, index) => ({ IdentificationTypeID: 11 + index, Description }),
);

/**
 * Amounts in pesos, not centavos. The payout schema demands these same four values back, so a
 * change here applies to both requests.
 */
const rates = { kzrServiceCharge: 50, netRevenue: 20, outletnet: 25, grossPerUnilevel: 5 };
const fee = 2;

/**
 * `id` goes out as BeneficiaryID and comes back in the payout and the update. `partner` is the one
 * named in the latest lookup, and `isOutdated` blocks the payout until the update clears it.
 */
type Claim = { id: number; partner: string; isOutdated: boolean };

/** The remittances that the agent has looked up. */
const claimsOf = perMember(() => new Map<PendingRemittance, Claim>());
/**
 * Shared by all members, so no two claims get the same id. It is incremented before use: the first
 * claim gets 7001.
 */
let lastId = 7000;

const partnerCode = oneOf(...partners.map(({ PartnerCode }) => PartnerCode));
const countryId = oneOf(...countries.map(({ CountryID }) => CountryID));
const countryName = oneOf(...countries.map(({ CountryName }) => CountryName));
const skt: Validator<unknown> = (value, member) =>
  sessionOf(value)?.member === member || refuse("The token must be the member's own.");
const phonePath = matching(/^(?!data:).{1,500}$/, 'must be the address of a file');

/**
 * Ties the three fields of one picture together. For the file "a.jpg", the address must be a known
 * upload ending in "/files/cebuana_international/a.jpg", and the path must be
 * "/v1-sftp/cebuana_international/a.jpg".
 */
function checkPhoto(url: string, file: string, path: string) {
  if (!wasUploaded(url) || !url.endsWith(`/files/cebuana_international/${file}`))
    refuse('Please upload a picture of the ID first.');
  if (path !== `/v1-sftp/cebuana_international/${file}`)
    refuse('The path and the file name do not match.');
}

export default [
  jsonPost('/cebuanainternational/get_international_partner', {}, () => partners),
  jsonPost('/cebuanainternational/get_country', {}, () => countries),
  jsonPost(
    '/cebuanainternational/get_identification_type',
    { schema: { regcode: text, session: text, transactionpartnercode: oneOf('PL0005') } },
    () => idTypes,
  ),
  jsonPost(
    '/cebuanainternational/cebuana_intl_rates',
    { schema: { regcode: text, skt } },
    () => rates,
  ),

  jsonPost(
    '/cebuanainternational/find_international_payout',
    {
      schema: {
        regcode: text,
        session: text,
        controlnumber: text,
        transactionpartnercode: partnerCode,
      },
    },
    ({ member, body: { controlnumber, transactionpartnercode: partner } }) => {
      const remittance = findUnpaid(member, 'international', controlnumber);
      const { sender, beneficiary } = remittance;
      const known = claimsOf(member).get(remittance);
      // The order of the spread matters. A repeated lookup keeps the old id and an already cleared
      // `isOutdated`, but takes the new partner. With "1500402" the first lookup gives an outdated
      // claim; after the update, another lookup must not make it outdated again.
      const claim = { id: ++lastId, isOutdated: controlnumber.endsWith('402'), ...known, partner };
      claimsOf(member).set(remittance, claim);
      remittance.wasLookedUp = true;
      return {
        ControlNumber: controlnumber,
        SenderFirstName: sender.fname,
        SenderLastName: sender.lname,
        SenderBirthDate: `${sender.birthdate}T00:00:00`,
        BeneficiaryID: claim.id,
        BeneficiaryFirstName: beneficiary.fname,
        BeneficiaryLastName: beneficiary.lname,
        BeneficiaryBirthDate: `${beneficiary.birthdate}T00:00:00`,
        SendCurrencyCode: 'PHP',
        PrincipalAmount: remittance.amount / 100,
        DateTimeSent: new Date(Date.now() - 86_400_000).toISOString(),
        SendCountry: 'Qatar',
        CountryAddress: philippines,
        StateIDAddress: null,
        Beneficiary: { CellphoneCountry: philippines },
      };
    },
  ),

  jsonPost(
    '/cebuanainternational/payout_international_remittance',
    {
      schema: {
        ...{ regcode: text, skt, ip: ipAddress, transpass },
        controlnumber: text,
        beneficiaryid: Number,
        transactionamount: money,
        transactionpartnercode: partnerCode,
        identificationtypeid: oneOf(...idTypes.map((type) => type.IdentificationTypeID)),
        identificationnumber: text,
        idissuingcountry: countryName,
        passportidissuedcountry: oneOf(philippines.CountryID),
        passportidissuedstate: oneOf(0),
        charge: oneOf(rates.kzrServiceCharge),
        companyIncome: oneOf(rates.netRevenue),
        income: oneOf(rates.outletnet),
        unilevel: oneOf(rates.grossPerUnilevel),
        ...{ idFront: phonePath, idBack: phonePath },
        ...{ id_front_attachment: text, id_front_sftp_filename: text, id_front_sftp_path: text },
        ...{ id_back_attachment: text, id_back_sftp_filename: text, id_back_sftp_path: text },
      },
    },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'international', body.controlnumber);
      const claim = claimsOf(member).get(remittance);
      // A missing claim yields undefined, which never equals a validated partner code, so this
      // also catches a payout without a lookup.
      if (claim?.partner !== body.transactionpartnercode || claim.id !== body.beneficiaryid)
        refuse('Please check the control number first.');
      if (body.transactionamount !== remittance.amount)
        refuse('The amount does not match this remittance.');
      checkPhoto(body.id_front_attachment, body.id_front_sftp_filename, body.id_front_sftp_path);
      checkPhoto(body.id_back_attachment, body.id_back_sftp_filename, body.id_back_sftp_path);
      // Each picture passes its own check above, so the same upload sent twice has to be caught
      // here.
      if (body.id_front_attachment === body.id_back_attachment)
        refuse('Please add a picture of each side of the ID.');
      if (claim.isOutdated) refuse("The beneficiary's details are out of date.", 402);
      // The charge is in pesos and the amount in centavos: 1,000 pesos give 100000 - 5000 = 95000.
      // A result of zero or less is refused before `payOut`, which leaves the remittance unpaid.
      const cash = remittance.amount - body.charge * 100;
      if (cash <= 0) refuse('The amount does not cover the charge.');
      return { fee, trackingno: payOut(member, remittance, cash).trackingNumber };
    },
  ),

  jsonPost(
    '/cebuanainternational/update_beneficiary',
    {
      schema: {
        beneficiaryid: Number,
        middlename: optional(text),
        birthdate: day,
        cellphonecountryid: oneOf(philippines.CountryID),
        cellphonenumber: digits,
        telephonecountryid: oneOf('0'),
        telephone: optional(digits),
        ...{ country: countryName, birthcountryid: countryId, countryaddressid: countryId },
        ...{ provinceaddress: text, city: text, address: text, zipcode: digits },
        occupation: text,
      },
    },
    ({ member, body }) => {
      // Searches the member's own claims, so an id from another member's lookup is not found.
      const claim = [...claimsOf(member).values()].find(({ id }) => id === body.beneficiaryid);
      if (!claim) refuse('Beneficiary not found.');
      const { CountryID } = countries.find((each) => each.CountryName === body.country) ?? {};
      if (body.birthcountryid !== CountryID || body.countryaddressid !== CountryID)
        refuse('birthcountryid and countryaddressid must be those of country.');
      if (body.address !== `${body.city}, ${body.provinceaddress}`)
        refuse('address must be "city, provinceaddress".');
      // Changes the object held in the map, so the next payout sees it. The submitted details are
      // checked but not stored.
      claim.isOutdated = false;
      return {};
    },
  ),
];
