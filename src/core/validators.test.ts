import { expect, test } from 'vitest';
import { Validators } from './validators';

test.each([
  ['numberOnly', '+63 917-12', '6391712'],
  ['numberWithLetters', 'Añ-1 é', 'Añ1e'],
  ['letterOnlyWithSpace', 'José Peña-2', 'Jose Peña'],
  ['letterOnlyWithSpace', 'Pen\u0303a', 'Peña'],
  ['letterOnlyWithSpaceNotFront', '  john doe1', 'john doe'],
  ['letterOnlyWithSpaceNotFront', '1John', 'John'],
  ['letterOnlyWithSpaceNotFront', 'Peña', 'Pena'],
  ['letterOnlyWithSpaceNotFront', '123', ''],
  ['noSpace', ' a b\t', 'ab'],
  ['addressChecker', '#5 Peñaranda St., B-2/3', '#5 Penaranda St., B-23'],
  ['phMobileNumber', '+63 917 {abc}', '63 917 '],
  ['mobileAfterPrefix', '09171234567', '9171234567'],
  ['mobileAfterPrefix', '08951234567', '8951234567'],
  ['mobileAfterPrefix', '+63 895 123 4567', '8951234567'],
  ['mobileAfterPrefix', '+63 0917', '917'],
  ['mobileAfterPrefix', '+63 917 123 4567', '9171234567'],
  ['mobileAfterPrefix', '639171234567', '9171234567'],
  ['mobileAfterPrefix', '91712345678', '9171234567'],
  ['mobileAfterPrefix', '9639123456', '9639123456'],
] as const)('%s turns "%s" into "%s"', (filter, typed, kept) => {
  expect(Validators[filter](typed)).toBe(kept);
});

test.each([
  ['', ''],
  ['0', '0'],
  [0, ''],
  ['PHP 1,000', '1000'],
  ['12.345', '12.34'],
  ['12.3.4', '12.34'],
  ['.5', '.5'],
  ['12.', '12.'],
  ['--5', '5'],
  ['a-5', '5'],
  ['1-2', '12'],
  ['abc', ''],
])('an amount field changes %j to %j', (typed, kept) => {
  expect(Validators.formatAmountInput(typed)).toBe(kept);
});

test('a decimal number that is not an amount may be negative', () => {
  expect(Validators.formatDecimalInput('-1.2.3')).toBe('-1.23');
});

test.each([
  ['maria.cruz@mail.com.ph', true],
  ['maria@mail.c', false],
  ['maria@mail', false],
  ['maria.@mail.com', false],
  ['maria@mail.info', false],
  ['peña@mail.com', false],
  ['a'.repeat(60), false],
])('e-mail address %s: %s', (address, valid) => {
  expect(Validators.emailChecker(address)).toBe(valid);
});

test.each([
  ['Corvane#', false],
  ['Corvane#1', true],
  ['Corvane1', false],
  ['Corvane&1', false],
  ['Cor#1va', false],
])('password %s: %s', (password, strong) => {
  expect(Validators.passwordValidation(password)).toBe(strong);
});
