import { expect, test } from 'vitest';
import { airportsPath } from './requests';
import { airportsOfCity, citiesOf, returnProblem } from './searchFields';

test.each([
  ['2027-03-09', true, /same day/],
  ['2027-03-10', true, /^$/],
  ['2027-03-10', false, /must be at least one day/],
  ['2027-03-11', false, /^$/],
])('a return on %s, where the same day is allowed: %s', (day, sameDay, message) => {
  expect(returnProblem('2027-03-10', day, sameDay) ?? '').toMatch(message);
});

test('a city is offered once, and Manila keeps its airports under its shorter name', () => {
  const airports = [
    { City: 'Metro Manila City', Airport: 'Ninoy Aquino', Code: 'MNL' },
    { City: 'Cebu', Airport: 'Mactan', Code: 'CEB' },
    { City: 'Metro Manila City', Airport: 'Sangley Point', Code: 'SGL' },
  ];
  expect(citiesOf(airports)).toEqual(['Metro Manila', 'Cebu']);
  expect(airportsOfCity(airports, 'Metro Manila').map(({ id }) => id)).toEqual(['MNL', 'SGL']);
});

test.each([
  ['Trinidad & Tobago', 'Trinidad%20%26%20Tobago'],
  ['Idaho', 'Idaho)'],
])('the portal is asked for %s', (country, asked) => {
  expect(airportsPath(country)).toBe(`intl_airports3?country=${asked}`);
});
