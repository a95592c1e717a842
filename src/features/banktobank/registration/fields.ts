import { type ValidatedValues, type Values, validEmail } from '@/components/form/useForm';
import { ageOn, today } from '@/core/dates';
import { birthDateField, plainName } from '@/shared/remittance/people';

export const isOfAge = (birthdate: string, day = today()) => ageOn(birthdate, day) >= 18;

export const nameFields = [
  { key: 'fname', label: 'First Name', filter: plainName },
  { key: 'mname', label: 'Middle Name (Optional)', filter: plainName, required: false },
  { key: 'lname', label: 'Last Name', filter: plainName },
  { key: 'suffix', label: 'Suffix', filter: plainName, required: false },
  {
    ...birthDateField,
    rules: [(birthdate: string) => !isOfAge(birthdate) && 'Minimum age is 18.'],
  },
] as const;

export const personalFields = [
  ...nameFields,
  { key: 'birthplace', label: 'Birthplace' },
  { key: 'occupation', label: 'Occupation', filter: plainName },
  {
    key: 'sourcefund',
    kind: 'choice',
    label: 'Source of Fund',
    options: ['Salary', 'Savings', 'Inheritance', 'Company Profit', 'Investments', 'Others'],
  },
  {
    key: 'otherSourcefund',
    label: 'Please specify source of fund',
    when: ({ sourcefund }: Values) => sourcefund === 'Others',
  },
  { key: 'nationality', label: 'Nationality', filter: plainName },
] as const;

export const addressFields = [
  { key: 'country', label: 'Country' },
  { key: 'region', label: 'Region' },
  { key: 'province', label: 'Province' },
  { key: 'city', label: 'City' },
  { key: 'barangay', label: 'Barangay' },
  { key: 'street', label: 'Street' },
  { key: 'postalCode', label: 'Postal Code', kind: 'number' },
] as const;

export const defaultAddress = { country: 'Philippines' };

/** The address in one line, without the region, which the server does not accept. */
export function addressLine(address: ValidatedValues<typeof addressFields>) {
  const { street, barangay, city, province, country, postalCode } = address;
  return [street, barangay, city, province, country, postalCode].join(', ');
}

const tenDigits = 'Please enter 10-digit number.';

export const contactFields = [
  {
    key: 'mobileno',
    kind: 'mobile',
    label: 'Mobile Number',
    required: tenDigits,
    rules: [(digits: string) => digits.length !== 10 && tenDigits],
  },
  { key: 'email', kind: 'email', label: 'Email Address', rules: [validEmail] },
] as const;

export const contactOf = ({ mobileno, email }: ValidatedValues<typeof contactFields>) => ({
  mobile: `0${mobileno}`,
  email,
});

export type SenderSoFar = Record<string, string>;
