import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { newIdFields, usable } from './rules';

const approved = [
  { id: 1, description: 'PASSPORT', idtype: 'PRIMARY', is_expired: 'VALID' },
  { id: 2, description: 'UMID', idtype: 'PRIMARY', is_expired: 'EXPIRED' },
  { id: 3, description: 'POSTAL ID', idtype: 'SECONDARY', is_expired: 'VALID' },
  { id: 4, description: 'TIN ID', idtype: 'SECONDARY' },
];

test.each([
  ['PRIMARY', [1]],
  ['SECONDARY', [3]],
])('only a valid ID is offered as %s', (kind, ids) =>
  expect(usable(approved, kind).map(({ id }) => id)).toEqual(ids),
);

const required = 'This field is required.';

test.each([
  [undefined, required],
  ['PASSPORT', 'Already registered.'],
  ['UMID', undefined],
  ['NATIONAL ID', undefined],
])('a new ID of the type %s', (description, idType) => {
  const fields = newIdFields('PRIMARY', { types: [], approved, countries: [] });
  expect(validateFields(fields, { idType: description && { description } })).toEqual({
    idType,
    ...{ idNumber: required, expiry: required, country: required, photo: required },
  });
});
