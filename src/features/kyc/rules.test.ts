import { expect, test } from 'vitest';
import {
  city_mun,
  getBarangayByMun,
  getCityMunByProvince,
  getProvincesByRegion,
  provinces,
  ZipCodeLookup,
} from '@/shared/places/places';
import { birthDate, birthDay, countdownSeconds, isInOval, kycLevelOf, nextCount } from './rules';

test.each([
  ['both names among other words', 'REPUBLIC OF … CRUZ, MARIA ANA', 'Maria', 'Cruz', 'SEMI'],
  ['the first name alone', 'MARIA ANA', 'Maria', 'Cruz', 'BASIC'],
  ['a two-part name with two spaces between', 'JUAN DELA  CRUZ', 'Juan', 'Dela Cruz', 'BASIC'],
  ['nothing', '', 'Maria', 'Cruz', 'BASIC'],
  ['the only name of the account', 'MARIA', 'Maria', undefined, 'BASIC'],
])('the level of an ID that contains %s', (_, text, first, last, level) => {
  expect(kycLevelOf(text, first, last)).toBe(level);
});

test.each([
  ['nothing yet', undefined, '', '1990-05-17T00:00:00.000Z'],
  ['midnight UTC', '1990-05-17T00:00:00.000Z', '1990-05-17', '1990-05-17T00:00:00.000Z'],
  ['a day', '1990-05-17', '1990-05-17', '1990-05-17'],
  ['an early hour in Manila', '1990-05-16T22:30:00.000Z', '1990-05-17', '1990-05-16T22:30:00.000Z'],
  ['another day', '1988-02-29T00:00:00.000Z', '1988-02-29', '1990-05-17T00:00:00.000Z'],
])('a birth date saved as %s', (_, saved, shown, sent) => {
  expect(birthDay(saved)).toBe(shown);
  expect(birthDate('1990-05-17', saved)).toBe(sent);
});

test.each([
  [0.35, 0.3, true],
  [0.71, 0.45, true],
  [0.72, 0.4, false],
  [0.5, 0.46, false],
])('a face at %f across and %f down', (across, down, isIn) => {
  const face = { boundingCenterX: 1000 * across, boundingCenterY: 2000 * down };
  expect(isInOval(face, { width: 1000, height: 2000 })).toBe(isIn);
});

test('the selfie is taken after the face was in place for five seconds', () => {
  const seconds = [true, true, true, false, true, true, true, true, true, true];
  let left = countdownSeconds;
  const counted = seconds.map((isIn) => {
    left = nextCount(left, isIn);
    return left;
  });
  expect(counted).toEqual([4, 3, 2, 5, 4, 3, 2, 1, 0, 0]);
});

test('every town and barangay belongs to a listed province', () => {
  const known = new Set(provinces.map(({ id }) => id));
  expect(provinces).toHaveLength(87);
  expect(city_mun.filter(({ province_code }) => !known.has(province_code))).toEqual([]);
  expect(provinces.filter(({ id }) => getCityMunByProvince(id).length === 0)).toEqual([]);
  expect(city_mun.filter(({ id }) => getBarangayByMun(id).length === 0)).toEqual([]);
  expect(getCityMunByProvince(undefined)).toEqual([]);
  expect(getBarangayByMun('no town')).toEqual([]);
  expect(getProvincesByRegion('13').map(({ name }) => name)).toEqual([
    'CITY OF MANILA',
    'NCR, CITY OF MANILA, FIRST DISTRICT',
    'NCR, FOURTH DISTRICT',
    'NCR, SECOND DISTRICT',
    'NCR, THIRD DISTRICT',
  ]);
});

test('towns with the same name have their own zip codes', () => {
  const zipIn = (province: string) =>
    getCityMunByProvince(province).find(({ name }) => name === 'SAN ISIDRO')?.zip;
  expect([zipIn('1401'), zipIn('0712'), zipIn('0349')]).toEqual(['2809', '6345', '3106']);
  expect(ZipCodeLookup.find('6345')).toEqual(['SAN ISIDRO']);
  expect(ZipCodeLookup.reverse('SAN ISIDRO')).toBe('2809');
  expect([ZipCodeLookup.find(''), ZipCodeLookup.reverse('ATLANTIS')]).toEqual([null, null]);
});
