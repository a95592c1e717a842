import { expect, test } from 'vitest';
import { emptyMobile } from '@/core/mobile';
import { findOption } from './option';
import {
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
