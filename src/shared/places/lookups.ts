// Requests to the maps service. They never throw: a failed request returns undefined.
import { formEncode } from '@/core/api/actionApi';
import { ApiConfig } from '@/core/api/config';
import { JsonApi } from '@/core/api/jsonApi';
import { settings } from '@/core/settings.generated';
import type { Point } from '@/platform/maps/map';

/** `terms` are the parts of the place's name, from the most specific to the country. */
export type Suggestion = { id: string; description: string; terms: string[] };

export type Place = Suggestion & { point: Point };

export type DrivingRoute = { points: Point[]; metres: number };

/** The maps service replies with HTTP 200 even if it reports an error in `status`. */
async function lookUp<Reply, Found>(
  path: string,
  query: Record<string, string>,
  read: (reply: Reply) => Found,
): Promise<Found | undefined> {
  try {
    const reply = await JsonApi.get(`${ApiConfig.googleurl}/${path}/json?${formEncode(query)}`);
    const { status } = reply as { status?: string };
    return status === 'OK' || status === 'ZERO_RESULTS' ? read(reply as Reply) : undefined;
  } catch {
    return undefined;
  }
}

const coordinates = ({ latitude, longitude }: Point) => `${latitude},${longitude}`;

type Prediction = { place_id: string; description: string; terms?: { value: string }[] };

/** Places in the Philippines, or `anywhere`. Returns an empty list if no place matches. */
export const findPlaces = (input: string, anywhere = false) =>
  lookUp(
    'place/autocomplete',
    {
      input,
      key: settings.placesKey,
      language: 'en',
      ...(!anywhere && { components: 'country:ph' }),
    },
    ({ predictions }: { predictions: Prediction[] }): Suggestion[] =>
      predictions.map(({ place_id, description, terms = [] }) => ({
        id: place_id,
        description,
        terms: terms.map(({ value }) => value),
      })),
  );

type Details = { result: { geometry: { location: { lat: number; lng: number } } } };

export const findPoint = ({ id }: Suggestion) =>
  lookUp(
    'place/details',
    { place_id: id, key: settings.placesKey, language: 'en', fields: 'geometry' },
    ({ result }: Details): Point | undefined => {
      const { lat, lng } = result.geometry.location;
      return [lat, lng].every(Number.isFinite) ? { latitude: lat, longitude: lng } : undefined;
    },
  );

export const findAddress = (point: Point) =>
  lookUp(
    'geocode',
    { latlng: coordinates(point), key: settings.geocodingKey },
    ({ results }: { results: { formatted_address?: string }[] }) =>
      results[0]?.formatted_address || undefined,
  );

type Route = { legs: { distance: { value: number } }[]; overview_polyline: { points: string } };

export const findDrivingRoute = (from: Point, to: Point) =>
  lookUp(
    'directions',
    {
      origin: coordinates(from),
      destination: coordinates(to),
      mode: 'driving',
      key: settings.directionsKey,
    },
    ({ routes: [route] }: { routes: Route[] }): DrivingRoute | undefined =>
      route && {
        points: decodeRoute(route.overview_polyline.points),
        metres: route.legs.reduce((sum, { distance }) => sum + distance.value, 0),
      },
  );

/** Decodes a route: steps of 0.00001 degrees, five bits per letter, the sign in the lowest bit. */
function decodeRoute(line: string): Point[] {
  const steps = (line.match(/[_-~]*[?-^]/g) ?? []).map((letters) => {
    const bits = [...letters].reduceRight(
      (sum, each) => sum * 32 + ((each.charCodeAt(0) - 63) % 32),
      0,
    );
    return bits % 2 ? -(bits + 1) / 2 : bits / 2;
  });
  const points: Point[] = [];
  for (let index = 0, north = 0, east = 0; index + 1 < steps.length; index += 2) {
    north += steps[index];
    east += steps[index + 1];
    points.push({ latitude: north / 1e5, longitude: east / 1e5 });
  }
  return points;
}
