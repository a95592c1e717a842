import { expect, test } from 'vitest';
import { emptyMobile } from '@/core/mobile';
import { findOption } from './option';
import {
  errorsAfterChange,
  type FieldSpec,
  notEmpty,
  type Rule,
  validateFields,
  validEmail,
  visibleValues,
} from './useForm';

const required = 'This field is required.';

const isSame: Rule<string>[] = [(value, { pass }) => value !== pass && 'Does not match', notEmpty];

test.each<[string, Partial<FieldSpec>, unknown, string | boolean | undefined]>([
  ['an empty text', {}, '', required],
  ['an empty text that may be empty', { required: false }, '', undefined],
  ['a custom message', { required: 'Invalid Email', rules: [validEmail] }, '', 'Invalid Email'],
  ['the first rule that fails', { rules: [validEmail, () => 'Too long'] }, 'a@b', 'Invalid Email'],
  ['a red field without a text', { rules: [() => true] }, 'x', true],
  ['a custom rule before the usual one', { required: false, rules: isSame }, '', 'Does not match'],
  ['a box that must be checked', { kind: 'checkbox' }, false, required],
  ['no choice', { kind: 'choice', options: [] }, undefined, required],
  ['a country without a number', { kind: 'phone' }, emptyMobile, required],
  ['a lone dot as an amount', { kind: 'amount' }, '.', 'Invalid. Please input a valid amount.'],
  ['a custom rule before that', { kind: 'amount', rules: [() => 'At least 1'] }, '.', 'At least 1'],
  ['a hidden field', { when: ({ pass }) => pass === '' }, '', undefined],
])('%s', (_, spec, value, message) => {
  const field = { key: 'field', label: 'Field', ...spec } as FieldSpec;
  expect(validateFields([field], { field: value, pass: 'Corvane#1' }).field).toBe(message);
});

test.each<[string, 'own' | 'all' | 'none', Record<string, unknown>, string[]]>([
  ['nothing', 'none', { name: 'Ana' }, []],
  ['its own error', 'own', { name: 'Ana' }, ['name']],
  ['all errors', 'all', { name: 'Ana' }, ['name', 'town', 'phone', 'photo']],
  ['what the field says instead', 'none', { town: 'Pasig' }, ['town']],
  ['its own error, if it is a photo', 'none', { photo: { name: 'id.png' } }, ['photo']],
  ['no error of a field that stays empty', 'own', { name: 'Ana', town: undefined }, ['name']],
  ['nothing, if only the country changes', 'all', { phone: { ...emptyMobile, prefix: '+65' } }, []],
])('a change clears %s', (_, formSetting, changes, cleared) => {
  const fields: FieldSpec[] = [
    { key: 'name', label: 'Name' },
    { key: 'town', label: 'Town', kind: 'choice', options: ['Pasig'], clearErrors: 'own' },
    { key: 'phone', label: 'Phone', kind: 'phone' },
    { key: 'photo', label: 'Photo', kind: 'photo' },
  ];
  const keys = fields.map(({ key }) => key);
  const errors = Object.fromEntries(keys.map((key) => [key, required]));
  const before = { name: '', phone: emptyMobile };
  const left = errorsAfterChange(errors, fields, before, { ...before, ...changes }, formSetting);
  expect(keys.filter((key) => !(key in left))).toEqual(cleared);
});

test('a hidden field has no value', () => {
  const spouse: FieldSpec = {
    key: 'spouse',
    label: 'Spouse',
    when: ({ status }) => status === 'Married',
  };
  expect(visibleValues([spouse], { status: 'Single', spouse: 'Ana' })).toEqual({ spouse: '' });
});

test('options with the same text are told apart, even after the list was fetched again', () => {
  const passports = [1, 2].map((id) => ({ name: 'PASSPORT', id }));
  expect(findOption(passports, { name: 'PASSPORT', id: 2 })).toBe(passports[1]);
  expect(findOption(passports, { name: 'PASSPORT', id: 3 })).toBeUndefined();
  expect(findOption(passports, 'PASSPORT')).toBe(passports[0]);
  const towns = ['Batangas', 'Tarlac'].map((province) => ({ name: 'San Jose', province }));
  expect(findOption(towns, { ...towns[1] })).toBe(towns[1]);
  expect(findOption(towns, undefined)).toBeUndefined();
});
