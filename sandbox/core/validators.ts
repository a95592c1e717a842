/*
 * Checks the fields of a request and converts them to the values that handlers work with. A
 * validator gets the raw value and, if known, the member, and reports a problem by throwing it as
 * text through `must`. `optional`, `object` and `list` wrap other validators and hand the member
 * down, so that checks against the member's own data also work in nested fields. `SchemaValues`
 * derives the type of a handler's body from its schema.
 */
import type { Picture } from './body.ts';
import type { Member } from './members.ts';
import { refuse } from './refusal.ts';

/** Returns a field's converted value, or throws an error such as "must be a date". */
export type Validator<T> = (value: unknown, member?: Member) => T;

export type Schema = Record<string, Validator<unknown>>;

export type SchemaValues<T extends Schema> = { [Name in keyof T]: ReturnType<T[Name]> };

/**
 * Throws a bare string, not an `Error`, so a `catch` that tests for `Error` would miss it. The
 * `asserts` type lets callers use the value as narrowed afterwards.
 */
export function must(isValid: boolean, problem: string): asserts isValid {
  if (!isValid) throw problem;
}

/**
 * Returns the text untrimmed. A value of another type counts as missing, too.
 */
export const text: Validator<string> = (value) => {
  must(typeof value === 'string' && value.trim() !== '', 'is required');
  return value;
};

export const matching =
  (pattern: RegExp, problem: string): Validator<string> =>
  (value, member) => {
    // Runs first so that a blank or absent value is reported as required, not as malformed.
    const given = text(value, member);
    must(pattern.test(given), problem);
    return given;
  };

export const digits = matching(/^\d+$/, 'must be digits');
export const email = matching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'must be a valid email address');
export const ipAddress = matching(/^[\d.:a-f]+$/, 'must be an IP address');
export const day = matching(/^\d{4}-(0\d|1[0-2])-([0-2]\d|3[01])$/, 'must be a date');
export const countryCode = matching(/^[A-Z]{2}$/, 'must be a country code');
export const mobile = matching(/^09\d{9}$/, 'must be a Philippine mobile number');

/**
 * Compares as text but returns the choice itself: "3" against `oneOf(1, 2, 3)` gives the number 3.
 */
export const oneOf =
  <const T extends string | number>(...choices: T[]): Validator<T> =>
  (value) => {
    const choice = choices.find((each) => String(each) === String(value));
    must(choice !== undefined, `must be one of ${choices.join(', ')}`);
    return choice;
  };

/** Compares types, too: the text "15" is not the number 15. */
export const exactly =
  <const T>(...choices: T[]): Validator<T> =>
  (value) => {
    const expected = choices.map((each) => JSON.stringify(each)).join(' or ');
    must(choices.includes(value as T), `must be ${expected}`);
    return value as T;
  };

export const number: Validator<number> = (value) => {
  // A blank text stays a text and fails below; `Number` would turn it into 0.
  const given = typeof value === 'string' && value.trim() ? Number(value) : value;
  must(typeof given === 'number' && Number.isFinite(given), 'must be a number');
  return given;
};

/** Unlike `number`, refuses a text such as "5". */
export const wholeNumber: Validator<number> = (value) => {
  must(Number.isSafeInteger(value) && Number(value) >= 0, 'must be a whole number');
  return Number(value);
};

/** Reads pesos and returns centavos. */
export const money: Validator<number> = (value) => {
  must(/^\d+(\.\d{1,2})?$/.test(String(value)) && Number(value) > 0, 'must be an amount');
  // Rounding removes floating-point error: 19.99 * 100 is 1998.9999999999998 and must become 1999.
  return Math.round(Number(value) * 100);
};

/** An amount as the member typed it, where "5." and ".5" are valid, too. */
export const moneyInput: Validator<number> = (value) =>
  money(String(value).replace(/^\./, '0.').replace(/\.$/, ''));

export const yesNo: Validator<boolean> = (value) => {
  must([true, false, 'true', 'false'].includes(value as boolean), 'must be true or false');
  return String(value) === 'true';
};

/** The member's transaction password, unencrypted. */
export const transpass: Validator<string> = (value, member) => {
  // A wrong password goes through `refuse`, not `must`, so it isn't reported as an invalid field.
  // Without a member, it is refused as well.
  const given = text(value);
  return given === member?.transpass ? given : refuse('Invalid transaction password.');
};

export const membersOwn =
  (field: 'email' | 'mobile'): Validator<string> =>
  (value, member) => {
    if (!member || value !== member[field]) throw "must be the member's own";
    return member[field];
  };

/**
 * The wrapped validator doesn't run for an absent or empty value, but 0 and `false` still reach
 * it.
 */
export const optional =
  <T>(validate: Validator<T>): Validator<T | undefined> =>
  (value, member) =>
    value === undefined || value === null || value === '' ? undefined : validate(value, member);

export const object =
  <T extends Schema>(schema: T): Validator<SchemaValues<T>> =>
  (value, member) => {
    must(typeof value === 'object' && value !== null, 'must be an object');
    const given = value as Record<string, unknown>;
    // Reads just the names in the schema, so other keys are dropped from the result. The first
    // invalid field ends the reading.
    const read = Object.entries(schema).map(([name, validate]) => [
      name,
      validate(given[name], member),
    ]);
    return Object.fromEntries(read);
  };

/** In a URL-encoded request, a list is a record with the keys 0, 1, 2 … */
export const list =
  <T>(validate: Validator<T>): Validator<T[]> =>
  (value, member) => {
    must(typeof value === 'object' && value !== null, 'must be a list');
    // `Object.values` reads arrays and such records alike, with whole-number keys in ascending
    // order.
    return Object.values(value).map((each) => validate(each, member));
  };

export const anything: Validator<unknown> = (value) => value;

/** The app sends photos as JPEG files, even if their names end with ".png". */
export const picture: Validator<Picture> = (value) => {
  const given = value as Picture | undefined;
  // Latin-1 maps each byte to one character, so the first three can be compared with the JPEG
  // signature. Anything but a buffer fails.
  const start = Buffer.isBuffer(given?.bytes) ? given.bytes.toString('latin1', 0, 3) : '';
  must(start === '\xff\xd8\xff', 'must be a JPEG picture');
  return given as Picture;
};
