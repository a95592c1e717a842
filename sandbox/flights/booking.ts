// Validates the fields of a booking, and compares its passengers with the search.
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../../src/core/settings.generated.ts';
import { refuse } from '../core/refusal.ts';
import {
  anything,
  countryCode,
  day,
  digits,
  exactly,
  list,
  matching,
  money,
  number,
  object,
  oneOf,
  optional,
  text,
  transpass,
  yesNo,
} from '../core/validators.ts';
import { baggageOf, isDomestic, type Offer, type Search } from './offers.ts';

/**
 * Takes unaccented letters and spaces, starting with a letter. Hyphens, apostrophes and "ñ" are
 * refused.
 */
const name = matching(/^[A-Za-z][A-Za-z ]*$/, 'must be a name');

/**
 * Checks each field by itself. Rules that link fields, such as title and type, or that depend on
 * the search are in `checkTravellers`.
 */
const traveller = object({
  firstName: name,
  middleName: optional(name),
  lastName: name,
  title: oneOf('Mr', 'Ms', 'Miss', 'Mstr'),
  pType: oneOf('adt', 'chd', 'inf'),
  dob: day,
  nat: countryCode,
  ssr: optional(
    list(object({ key: text, ssrType: oneOf('baggage'), code: text, desc: text, amount: number })),
  ),
  docs: optional(list(object({ requirement: text, type: text, number: text }))),
  passport: optional(object({ num: text, doe: day, nat: countryCode })),
  addCoTrv: exactly(true, undefined),
});

export type Traveller = ReturnType<typeof traveller>;

/**
 * The address must be the one from the settings, not the traveller's own.
 */
const contact = object({ mobile: digits, isdCode: digits, email: oneOf(settings.ticketingEmail) });
const productType = oneOf('FLIGHT');

/**
 * Checks the form of the request. It does not compare the repeated values, such as the three
 * `itinKey` fields, with each other.
 */
export const bookingFields = {
  data: object({
    deliveryData: contact,
    itinKey: text,
    block: exactly('true', 'false'),
    productType,
    payment: object({
      amountToCharge: money,
      itinKey: text,
      productType,
      // Must be the text "3", not the number.
      paymentSubType: exactly('3'),
      paymentMode: oneOf('DEPOSIT'),
      depositAmount: exactly(0),
      voucherAmt: exactly(0),
      totalMarkup: exactly(0),
    }),
    travellersData: list(traveller),
    docRef: optional(list(text)),
  }),
  regcode: text,
  session: text,
  transpass,
  charge: object({ totalCharge: number, markup: number, baggageFee: number, total: money }),
  searchDetails: object({
    origin: text,
    destination: text,
    leavedate: day,
    // A missing return date becomes an empty text, so the field is a string for one-way trips too.
    returndate: (value) => optional(day)(value) ?? '',
    adult: number,
    children: number,
    infant: number,
    senior: yesNo,
    pwd: yesNo,
    totalPassenger: number,
  }),
  activeFlight: oneOf('Domestic', 'International'),
  flightInfo: object({ itinKey: text, fare: anything }),
  contactDetails: contact,
  flightKeys: list(text),
  ip: text,
};

/**
 * Each pair is the `requirement` and `type` of a document. They are compared character by
 * character, so the spelling and the spaces at the end are part of the value.
 */
const proofs = {
  senior: ['SENIOR_CITITEN', 'SENIOR_CITIZEN_PROOF'],
  pwd: ['PWD', 'PWD_PROOF'],
  passport: ['PASSPORT_PROOF ', 'PASSPORT '],
};

/**
 * An infant needs no passport, even on an international flight.
 */
const needsPassport = ({ pType }: Traveller, search: Search) =>
  pType !== 'inf' && !isDomestic(search);

/**
 * The order is part of the rule: the proof for the discount comes first, then the passport.
 */
const proofsOf = (person: Traveller, search: Search) => [
  ...(search.discount ? [proofs[search.discount]] : []),
  ...(needsPassport(person, search) ? [proofs.passport] : []),
];

/** The age limits are a few days wider, because the phone may be in another time zone. */
function fitsAge({ pType, dob }: Traveller, search: Search) {
  // With a discount, an adult must be at least 60. Without one, the range is 12 to 60 on a
  // domestic flight and 12 to 200 on an international one.
  const adult = search.discount ? [60, 200] : [12, isDomestic(search) ? 60 : 200];
  const [least, most] = { adt: adult, chd: [2, 12], inf: [0, 2] }[pType];
  const age = (Date.now() - Date.parse(dob)) / (365.25 * 86_400_000);
  // 0.01 of a year is about 3.7 days. Around a birthday two types can fit: someone who turned 12
  // yesterday passes as a child and as an adult.
  return age > least - 0.01 && age < most + 0.01;
}

/**
 * Stops at the first problem, so a request with several mistakes reports one at a time.
 */
export function checkTravellers(travellers: Traveller[], search: Search) {
  // Turns the counts into a list of types: two adults and a child give adt, adt, chd. The
  // travellers must come in this order, not just in these numbers.
  const expected = Object.entries(search.pax).flatMap(([type, count]) => Array(count).fill(type));
  const types = travellers.map(({ pType }) => pType);
  if (!isDeepStrictEqual(types, expected)) refuse('travellers must match the search.');

  travellers.forEach((person, index) => {
    const { firstName, pType, title, docs, passport, ssr, addCoTrv } = person;
    // Missing `docs` count as an empty list, which is right for a traveller who needs no proof.
    // The document's `number` is not compared.
    const documents = docs?.map(({ requirement, type }) => [requirement, type]) ?? [];
    const fail = (what: string) => refuse(`${firstName}: ${what}`);
    // The flag must be on the first traveller and absent from the others.
    if (Boolean(addCoTrv) !== (index === 0)) fail('only the first traveller must have addCoTrv.');
    if (['Mr', 'Ms'].includes(title) !== (pType === 'adt'))
      fail('title does not match the passenger type.');
    if (!fitsAge(person, search)) fail('the age does not match the passenger type.');
    if (!isDeepStrictEqual(documents, proofsOf(person, search)))
      fail('docs must be exactly the required ones.');
    // Works both ways: a passport that is not needed is refused like a missing one.
    if (Boolean(passport) !== needsPassport(person, search))
      fail('passport is required for international flights only.');
    // A traveller without baggage leaves `ssr` out, since an empty list is refused.
    if (ssr && (ssr.length === 0 || pType === 'inf'))
      fail('ssr must not be empty, and not for an infant.');
  });
}

/**
 * Counts people, not documents: a traveller who needs both a discount proof and a passport counts
 * once.
 */
export const picturesNeeded = (travellers: Traveller[], search: Search) =>
  travellers.filter((person) => proofsOf(person, search).length > 0).length;

/** The baggage fee in centavos. */
export function baggageFeeOf(travellers: Traveller[], offers: Offer[]) {
  // Gives the offered items the same fields as an `ssr` entry, so that the two can be compared
  // whole.
  const offered = Object.values(baggageOf(offers))
    .flat()
    .flatMap(({ key, data }) => data.map((item) => ({ key, ssrType: 'baggage', ...item })));
  return travellers
    .flatMap(({ ssr = [] }) => ssr)
    .reduce((sum, bag) => {
      // The amount is part of the comparison, so a bag with a changed price is not found. Extra
      // fields make it fail as well.
      if (!offered.some((each) => isDeepStrictEqual(each, bag))) refuse('Baggage not found.');
      return sum + Math.round(bag.amount * 100);
    }, 0);
}
