import type { Values } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import { formatDate, today } from '@/core/dates';
import { toNamedFields, withoutSeparators } from '@/shared/flights/delimited';
import { dayField } from '@/shared/flights/passengers';
import { providerOf } from './providers';
import type { InternationalInfo } from './records';

type TravelDocuments = Record<
  'gender' | 'passportNo' | 'passportExp' | 'visaNo' | 'visaExp',
  string
> &
  Partial<Record<'countryPassport' | 'countryVisa', { id: string; name: string }>>;

type WithFare = Pick<InternationalInfo, 'selectedData'>;

export function documentFields({ selectedData, allCountry }: InternationalInfo) {
  const { needsDocuments, gender } = providerOf(selectedData.pricing);
  const options = allCountry.flatMap(({ country, code }) =>
    country && code ? [{ id: code, name: country }] : [],
  );
  const fieldsFor = (name: string, key: string) =>
    [
      {
        key: `${key}No`,
        label: `${name} Number`,
        icon: 'code',
        autoCapitalize: 'characters',
        filter: withoutSeparators,
      },
      { ...dayField, key: `${key}Exp`, label: `${name} Expiration Date`, minimumDate: today() },
      {
        key: `country${name}`,
        label: `${name} Issuing Country`,
        kind: 'choice',
        placeholder: `Please ${name} Issuing Country`,
        icon: 'nationality',
        options,
        keepsSearch: true,
      },
    ] as const;
  return [
    ...(gender ? [genderField] : []),
    ...(needsDocuments ? [...fieldsFor('Passport', 'passport'), ...fieldsFor('Visa', 'visa')] : []),
  ];
}

const genderField = {
  key: 'gender',
  label: 'Gender',
  kind: 'choice',
  placeholder: 'Please Gender',
  options: ['Male', 'Female'],
} as const;

export function documentRows(values: Values, { selectedData }: WithFare): Row[] {
  const { needsDocuments, gender = false } = providerOf(selectedData.pricing);
  const documents = values as TravelDocuments;
  if (!needsDocuments) return [];
  return [
    gender && ['Gender', documents.gender],
    ['Passport Number', documents.passportNo],
    ['Passport Expiration Date', formatDate(documents.passportExp, dayField.format)],
    ['Visa Number', documents.visaNo],
    ['Visa Expiration Date', formatDate(documents.visaExp, dayField.format)],
    ['Please Visa Issuing Country', documents.countryVisa?.name],
  ];
}

/** The server gets noon in Manila, whatever the phone's time zone is. */
const longDate = (day: string) => `${formatDate(day, 'ddd MMM DD YYYY')} 12:00:00 GMT+0800`;

/** Returns texts such as "PN:P1234567" for the passport number. */
export function documentTexts(values: Values, { selectedData }: WithFare) {
  const { needsDocuments, gender } = providerOf(selectedData.pricing);
  const documents = values as TravelDocuments;
  if (!needsDocuments) return [];
  return toNamedFields({
    ...(gender && { GEN: documents.gender }),
    PN: documents.passportNo,
    PED: longDate(documents.passportExp),
    PIC: documents.countryPassport?.id,
    VN: documents.visaNo,
    VED: longDate(documents.visaExp),
    VIC: documents.countryVisa?.id,
  });
}
