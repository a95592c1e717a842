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

type OfFare = Pick<InternationalInfo, 'selectedData'>;

/** Gender, passport and visa, if the fare's provider wants them. */
export function documentFields({ selectedData, allCountry }: InternationalInfo) {
  const { needsDocuments, gender } = providerOf(selectedData.pricing);
  const options = allCountry.flatMap(({ country, code }) =>
    country && code ? [{ id: code, name: country }] : [],
  );
  const paper = (name: string, key: string) =>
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
      },
    ] as const;
  return [
    ...(gender ? [genderField] : []),
    ...(needsDocuments ? [...paper('Passport', 'passport'), ...paper('Visa', 'visa')] : []),
  ];
}

const genderField = {
  key: 'gender',
  label: 'Gender',
  kind: 'choice',
  placeholder: 'Please Gender',
  options: ['Male', 'Female'],
} as const;

export function documentRows(entered: Values, { selectedData }: OfFare): Row[] {
  const { needsDocuments, gender = false } = providerOf(selectedData.pricing);
  const held = entered as TravelDocuments;
  if (!needsDocuments) return [];
  return [
    gender && ['Gender', held.gender],
    ['Passport Number', held.passportNo],
    ['Passport Expiration Date', formatDate(held.passportExp, dayField.format)],
    ['Visa Number', held.visaNo],
    ['Visa Expiration Date', formatDate(held.visaExp, dayField.format)],
    ['Please Visa Issuing Country', held.countryVisa?.name],
  ];
}

/**
 * The time is noon in Manila, so that the server reads the picked day in any time zone of the
 * phone.
 */
const longDate = (day: string) => `${formatDate(day, 'ddd MMM DD YYYY')} 12:00:00 GMT+0800`;

/** The travel documents as fields of a booking's passenger text. */
export function documentTexts(entered: Values, { selectedData }: OfFare) {
  const { needsDocuments, gender } = providerOf(selectedData.pricing);
  const held = entered as TravelDocuments;
  if (!needsDocuments) return [];
  return toNamedFields({
    ...(gender && { GEN: held.gender }),
    PN: held.passportNo,
    PED: longDate(held.passportExp),
    PIC: held.countryPassport?.id,
    VN: held.visaNo,
    VED: longDate(held.visaExp),
    VIC: held.countryVisa?.id,
  });
}
