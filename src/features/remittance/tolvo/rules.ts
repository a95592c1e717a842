/*
 * Decides whether a looked-up reference can be cashed out and describes the form that registers a
 * new customer. The form is a table of fields built from shared pieces: choice settings, country
 * names, conditions on the source of funds and the ID fields of a payout. The type of the
 * submitted customer is derived from that table, so a changed field shows up as a type error
 * wherever its value is used.
 */
import countries from '@/assets/countries.json';
import { type ValidatedValues, type Values, validEmail } from '@/components/form/useForm';
import { type IdTypeOption, payoutIdFields } from '@/shared/remittance/idFields';
import { birthDateField } from '@/shared/remittance/people';
import type { TransferReply } from '@/shared/tolvo/transfer';

/** A reply without a code is no refusal. */
export const isCashOut = ({ code = 200, result }: TransferReply) =>
  Number(code) === 200 && Boolean(result?.objectId);

/**
 * `as const` keeps `kind` the literal `choice`, where a plain object would widen it to `string`.
 */
const choice = { kind: 'choice', placeholder: 'Please select' } as const;
/**
 * The options are bare names, so the three country fields hold text and not a country record.
 */
const country = { ...choice, options: countries.map(({ name }) => name) } as const;

/**
 * Builds the condition under which a field applies. The comparison is exact, so each text here
 * must match an option of the `sourceFund` field letter for letter. With `EMPLOYED` chosen,
 * occupation, company and job title apply, while the business fields and the source of income do
 * not.
 */
const onlyFor = (source: string) => ({ when: ({ sourceFund }: Values) => sourceFund === source });
const [employed, selfEmployed, unemployed] = [
  onlyFor('EMPLOYED'),
  onlyFor('SELF-EMPLOYED'),
  onlyFor('UNEMPLOYED'),
];

/** Except for `photo`, the keys are the server's field names. */
export function customerFields(types: readonly IdTypeOption[]) {
  // Only the expiry gets a new key; the other three keep the ones they come with. Order matters
  // wherever a shared piece is spread in: what is written after it wins, which is how
  // `birthDateField` can also serve as the registration date under another key and label.
  const { type, number, expiry, photo } = payoutIdFields(types);
  // biome-ignore format: a table
  return [
    { key: 'fname', label: 'First Name' },
    { key: 'mname', label: 'Middle Name (Optional)', required: false },
    { key: 'lname', label: 'Last Name' },
    { ...birthDateField, key: 'bdate' },
    { key: 'mobile', label: 'Mobile Number', kind: 'mobile' },
    { ...choice, key: 'gender', label: 'Gender', options: ['Male', 'Female'] },
    { ...country, key: 'country', label: 'Country' },
    { key: 'address', label: 'Address' },
    { key: 'email', label: 'Email Address', keyboardType: 'email-address', autoCapitalize: 'none', rules: [validEmail] },
    { ...country, key: 'countryBirth', label: 'Country of Birth' },
    { ...country, key: 'nationality', label: 'Nationality' },
    { ...choice, key: 'relationship', label: 'Relationship to Sender', options: ['Self', 'Family', 'Friend', 'Others'] },
    { ...choice, key: 'sourceFund', label: 'Source of Funds', options: ['EMPLOYED', 'SELF-EMPLOYED', 'UNEMPLOYED'] },
    { ...employed, key: 'occupation', label: 'Occupation' },
    { ...employed, key: 'company', label: 'Company' },
    { ...employed, key: 'jobtitle', label: 'Job Title' },
    { ...selfEmployed, key: 'businessName', label: 'Business Name' },
    { ...selfEmployed, ...birthDateField, key: 'registrationDate', label: 'Registration Date' },
    { ...selfEmployed, key: 'natureBusiness', label: 'Nature of Business' },
    { ...selfEmployed, key: 'yearsInOperation', label: 'Years in Operation', kind: 'number' },
    { ...unemployed, key: 'unemployed', label: 'Source of Income' },
    type,
    number,
    { ...expiry, key: 'idExpiration', label: 'Expiry Date' },
    photo,
  ] as const;
}

export type Customer = ValidatedValues<ReturnType<typeof customerFields>>;
