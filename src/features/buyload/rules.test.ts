import { expect, test } from 'vitest';
import {
  anyMobile,
  BuyloadValidators,
  needsOtp,
  philippineMobile,
  prepaidGroups,
  regularGroups,
  specialGroups,
  withoutTags,
} from './rules';

const regular = (telcoName?: string, plancode?: string, amount?: string | number) =>
  ({ telcoName, plancode, amount }) as Parameters<typeof regularGroups>[0][number];

const codes = (groups: { title: string; items: { plancode: string }[] }[]) =>
  groups.map(({ title, items }) => [title, ...items.map(({ plancode }) => plancode)]);

test('regular plans are grouped by network, sorted by amount and listed once', () => {
  const plans = [
    regular('PLDT', 'any', 50),
    regular('SMART', 'SMART100', '100'),
    regular('SMART', 'SMART100n', 100),
    regular('SMART', 'SMART100again', 100),
    regular('SMART', 'SMART20', 20),
    regular('SMART', 'TEXT10', 10),
    regular('SMART BRO', 'SMARTBRO50', 50),
    regular('SUN', 'SUN30', 30),
    regular('SUN', undefined, 40),
    regular('OTHER', 'SMART10', 10),
    regular(undefined, 'GLOBE10', 10),
    regular('DITO', undefined, 10),
    regular('GLOBE', 'GLOBE10', 10),
  ];
  expect(codes(regularGroups(plans))).toEqual([
    ['SMART', 'SMART20', 'SMART100', 'SMART100n'],
    ['GLOBE', 'GLOBE10'],
    ['SUN', 'SUN30'],
    ['DITO', undefined],
    ['PLDT', 'any'],
    ['SMART BRO', 'SMARTBRO50'],
  ]);
});

test('special plans keep their order; of the prepaid cards, only the tabs are sorted', () => {
  const special = ['B', 'A', 'B'].map((TELCO, index) => ({
    TELCO,
    telcoCode: '',
    plancode: `${index}`,
    description: '',
  }));
  expect(codes(specialGroups(special))).toEqual([
    ['B', '0', '2'],
    ['A', '1'],
  ]);
  const cards = ['OTHERS', 'NEW', 'GAME CARD', 'CALL CARD', 'MORE', 'GAME CARD'];
  const groups = prepaidGroups(
    cards.map((category, index) => ({
      'CATEGORY DESC': category,
      plancode: `${index}`,
      productname: '',
      amount: 10,
    })),
  );
  expect(codes(groups)).toEqual([
    ['NEW', '1'],
    ['MORE', '4'],
    ['GAME CARD', '2', '5'],
    ['CALL CARD', '3'],
    ['OTHERS', '0'],
  ]);
});

test.each([
  ['<b>Free</b> texts <i', 'Free texts '],
  ['1 < 2', '1 '],
  [undefined, ''],
])('%s without tags', (text, plain) => expect(withoutTags(text)).toBe(plain));

test.each([
  [0, false],
  [2000, false],
  ['2000', false],
  ['1999.99', false],
  [2000.01, true],
  ['2001', true],
  ['', true],
  ['much', true],
  [null, true],
  [undefined, true],
  [[], true],
])('a total of %s needs an OTP: %s', (total, needed) => expect(needsOtp(total)).toBe(needed));

const none = false;
const prefix = 'Mobile number must start with 09';
const length = 'Mobile number length must be 11.';

/**
 * Columns: a mobile number, the results of the four validators, and the first errors of `anyMobile`
 * and `philippineMobile`.
 */
test.each([
  ['09171234567', [none, none, true, none], none, none],
  ['639171234567', [none, true, true, none], none, prefix],
  ['091712345678', [none, true, true, none], none, length],
  ['9171234567', [true, true, true, none], 'Invalid Number', prefix],
  ['0917123456', [true, true, true, none], 'Invalid Number', length],
  ['0917123456789', [true, true, true, none], 'Invalid Number', length],
  ['0917 123456', [true, true, true, true], 'Invalid Number', length],
  ['+63917123456', [true, true, true, true], 'Invalid Number', prefix],
  ['971501234567', [none, true, none, none], none, prefix],
  ['971 50 1234567', [true, true, true, true], 'Invalid Number', prefix],
  ['971 50 123 4567', [true, true, none, true], 'Invalid Number', prefix],
  ['', [true, true, true, none], 'Invalid Number', prefix],
])('the number "%s"', (number, refused, onAny, onPhilippine) => {
  const { mobileVerification, phmobileVerification, ...etisalat } = BuyloadValidators;
  const { etisalatMobileVerification, etisalatMobileVerificationV2 } = etisalat;
  const checks = [
    mobileVerification,
    phmobileVerification,
    etisalatMobileVerification,
    etisalatMobileVerificationV2,
  ];
  const first = (rules: typeof anyMobile) =>
    rules.map((rule) => rule(number, {})).find(Boolean) ?? none;
  expect(checks.map((check) => check(number))).toEqual(refused);
  expect([first(anyMobile), first(philippineMobile)]).toEqual([onAny, onPhilippine]);
});
