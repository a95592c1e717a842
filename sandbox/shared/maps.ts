/*
 * Answers place search, place details, geocoding and directions from the fixed list of `places`,
 * and draws map tiles as SVG. The schemas check the API key and turn coordinates into a `Spot`
 * before a helper builds the result. Lists go through `found`, which sets the status from the
 * list's length, so a point without an address or road gives ZERO_RESULTS and not an error.
 * Nothing is stored between requests.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { hasAddress, hasRoad, metresBetween, nearest, places, type Spot } from '../core/places.ts';
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { mapsGet, webGet } from '../core/routes.ts';
import { matching, oneOf, optional, text, type Validator } from '../core/validators.ts';

/**
 * Makes a validator for one key, so the routes can have different keys. A wrong key is refused
 * with status 403.
 */
const apiKey =
  (right: string): Validator<string> =>
  (given) =>
    given === right ? right : refuse('The provided API key is invalid.', 403);

const spot: Validator<Spot> = (value) => {
  // The pattern allows no spaces and needs both numbers, so the split below gives exactly two:
  // "14.5,121" becomes { lat: 14.5, lng: 121 }.
  const pair = matching(/^-?\d+(\.\d+)?,-?\d+(\.\d+)?$/, 'must be latitude,longitude')(value);
  const [lat, lng] = pair.split(',').map(Number);
  return { lat, lng };
};

const language = oneOf('en');

/**
 * `name` becomes the key of the list, as in { status: 'OK', routes: [...] }.
 */
const found = (name: string, list: unknown[]) => ({
  status: list.length ? 'OK' : 'ZERO_RESULTS',
  [name]: list,
});

/**
 * Takes runs of letters and digits in lower case. `\p{L}` keeps letters such as "ñ" inside a word,
 * and a text without letters or digits gives an empty list.
 */
const words = (name: string) => name.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

function predictions(input: string) {
  // Each typed word must begin some word of the place, in any order, so "man ci" finds "City of
  // Manila". Input without letters or digits matches all places, because `every` is true for an
  // empty list.
  const matches = (terms: string[]) =>
    words(input).every((typed) => words(terms.join(' ')).some((word) => word.startsWith(typed)));
  return places
    .filter(({ terms }) => matches(terms))
    .slice(0, 5)
    .map(({ id, terms }) => ({
      place_id: id,
      description: terms.join(', '),
      terms: terms.map((value) => ({ value })),
    }));
}

/** The house number is made up. */
function addressOf(spot: Spot) {
  const place = nearest(spot);
  // Adding 1 keeps the number above zero, even right at the place. At 42 metres it is 1 + 4 = 5.
  const number = 1 + Math.round(metresBetween(spot, place) / 10);
  return { formatted_address: `${number} ${place.terms.slice(1).join(', ')}` };
}

/**
 * Writes one step in the encoded polyline format. The sign moves into the lowest bit, so 3 becomes
 * 6 and -3 becomes 5. Groups of five bits follow, lowest first, and those with more to come start
 * from 95 instead of 63. A step of 40 becomes 80, which gives "o" (95 + 16) and then "A" (63 + 2).
 */
function encodeStep(step: number) {
  let letters = '';
  let bits = step < 0 ? -2 * step - 1 : 2 * step;
  for (; bits >= 32; bits >>= 5) letters += String.fromCharCode(95 + (bits % 32));
  return letters + String.fromCharCode(63 + bits);
}

/**
 * Draws a staircase of right angles through the middle point, to look like streets. `value` adds
 * up the metres along its four parts, so it isn't the straight distance.
 */
function routeBetween(from: Spot, to: Spot) {
  const middle = { lat: (from.lat + to.lat) / 2, lng: (from.lng + to.lng) / 2 };
  const line = [from, { ...from, lng: middle.lng }, middle, { ...middle, lng: to.lng }, to];
  let points = '';
  let value = 0;
  for (const [index, corner] of line.entries()) {
    // The first corner has none before it: it adds no distance, and its coordinates are encoded as
    // steps from zero.
    const before = line[index - 1];
    if (before) value += metresBetween(before, corner);
    // Latitude must come before longitude in the format. Both ends of a step are rounded before
    // the subtraction, so rounding errors don't add up along the line.
    for (const axis of ['lat', 'lng'] as const)
      points += encodeStep(
        Math.round(corner[axis] * 1e5) - Math.round((before?.[axis] ?? 0) * 1e5),
      );
  }
  return { legs: [{ distance: { value } }], overview_polyline: { points } };
}

/** The streets continue on the next tiles. */
function tile(x: number, y: number) {
  // The vertical street depends on `x` alone and the horizontal one on `y` alone, so neighbouring
  // tiles agree where a street crosses their edge. The result is 60, 90, 120, 150 or 180; for `x`
  // = 1 it is 60 + 2 * 30 = 120.
  const across = 60 + ((x * 37) % 5) * 30;
  const down = 60 + ((y * 53) % 5) * 30;
  const ground = ['#CFE8C8', '#E9E5DC', '#C5E0F2', '#CFE8C8', '#E9E5DC'][(x * 3 + y * 7) % 5];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256" fill="none">
<path d="M0 0h256v256H0z" fill="#F1EEE7"/>
<rect x="28" y="28" width="${across - 38}" height="${down - 38}" rx="6" fill="${ground}"/>
<path d="M20 0v256M228 0v256M0 20h256M0 228h256M20 ${down + 34}h208M${across + 34} 20v208" stroke="#fff" stroke-width="4"/>
<path d="M${across} 0v256" stroke="#fff" stroke-width="9"/>
<path d="M0 ${down}h256" stroke="${y % 2 ? '#fff' : '#FBE3A1'}" stroke-width="9"/></svg>`;
}

/**
 * The tile route needs no key and ignores `z`, so a given `x` and `y` look the same at every zoom
 * level.
 */
export default [
  mapsGet(
    '/place/autocomplete/json',
    {
      schema: {
        key: apiKey(settings.placesKey),
        input: text,
        language,
        components: optional(oneOf('country:ph')),
      },
    },
    ({ body }) => found('predictions', predictions(body.input)),
  ),
  mapsGet(
    '/place/details/json',
    {
      schema: {
        key: apiKey(settings.placesKey),
        place_id: text,
        language,
        fields: oneOf('geometry'),
      },
    },
    ({ body }) => {
      const { lat, lng } =
        places.find(({ id }) => id === body.place_id) ?? refuse('Place not found.');
      return { status: 'OK', result: { geometry: { location: { lat, lng } } } };
    },
  ),
  mapsGet(
    '/geocode/json',
    { schema: { key: apiKey(settings.geocodingKey), latlng: spot } },
    ({ body: { latlng } }) => found('results', hasAddress(latlng) ? [addressOf(latlng)] : []),
  ),
  mapsGet(
    '/directions/json',
    {
      schema: {
        key: apiKey(settings.directionsKey),
        origin: spot,
        destination: spot,
        mode: oneOf('driving'),
      },
    },
    ({ body: { origin, destination } }) =>
      found(
        'routes',
        [origin, destination].every(hasRoad) ? [routeBetween(origin, destination)] : [],
      ),
  ),
  webGet('/maps/tiles/:z/:x/:y', { isPublic: true }, ({ params }) =>
    pictureReply(tile(Number(params.x), Number(params.y))),
  ),
];
