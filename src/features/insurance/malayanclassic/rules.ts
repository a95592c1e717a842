import type { ValidatedValues } from '@/components/form/useForm';
import { notBlank } from '@/components/form/useForm';
import { Validators } from '@/core/validators';
import { placeFields, placeNames } from '@/shared/places/placeFields';
import { joinTrimmed } from '@/shared/remittance/people';
import { birthDateField, emailField, mobileField, nameField, postalField } from '../rules';
import type { ClassicPlan } from './senders';

const upper = (text: string) => text.toUpperCase();

const upperCaseField = <Key extends string>(key: Key, label: string) =>
  ({
    ...nameField(key, label, (text) => upper(Validators.letterOnlyWithSpace(text))),
    autoCapitalize: 'characters',
  }) as const;

const optional = { required: false, rules: [] } as const;

export const personalFields = [
  upperCaseField('firstname', 'First Name'),
  { ...upperCaseField('middlename', 'Middle Name'), ...optional },
  upperCaseField('lastname', 'Last Name'),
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
  { ...upperCaseField('occupation', 'Occupation'), icon: 'occu' },
  {
    ...mobileField,
    label: 'Mobile No',
    rules: [(digits: string) => digits.length < 11 && 'Invalid Mobile No.'],
  },
  { ...emailField, filter: upper },
] as const;

const required = 'This field is required';
const requiredField = { required, rules: [(text: string) => !text.trim() && required] } as const;

export const beneficiaryFields = [
  { ...upperCaseField('benefirstname', 'First Name'), ...requiredField },
  { ...upperCaseField('benemiddlename', 'Middle Name'), ...optional },
  { ...upperCaseField('benelastname', 'Last Name'), ...requiredField },
  { ...upperCaseField('relationship', 'Relationship'), ...requiredField },
] as const;

export type WizardValues = ValidatedValues<typeof personalFields> &
  ValidatedValues<typeof beneficiaryFields>;

/** The form asks for the postal code, but it is never sent. */
export const detailsOf = (values: WizardValues) => ({
  firstname: values.firstname,
  middlename: values.middlename,
  lastname: values.lastname,
  dateofbirth: values.dateofbirth,
  address: upper(joinTrimmed(values.street, ...placeNames(values))),
  occupation: values.occupation,
  mobileno: values.mobileno,
  emailaddress: values.emailaddress,
});

export const beneficiaryOf = (values: WizardValues) => ({
  beneName: joinTrimmed(values.benefirstname, values.benemiddlename, values.benelastname),
  relationship: values.relationship,
});

export const planCard = ({ id = '', policynumber = '–', productname }: ClassicPlan = {}) => ({
  picture: 'malayanicon' as const,
  label: `Option ${id} (${policynumber})`,
  detail: productname,
});
