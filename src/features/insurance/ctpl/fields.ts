import type { ValidatedValues } from '@/components/form/useForm';
import { notBlank } from '@/components/form/useForm';
import { today } from '@/core/dates';
import { Validators } from '@/core/validators';
import { barangayField, cityField, provinceField, regionField } from '@/shared/places/placeFields';
import { plainName } from '@/shared/remittance/people';
import type { StringOrNumber } from '../requests';
import { birthDateField, emailField, ofAge } from '../rules';
import type { Premium } from './senders';

const choice = { kind: 'choice', placeholder: 'Please select' } as const;

/** Options from the server. If they failed to load, opening the field fetches them again. */
type FetchedOptions<Option> = { options: Option[]; onOpen?: () => void };

const code = <Key extends string>(key: Key, label: string) =>
  ({ key, label, filter: Validators.numberWithLetters }) as const;

const day = { icon: 'date_icon', format: 'YYYY/MM/DD' } as const;

export const idFields = (idTypes: FetchedOptions<string>) =>
  [
    code('tin', 'TIN No.'),
    { ...choice, ...idTypes, key: 'idtype', label: 'ID Type' },
    code('idno', 'ID Number'),
    { key: 'orcr', label: 'Upload Image of OR/CR', kind: 'photo' },
  ] as const;

export const yearsOfCover: Record<string, number> = { New: 3, Renewal: 1 };

const yearsSince1980 = () => {
  const now = new Date().getFullYear();
  return Array.from({ length: now - 1979 }, (_, yearsAgo) => String(now - yearsAgo));
};

export const vehicleFields = (vehicleTypes: FetchedOptions<{ id: StringOrNumber; name: string }>) =>
  [
    {
      ...choice,
      key: 'regtype',
      label: 'Is your vehicle brand new (REGTYPE)',
      options: Object.keys(yearsOfCover),
      alsoSet: (regtype: string) => ({ coverage: `${yearsOfCover[regtype]} YEAR COVERAGE` }),
    },
    { key: 'coverage', label: 'CTPL Coverage', disabled: true },
    { ...choice, ...vehicleTypes, key: 'vehicleType', label: 'Vehicle Type' },
    { ...day, key: 'dateIssued', label: 'Date Issued', kind: 'date', maximumDate: today },
    code('invoiceRef', 'Invoice Refence #'),
    { ...choice, key: 'manufacturedYear', label: 'Manufactured Year', options: yearsSince1980 },
    code('make', 'Make'),
    code('model', 'Model'),
    { ...choice, key: 'transmission', label: 'Transmission', options: ['Automatic', 'Manual'] },
    { key: 'color', label: 'Color', filter: Validators.letterOnly },
    code('plateNo', 'Plate No.'),
    code('chasisNo', 'Chassis No.'),
    code('engineNo', 'Engine No.'),
    code('mvFileNo', 'MV File No.'),
  ] as const;

const name = { filter: plainName, autoCapitalize: 'words' } as const;
const tenDigits = 'Please enter 10-digit number.';

export const ownerFields = [
  { ...name, key: 'firstname', label: 'Firstname*' },
  { ...name, key: 'middlename', label: 'Middlename', required: false },
  { ...name, key: 'lastname', label: 'Lastname*' },
  { key: 'suffix', label: 'Suffix', required: false },
  {
    key: 'mobileNumber',
    label: 'Mobile Number*',
    kind: 'mobile',
    required: tenDigits,
    rules: [(digits: string) => digits.length !== 10 && tenDigits],
  },
  { ...emailField, key: 'email', label: 'Email Address*', icon: undefined },
  { ...birthDateField('bdate', 'Birth Date*'), ...day, rules: [ofAge('Minimum age is 18.')] },
] as const;

export const addressFields = [
  { key: 'country', label: 'Country', disabled: true },
  { ...regionField, placeholder: 'Please select region' },
  { ...provinceField, label: 'State/Province', placeholder: 'Please select state/province' },
  { ...cityField, placeholder: 'Please select city' },
  { ...barangayField, placeholder: 'Please select barangay' },
  { key: 'street', label: 'Street', rules: [notBlank], clearErrors: 'own' },
  { key: 'postalCode', label: 'Postal Code', kind: 'number', clearErrors: 'own' },
] as const;

/** `premium` does not include the region's fee. */
export type CtplSignup = ValidatedValues<ReturnType<typeof idFields>> &
  ValidatedValues<ReturnType<typeof vehicleFields>> &
  ValidatedValues<typeof ownerFields> &
  ValidatedValues<typeof addressFields> & { premium: Premium };
