import { expect, test } from 'vitest';
import { visibleValues } from '@/components/form/useForm';
import type { PassengerType } from '@/shared/flights/passengers';
import {
  groupOf,
  type PassengerValues,
  passengerFields,
  passengerRecord,
  savedValues,
} from './passengers';
import type { PassengerName, SearchResults } from './records';

const bags = ['A', 'B'].map((code) => ({ code, desc: '20KG', amount: 500 }));
const unpriced = { code: 'C', desc: '40KG', amount: '' };
const repricingResponse = { baggage: { onward: [{ key: 'there', data: [unpriced, ...bags] }] } };
const person = {
  firstName: 'Ana',
  middleName: '',
  lastName: 'Cruz',
  title: 'Ms',
  dob: '1950-05-17',
};

/** A passenger who fills in every visible field and takes the baggage option at index `bag`. */
function recordOf(type: PassengerType, activeFlight: SearchResults['activeFlight'], bag = 0) {
  const fields = passengerFields(type, { activeFlight, repricingResponse });
  const entered = visibleValues([...fields], {
    ...person,
    country: { code: 'PH' },
    onwardBag: fields.find((field) => field.key === 'onwardBag')?.options[bag],
    idNumber: '1234',
    passportNo: 'P1',
    expiry: '2031-01-02',
    proof: { uri: 'id.png' },
  });
  return passengerRecord({ type, number: 1, heading: 'First' }, entered as PassengerValues);
}

const senior = { requirement: 'SENIOR_CITITEN', type: 'SENIOR_CITIZEN_PROOF', number: '1234' };
const pwd = { requirement: 'PWD', type: 'PWD_PROOF', number: '1234' };
const proof = { requirement: 'PASSPORT_PROOF ', type: 'PASSPORT ', number: 'P1' };
const abroad = { passport: { num: 'P1', doe: '2031-01-02', nat: 'PH' }, file: 'id.png' };

test.each([
  ['A', 'Domestic', 0, {}],
  ['A', 'Domestic', 2, { ssr: [{ key: 'there', ssrType: 'baggage', ...bags[1] }] }],
  ['P', 'Domestic', 0, { docs: [pwd], file: 'id.png' }],
  ['S', 'International', 0, { docs: [senior, proof], ...abroad }],
  ['C', 'International', 0, { pType: 'chd', docs: [proof], ...abroad }],
  ['I', 'International', 1, { pType: 'inf' }],
] as const)('the record of type %s, %s, with baggage option %i', (type, reach, bag, own) => {
  const common = { ...person, pType: 'adt', nat: 'PH', pass: 'First' };
  expect(recordOf(type, reach, bag)).toStrictEqual({ ...common, ...own });
});

test('a saved group has its discount, but no passports', () => {
  const { dob, ...name } = person;
  expect(groupOf('Lola', [recordOf('S', 'International')])).toEqual({
    name: 'Lola',
    data: [{ ...name, pType: 'adt' }],
    senior: true,
    pwd: false,
  });
});

test.each([
  ['A', 1, 'Ana'],
  ['A', 2, undefined],
  ['C', 1, 'Ben'],
  ['I', 1, undefined],
] as const)('a saved adult and child fill form %s #%i with %s', (type, number, firstName) => {
  const names = { Ana: 'adt', Ben: 'chd' } as const;
  const saved = Object.entries(names).map(
    ([name, pType]): PassengerName => ({ ...person, firstName: name, pType }),
  );
  expect(savedValues({ type, number, heading: '' }, saved).firstName).toBe(firstName);
});
