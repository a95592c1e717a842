/*
 * Runs the four lookups against a stubbed fetch and checks what each returns for a good reply, an
 * empty one, a reported error, incomplete data and a failed request.
 */
import { expect, test, vi } from 'vitest';
import { findAddress, findDrivingRoute, findPlaces, findPoint } from './lookups';

// Vitest moves these mocks above the imports, so loading the lookups does not load the real
// platform modules.
vi.mock('@/platform/appState', () => ({}));
vi.mock('@/platform/storage', () => ({}));

const here = { latitude: 14.5, longitude: 121 };
const park = { id: 'p1', description: 'Rizal Park, Manila', terms: ['Rizal Park', 'Manila'] };
const lookups = {
  places: () => findPlaces('riz'),
  point: () => findPoint(park),
  address: () => findAddress(here),
  route: () => findDrivingRoute(here, here),
};

/**
 * Builds a new Response for each call, since a body can be read only once and the last test makes
 * four requests with one answer.
 */
const answer = (body: object, status = 200) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body), { status }));

const terms = park.terms.map((value) => ({ value }));
const predictions = [{ place_id: 'p1', description: park.description, terms }];
/**
 * The metres of the legs are added up: 1200 + 34 = 1234.
 */
const legs = [{ distance: { value: 1200 } }, { distance: { value: 34 } }];
// An encoded route with steps of +1 and -1, then of +16 and -17, which take two letters each.
const routes = [{ legs, overview_polyline: { points: 'A@_@`@' } }];
/**
 * Each step adds to the sum so far. North is 1, then 1 + 16 = 17; east is -1, then -1 - 17 = -18,
 * in units of 0.00001 degrees.
 */
const points = [
  { latitude: 0.00001, longitude: -0.00001 },
  { latitude: 0.00017, longitude: -0.00018 },
];

// An empty location fails the check for finite numbers, while an empty result throws as it is
// read; both must end as undefined.
test.each([
  ['places', 'OK', { predictions }, [park]],
  ['places', 'ZERO_RESULTS', { predictions: [] }, []],
  ['places', 'REQUEST_DENIED', { predictions: [] }, undefined],
  ['point', 'OK', { result: { geometry: { location: { lat: 14.5, lng: 121 } } } }, here],
  ['point', 'OK', { result: { geometry: { location: {} } } }, undefined],
  ['point', 'OK', { result: {} }, undefined],
  ['address', 'OK', { results: [{ formatted_address: 'A' }, { formatted_address: 'B' }] }, 'A'],
  ['address', 'ZERO_RESULTS', { results: [] }, undefined],
  ['route', 'OK', { routes }, { points, metres: 1234 }],
  ['route', 'ZERO_RESULTS', { routes: [] }, undefined],
] as const)('%s under %s (%#)', async (name, status, reply, found) => {
  answer({ status, ...reply });
  expect(await lookups[name]()).toEqual(found);
});

test('a failed lookup returns undefined', async () => {
  answer({ message: 'Down' }, 500);
  for (const lookUp of Object.values(lookups)) expect(await lookUp()).toBeUndefined();
});
