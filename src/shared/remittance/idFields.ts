import type { Values } from '@/components/form/useForm';
import { recordsIn } from '@/core/api/recordsIn';
import { today } from '@/core/dates';
import { Validators } from '@/core/validators';
import type { IdType } from './ids';

export type IdTypeOption = IdType & { name: string };

export const idTypeOptions = (types?: readonly IdType[]): IdTypeOption[] =>
  recordsIn(types).map((type) => ({ ...type, name: type.description ?? '' }));

export const isSecondary = (type?: IdType) => type?.idtype === 'SECONDARY';

/** Each form orders these fields and can change them: `{ ...number, icon: 'hashtag' }`. */
export const idFields = (types: readonly IdTypeOption[]) =>
  ({
    type: {
      key: 'idType',
      kind: 'choice',
      label: 'ID Type',
      placeholder: 'Please select ID Type',
      options: types,
    },
    number: { key: 'idNumber', label: 'ID Number', filter: Validators.numberWithLetters },
    expiry: {
      key: 'expiry',
      kind: 'date',
      label: 'Expiry Date',
      icon: 'date_icon',
      format: 'YYYY/MM/DD',
      minimumDate: () => today(),
      when: ({ idType }: Values) => (idType as IdType | undefined)?.expirable === 'YES',
    },
    photo: { key: 'photo', kind: 'photo', label: 'Upload Image of Id' },
  }) as const;

/**
 * The fields of most ID forms for payouts, Western Union and Maya. Unlike those of `idFields`, they
 * accept any characters in the number and always require an expiry date.
 */
export function payoutIdFields(types: readonly IdTypeOption[]) {
  const { type, number, expiry, photo } = idFields(types);
  return {
    type,
    number: { ...number, filter: undefined },
    expiry: { ...expiry, label: 'Expire Date', when: undefined },
    photo,
  } as const;
}

/** Only Western Union asks for the issuing country; `options` are from its own list. */
export const issuingCountryField = (options: readonly { name: string }[]) =>
  ({
    key: 'country',
    kind: 'choice',
    label: 'ID Country Issued',
    placeholder: 'Please select country',
    options,
  }) as const;

export const idSubmitted = 'Your Identification Card is successfully submitted for verification';
