/*
 * Checks which reference replies can be cashed out and which customer fields are required for each
 * source of funds. The required-field cases begin with an empty form and compare the complete set
 * of errors, so a field that is wrongly required fails the test just as a forgotten one does.
 */
import { expect, test } from 'vitest';
import { type Values, validateFields } from '@/components/form/useForm';
import type { TransferReply } from '@/shared/tolvo/transfer';
import { customerFields, isCashOut } from './rules';

const result = { objectId: '1A', amount: 1000, total: '1,015.50' };

test.each<[string, TransferReply, boolean]>([
  ['without a code', { result }, true],
  ['with 200', { code: '200', result }, true],
  ['with another code', { code: 404, result }, false],
  ['without a record', { code: 200 }, false],
])('a reference %s', (_, reply, isFound) => expect(isCashOut(reply)).toBe(isFound));

/**
 * An empty list of ID types is enough, since the cases look at keys and messages and not at the
 * choices offered.
 */
const fields = customerFields([]);
const nothing = Object.fromEntries(fields.map(({ key }) => [key, '']));
/**
 * Splitting on runs of whitespace also swallows the line break and the indentation inside the
 * text.
 */
const always = `fname lname bdate mobile gender country address email countryBirth nationality
  relationship sourceFund idType idNumber idExpiration photo`.split(/\s+/);

test.each<[string, string[]]>([
  ['EMPLOYED', ['occupation', 'company', 'jobtitle']],
  ['SELF-EMPLOYED', ['businessName', 'registrationDate', 'natureBusiness', 'yearsInOperation']],
  ['UNEMPLOYED', ['unemployed']],
  ['', ['sourceFund']],
])('a customer whose source of funds is "%s" must also give %s', (sourceFund, more) => {
  // A chosen source fills `sourceFund`, which therefore drops out of the expected errors. The
  // empty case puts it back through `more`, and then none of the conditional fields is expected.
  const wanted = [...always.filter((key) => key !== 'sourceFund'), ...more];
  expect(validateFields(fields, { ...nothing, sourceFund })).toEqual(
    Object.fromEntries(wanted.map((key) => [key, 'This field is required.'])),
  );
});

test.each<[Values, string | undefined]>([
  [{ email: 'ana.example.com' }, 'Invalid Email'],
  [{ email: 'ana@example.com' }, undefined],
])('the e-mail of %o', (typed, message) =>
  expect(validateFields(fields, { ...nothing, ...typed }).email).toBe(message),
);
