import { expect, test } from 'vitest';
import { getProvincesByRegion, provinces } from '@/shared/places/places';
import { regions } from '@/shared/places/regions';
import { chargeOf, totalOf } from './rules';

test('seven regions have a fee', () => {
  const costing = (total: number) =>
    regions.filter((region) => totalOf({ premium: { totalamount: '650.40' }, region }) === total);
  expect(costing(710.4).map(({ id }) => id)).toEqual(['13', '01', '03', '04', '05', '06', '07']);
  expect(costing(650.4)).toHaveLength(10);
});

test('every province belongs to a region', () => {
  expect(regions.flatMap(({ id }) => getProvincesByRegion(id))).toHaveLength(provinces.length);
});

test('the charge is 0 unless all four parts are known', () => {
  const premium = { totalamount: 9, doc_stamps: '0.1', lto: 0.2, tax: 0 };
  expect([chargeOf({ ...premium, vat: '1' }), chargeOf(premium)]).toEqual([1.3, 0]);
});
