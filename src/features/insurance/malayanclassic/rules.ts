import type { ValidatedValues } from '@/components/form/useForm';
import { Validators } from '@/core/validators';
import { placeFields, placeNames } from '@/shared/places/placeFields';
import { joinTrimmed } from '@/shared/remittance/people';
import {
  birthDateField,
  emailField,
  mobileField,
  nameField,
  notBlank,
  postalField,
} from '../rules';
import type { ClassicPlan } from './senders';

const upper = (text: string) => text.toUpperCase();

const capitals = <Key extends string>(key: Key, label: string) =>
  ({
    ...nameField(key, label, (text) => upper(Validators.letterOnlyWithSpace(text))),
    autoCapitalize: 'characters',
  }) as const;

const optional = { required: false, rules: [] } as const;

export const personalFields = [
  capitals('firstname', 'First Name'),
  { ...capitals('middlename', 'Middle Name'), ...optional },
  capitals('lastname', 'Last Name'),
  { ...birthDateField('dateofbirth', 'Date of Birth'), format: 'YYYY/MM/DD' },
  ...placeFields.map((field) => ({
    ...field,
    variant: 'hint' as const,
    placeholder: `Select ${field.label}`,
  })),
  {
    key: 'street',
    label: 'Street Address',
    icon: 'locationicon',
    filter: upper,
    rules: [notBlank],
  },
  postalField('postalcode', 'Postal Code', 'Invalid Postal Code.'),
  { ...capitals('occupation', 'Occupation'), icon: 'occu' },
  {
    ...mobileField,
    label: 'Mobile No',
    rules: [(digits: string) => digits.length < 11 && 'Invalid Mobile No.'],
  },
  { ...emailField, filter: upper },
] as const;

const required = 'This field is required';
const must = { required, rules: [(text: string) => !text.trim() && required] } as const;

export const beneficiaryFields = [
  { ...capitals('benefirstname', 'First Name'), ...must },
  { ...capitals('benemiddlename', 'Middle Name'), ...optional },
  { ...capitals('benelastname', 'Last Name'), ...must },
  { ...capitals('relationship', 'Relationship'), ...must },
] as const;

export type Filled = ValidatedValues<typeof personalFields> &
  ValidatedValues<typeof beneficiaryFields>;

/** The form asks for the postal code, but it is never sent. */
export const detailsOf = (filled: Filled) => ({
  firstname: filled.firstname,
  middlename: filled.middlename,
  lastname: filled.lastname,
  dateofbirth: filled.dateofbirth,
  address: upper(joinTrimmed(filled.street, ...placeNames(filled))),
  occupation: filled.occupation,
  mobileno: filled.mobileno,
  emailaddress: filled.emailaddress,
});

export const beneficiaryOf = (filled: Filled) => ({
  beneName: joinTrimmed(filled.benefirstname, filled.benemiddlename, filled.benelastname),
  relationship: filled.relationship,
});

export const planCard = ({ id = '', policynumber = '–', productname }: ClassicPlan = {}) => ({
  picture: 'malayanicon' as const,
  label: `Option ${id} (${policynumber})`,
  detail: productname,
});
