/*
 * Keeps the ID documents of each member's customers and lets the app list and register them.
 * People are found by a key of names and birth date, and `idsOf` gives a person two approved IDs
 * on first use. A registration passes the rules of its flow, the upload check and the expiry check
 * before `registerId` stores it. IDs that need approval stay hidden from normal lookups until
 * `approveIds` runs. Replies with full IDs go through `idRecord`, which leaves out the approval
 * state.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { manilaDate } from '../core/formats.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { day, list, matching, object, oneOf, optional, text } from '../core/validators.ts';
import { wasUploaded } from './files.ts';

/**
 * The types of ID for remittances, payouts, bank transfers and CTPL insurance. International
 * payouts have their own.
 */
export const idTypes = [
  ['PASSPORT', 'PRIMARY', 'YES'],
  ["DRIVER'S LICENSE", 'PRIMARY', 'YES'],
  ['NATIONAL ID', 'PRIMARY', 'NO'],
  ['UMID', 'PRIMARY', 'NO'],
  ['POSTAL ID', 'SECONDARY', 'YES'],
  ['NBI CLEARANCE', 'SECONDARY', 'YES'],
  ['TIN ID', 'SECONDARY', 'NO'],
].map(([description, idtype, expirable], index) => ({
  id: String(index + 1),
  description,
  idtype,
  expirable,
}));

/**
 * A missing `mname` counts as an empty one in `keyOf`, so both find the same person.
 */
export type Person = { fname: string; mname?: string; lname: string; birthdate: string };
/**
 * `type` is the id of an entry in `idTypes`, such as "1". `expiry` must be YYYY-MM-DD, because it
 * is compared as text.
 */
type IdDocument = { type: string; number: string; expiry: string };
type Id = IdDocument & { id: string; approved: boolean };

/**
 * Shared by all members, so an id belongs to one document; `findIdByName` relies on that. The
 * first one is "5001".
 */
let lastId = 5000;
const newId = (document: IdDocument, approved: boolean): Id => ({
  ...document,
  id: String(++lastId),
  approved,
});

/**
 * Refuses an unknown type, so callers can use the result without a check.
 */
const typeOf = (id: string) =>
  idTypes.find((type) => type.id === id) ?? refuse('ID type not found.');

/**
 * Counts 365 days to a year and ignores leap days, so five years ahead falls a day or two early.
 */
const inYears = (years: number) => manilaDate(Date.now() + years * 365 * 86_400_000);

/**
 * Case and outer spaces don't matter: " Ana", "Reyes" and "1990-05-17" give
 * "ANA||REYES|1990-05-17". The birth date must stay last, because `findIdByName` cuts it off the
 * end.
 */
const keyOf = ({ fname, mname = '', lname, birthdate }: Person) =>
  [fname, mname, lname, birthdate].map((part) => part.trim().toUpperCase()).join('|');

/** The identity documents of the agent's customers, by the customer's name and birth date. */
const peopleOf = perMember(() => new Map<string, Id[]>());

/** An empty list leaves the person without any ID. */
export function setIds(member: Member, person: Person, documents: IdDocument[]) {
  // Replaces what the person had, with new ids that are approved at once. An empty list is stored
  // as well, which stops `idsOf` from adding its samples again.
  const ids = documents.map((document) => newId(document, true));
  peopleOf(member).set(keyOf(person), ids);
  return ids;
}

/** At first, a person has an approved primary ID and an approved secondary one. */
const idsOf = (member: Member, person: Person) =>
  peopleOf(member).get(keyOf(person)) ??
  setIds(member, person, [
    { type: '1', number: 'P1234567A', expiry: inYears(5) },
    { type: '5', number: 'PRN100200300', expiry: inYears(2) },
  ]);

function idRecord({ id, type, number, expiry }: Id) {
  const { description, idtype } = typeOf(type);
  // Dates in this form sort correctly as text. An ID is still valid on the day it expires.
  const is_expired = expiry < manilaDate(Date.now()) ? 'EXPIRED' : 'VALID';
  return { id, description, idtype, number, expiry, is_expired };
}

/**
 * An unknown id and one that is waiting for approval get the same refusal. `allowPending` is for
 * callers that may accept the second kind.
 */
export function findId(member: Member, person: Person, id: string, { allowPending = false } = {}) {
  const found = idsOf(member, person).find(
    (each) => each.id === id && (each.approved || allowPending),
  );
  return found ? idRecord(found) : refuse('This ID has not been approved for this customer.');
}

/** For Padala and iRemit payouts, whose requests don't contain the customer's birth date. */
export function findIdByName(member: Member, names: Omit<Person, 'birthdate'>, id: string) {
  // An empty birth date leaves a key such as "ANA||REYES|". Its last bar keeps "REYES" from
  // matching "REYESON".
  const named = keyOf({ ...names, birthdate: '' });
  // Searches the member's customers for the one who holds the ID. If nobody does, `key` is empty
  // and can't start with `named`, so the next line refuses.
  const [key = ''] =
    [...peopleOf(member)].find(([, ids]) => ids.some((each) => each.id === id)) ?? [];
  if (!key.startsWith(named)) refuse('This ID has not been approved for this customer.');
  // What follows the names in the key is the birth date. `findId` then applies the approval rule,
  // so a waiting ID is refused here too.
  return findId(member, { ...names, birthdate: key.slice(named.length) }, id);
}

export const approvedIds = (member: Member, person: Person) =>
  idsOf(member, person)
    .filter((id) => id.approved)
    .map(idRecord);

/**
 * Checks the expiry and type before it creates anything, so a refused document uses up no id. A
 * person seen for the first time also gets the two sample IDs, because the list comes from
 * `idsOf`.
 */
export function registerId(
  member: Member,
  person: Person,
  document: IdDocument,
  { needsApproval = false } = {},
) {
  if (document.expiry < manilaDate(Date.now())) refuse('This ID has expired.');
  const id = newId({ ...document, type: typeOf(document.type).id }, !needsApproval);
  idsOf(member, person).push(id);
  return id;
}

/**
 * What each `transtype` asks for. With `fileStore` or `trackno` true the fields are required, and
 * with false they are refused, so a flow never treats them as optional. The keys are also the
 * accepted values of `transtype`.
 */
const flows = {
  'Corvane Padala': { fileStore: true, trackno: false, needsApproval: false },
  IREMIT: { fileStore: true, trackno: true, needsApproval: false },
  'CEBUANA PAYOUT': { fileStore: false, trackno: true, needsApproval: false },
  'WESTERN UNION': { fileStore: true, trackno: false, needsApproval: true },
  'Corvane to Maya': { fileStore: true, trackno: false, needsApproval: true },
};

export const person = { fname: text, mname: optional(text), lname: text, birthdate: day };

/**
 * Optional in the schema because the flow decides whether they must be present. The handler loops
 * over these keys, so a field added here follows the same rule.
 */
const fileStore = {
  ftp_server: optional(oneOf(settings.sftpServer)),
  ftp_port: optional(oneOf(settings.sftpPort)),
  ftp_user: optional(oneOf(settings.sftpUser)),
  sftp_pass: optional((value) => value === settings.sftpPassword || refuse('sftp_pass is wrong.')),
};

export default [
  action('kzr_wenzo_payout/fetch_remitpayout_id_types', { sign: 'session' }, () => ({
    T_DATA: idTypes,
  })),

  action(
    'kzr_wenzo_payout/fetch_available_remitpayout_ids',
    { sign: 'session', schema: person },
    ({ member, body }) => {
      const approved = approvedIds(member, body);
      // A person without approved IDs gets a refusal and not an empty list.
      return approved.length ? { T_DATA: approved } : refuse('NO DATA');
    },
  ),

  action(
    'kzr_wenzo_payout/create_remitpayout_id3',
    {
      sign: 'session',
      schema: {
        ...person,
        ...fileStore,
        idtype: text,
        idnumber: text,
        expiry: matching(
          /^\d{4}-\d\d-\d\d(T\d\d:\d\d:\d\d\.\d{3}Z)?$/,
          'must be a date in ISO 8601',
        ),
        trackno: optional(text),
        transtype: oneOf(...(Object.keys(flows) as (keyof typeof flows)[])),
        attachment: text,
        sftp_filename: text,
        sftp_path: text,
      },
    },
    ({ member, body }) => {
      const { transtype, attachment, sftp_filename: file } = body;
      const flow = flows[transtype];
      // One comparison covers both mistakes: a wanted field that is missing and an unwanted one
      // that is present.
      const checkField = (name: keyof typeof body, wanted: boolean) => {
        if ((body[name] !== undefined) !== wanted)
          refuse(`${name} ${wanted ? 'is required' : 'is not allowed'}`);
      };
      checkField('trackno', flow.trackno);
      for (const name of Object.keys(fileStore))
        checkField(name as keyof typeof fileStore, flow.fileStore);
      // The attachment must be an uploaded file and its URL must end with the given file name, so
      // the two fields can't point to different pictures.
      if (!wasUploaded(attachment) || !attachment.endsWith(`/files/remittance/${file}`))
        refuse('Please upload a picture of the ID first.');
      if (body.sftp_path !== settings.sftpFolder + file)
        refuse('sftp_path and sftp_filename do not match.');
      // The schema also allows a date with a time, which this one flow doesn't take.
      if (transtype === 'CEBUANA PAYOUT' && body.expiry.includes('T'))
        refuse('expiry must be a date');
      // The pattern lets through dates such as "2030-13-45". `Date.parse` gives NaN for them,
      // which leads to the refusal. A time is cut off: "2099-01-31T00:00:00.000Z" is stored as
      // "2099-01-31".
      const expiry = manilaDate(Date.parse(body.expiry) || refuse('expiry must be a date'));
      const document = { type: body.idtype, number: body.idnumber, expiry };
      // `flow` serves as the options, of which `registerId` reads `needsApproval`.
      const id = registerId(member, body, document, flow);
      return {
        M: flow.needsApproval ? 'The ID is waiting for approval.' : 'The ID is registered.',
        T_DATA: { id: id.id },
      };
    },
  ),

  testControl(
    'payoutIds',
    { schema: { ...person, ids: list(object({ type: text, number: text, expiry: day })) } },
    ({ member, body }) => ({ ids: setIds(member, body, body.ids).map(idRecord) }),
  ),

  testControl('approveIds', {}, ({ member }) => {
    // These are the stored objects, so setting `approved` changes what later lookups find.
    // Customers who haven't been looked up or registered yet have no entry here.
    const ids = [...peopleOf(member).values()].flat();
    for (const id of ids) id.approved = true;
    return { ids: ids.map(idRecord) };
  }),
];
