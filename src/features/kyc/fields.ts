import countries from '@/assets/countries.json';
import type { FieldList } from '@/components/form/useForm';
import { shiftDay, today } from '@/core/dates';
import { EmploymentTypes, NatureOfWork } from '@/core/options';
import { Validators } from '@/core/validators';
import {
  type AddressValues,
  barangayField,
  cityField,
  provinceField,
} from '@/shared/places/placeFields';
import { getCityMunByProvince, provinces, type Town } from '@/shared/places/places';

const requiredField = { required: 'This field is required' } as const;
const choice = { ...requiredField, kind: 'choice', placeholder: 'Please select' } as const;

const civilStatuses: string[] = ['Single', 'Married'];

/** Removes spaces and punctuation, but keeps hyphens. */
const idNumber = (text: string) => text.replace(/[\s!#$%^&()+=[\]{};':,.<>/?~@|*_`"\\]/g, '');

export const idFields = [
  {
    key: 'idName',
    label: 'ID Type',
    disabled: true,
    required: 'Please select an ID type before continuing',
  },
  { ...requiredField, key: 'idNumber', label: 'ID Number', filter: idNumber },
  { ...requiredField, key: 'fname', label: 'First Name', disabled: true },
  { key: 'mname', label: 'Middle Name', disabled: true, required: false },
  { ...requiredField, key: 'lname', label: 'Last Name', disabled: true },
  {
    ...choice,
    key: 'nationality',
    label: 'Nationality',
    options: countries.map(({ name }) => name),
  },
  { ...choice, key: 'civilStatus', label: 'Civil Status', options: civilStatuses },
  {
    ...requiredField,
    kind: 'date',
    key: 'bdate',
    label: 'Date Of Birth',
    format: 'YYYY-MM-DD',
    placeholder: 'YYYY-MM-DD',
    maximumDate: shiftDay(today(), { years: -12 }),
  },
] as const satisfies FieldList;

const province = { ...choice, ...provinceField, options: provinces, disabled: false } as const;
const city = { ...choice, ...cityField } as const;

export const birthFields = [province, city] as const satisfies FieldList;

export const addressFields = [
  province,
  {
    ...city,
    label: 'City/Municipality',
    alsoSet: ({ zip }: Town) => ({ barangay: undefined, addressZip: zip }),
  },
  { ...choice, ...barangayField },
  {
    ...requiredField,
    key: 'addressZip',
    label: 'Zip Code',
    filter: Validators.numberOnly,
    keyboardType: 'number-pad',
  },
  { ...requiredField, key: 'address', label: 'House Number and Street Address', lines: 2 },
] as const satisfies FieldList;

const letters = { ...requiredField, filter: Validators.letterOnlyWithSpace } as const;

export const workFields = [
  { ...choice, key: 'employmentType', label: 'Employment Type', options: EmploymentTypes },
  { ...letters, key: 'role', label: 'Role' },
  { ...letters, key: 'employer', label: 'Employer / Business' },
  { ...choice, key: 'natureOfWork', label: 'Nature Of Work', options: NatureOfWork },
] as const satisfies FieldList;

/** Finds a saved province and city by name. A name that is not in the lists is kept as it is. */
export function savedPlace(provinceName?: string, cityName?: string): AddressValues {
  const unknownPlace = { id: '', region_code: '', province_code: '', zip: '' };
  const find = <Found extends { name: string }>(places: Found[], name?: string) =>
    name ? (places.find((place) => place.name === name) ?? { ...unknownPlace, name }) : undefined;
  const province = find(provinces, provinceName);
  return { province, city: find(getCityMunByProvince(province?.id), cityName) };
}
