import type { ValidatedValues } from '@/components/form/useForm';
import { notBlank } from '@/components/form/useForm';
import { placeFields, placeNames } from '@/shared/places/placeFields';
import {
  birthDateField,
  emailField,
  middleNameField,
  mobileField,
  nameField,
  occupationField,
  ofAge,
  postalField,
} from '../rules';
import type { PlanOption } from './plans';
import type { SelectedPolicy } from './senders';

const middleName = <Key extends string>(key: Key) =>
  ({ ...middleNameField(key), label: 'Middle Name (optional)' }) as const;

export const personalFields = [
  nameField('firstname', 'First Name'),
  middleName('middlename'),
  nameField('lastname', 'Last Name'),
  {
    ...birthDateField('date', 'Date of Birth'),
    rules: [ofAge('You must be at least 18 years old.')],
  },
  occupationField,
  emailField,
  mobileField,
  ...placeFields,
  { key: 'streetLine', label: 'Street Address', icon: 'locationicon', rules: [notBlank] },
  postalField('zipCode', 'Zip Code', 'Invalid Zip Code.'),
] as const;

export const beneficiaryFields = [
  nameField('beneName', 'First Name'),
  middleName('beneMiddlename'),
  nameField('beneLastname', 'Last Name'),
  { ...nameField('beneLast', 'Relationship'), icon: 'relationship_malayan' },
] as const;

export type WizardValues = ValidatedValues<typeof personalFields> &
  ValidatedValues<typeof beneficiaryFields>;

export function formDetailsOf(
  wizardValues: WizardValues,
  option: PlanOption,
  policy: SelectedPolicy,
) {
  const { region, province, city, barangay, ...values } = wizardValues;
  return {
    ...values,
    address: `${[values.streetLine, ...placeNames(wizardValues)].join(', ')} ${values.zipCode}`,
    selectedRegion: region.name,
    selectedProvince: province.name,
    selectedCity: city.name,
    selectedBarangay: barangay.name,
    optionId: option.option_id,
    malayanOptionName: option.option_name,
    malayanSelectedPolicy: policy,
  };
}

export type FormDetails = ReturnType<typeof formDetailsOf>;
