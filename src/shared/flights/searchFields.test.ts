import { expect, test } from 'vitest';
import { airportsPath, readAirports } from './requests';
import { airportsOfCity, citiesOf, domesticFields, returnError } from './searchFields';

test.each([
  ['2027-03-09', true, /same day/],
  ['2027-03-10', true, /^$/],
  ['2027-03-10', false, /must be at least one day/],
  ['2027-03-11', false, /^$/],
])('a return on %s, where the same day is allowed: %s', (day, sameDay, message) => {
  expect(returnError('2027-03-10', day, sameDay) ?? '').toMatch(message);
});

test('a city is offered once, and Manila has a shorter name', () => {
  const airports = [
    { City: 'Metro Manila City', Airport: 'Ninoy Aquino', Code: 'MNL' },
    { City: 'Cebu', Airport: 'Mactan', Code: 'CEB' },
    { City: 'Metro Manila City', Airport: 'Sangley Point', Code: 'SGL' },
  ];
  expect(citiesOf(airports)).toEqual(['Metro Manila', 'Cebu']);
  expect(airportsOfCity(airports, 'Metro Manila').map(({ id }) => id)).toEqual(['MNL', 'SGL']);
});

test.each([
  [{ name: 'Cebu', code: 'CEB' }, 'Cebu', 'Cebu (CEB)', undefined],
  [{ City: 'Cebu', name: 'Mactan', code: 'CEB' }, 'Mactan', 'Cebu (CEB)', 'Mactan'],
  [{ City: 'Cebu', Airport: 'Mactan', Code: 'CEB' }, 'Mactan', 'Cebu (CEB)', 'Mactan'],
])('an airport is read from %o', (listed, airport, name, detail) => {
  const airports = readAirports([listed, { name: 'Nowhere' }]);
  expect(domesticFields(airports, false)[0].options).toEqual([{ id: 'CEB', name, detail }]);
  expect(airportsOfCity(airports, 'Cebu')).toEqual([{ id: 'CEB', name: `CEB – ${airport}` }]);
});

test.each([
  ['Trinidad & Tobago', 'Trinidad%20%26%20Tobago'],
  ['Idaho', 'Idaho)'],
])('the airport request for %s', (country, asked) => {
  expect(airportsPath(country)).toBe(`intl_airports3?country=${asked}`);
});
