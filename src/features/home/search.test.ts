import { expect, test, vi } from 'vitest';
import { DefaultService } from '@/core/serviceCatalogue';
import type { Biller } from '@/shared/billers/billers';
import { findServices } from './search';

vi.mock('expo-crypto', () => ({}));

const biller = (billerDesc: string, billerGroup: string): Biller => ({
  billerCode: 1,
  billerName: ' LOGO 1 ',
  billerDesc,
  billerCategory: 'ELECTRIC',
  billerGroup,
});

const billers = [biller('CASH POWER', 'Electric'), biller('HOTEL SCHOOL', 'Schools')];

const found = (text: string) =>
  findServices(text, billers).map(({ title, data }) => [
    title,
    ...data.map(({ name, label }) => label ?? name),
  ]);

test.each([
  [
    'services before billers, in any case',
    'cAsH ',
    [
      ['CorvanePay', 'Cash In'],
      ['Send Money', 'Cash Out'],
      ['Electric', 'Cash power'],
    ],
  ],
  ['not the second word', 'in ', []],
  ['a blank counts', ' cash', []],
  [
    'several services of one name',
    'hotel',
    [
      ['Velmora', 'Hotel'],
      ['Hotels Online', 'Hotel'],
      ['Partner Hotels', 'Hotel'],
      ['Partner Hotel Bookings', 'Hotel'],
      ['Schools', 'Hotel school'],
    ],
  ],
  ['nonsense', 'zzz', []],
])('finds %s', (_, text, sections) => {
  expect(found(text)).toEqual(sections);
});

test('without a text, the search shows the services of the home screen', () => {
  expect(findServices('', billers)).toBe(DefaultService);
});

test('a biller opens its form, with its own logo and the access of "Bills"', () => {
  const [{ data }] = findServices('cash p', billers);
  expect(data).toMatchObject([
    {
      name: 'Bills',
      icon: expect.stringContaining('/src/files/bills/LOGO%201.png'),
      navigator: 'BillsPaymentNavigator',
      screen: 'InputDetails',
      params: { title: 'Bills Payment', biller: billers[0] },
    },
  ]);
});
