import { expect, test, vi } from 'vitest';
import { converted } from './rules';

test.each([
  [15.3, '3', 45.9],
  ['1.005', '1', 1.01],
  ['1,200.123456', '100.', 120_012.35],
  [undefined, '3', 0],
  [15.3, '', 0],
  [15.3, '.', 0],
])('at a rate of %s, "%s" gives %s pesos', (rate, amount, pesos) => {
  expect(converted(rate, amount)).toBe(pesos);
});

test('the search hides the AED fund while its method is not set', async () => {
  vi.doMock('@/core/api/config', () => ({ ApiConfig: { aedFundMethod: '' } }));
  const { SearchableServices } = await import('@/core/serviceCatalogue');
  expect(SearchableServices.filter(({ name }) => name === 'AED Fund')).toEqual([]);
});
