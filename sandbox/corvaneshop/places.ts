/*
 * Holds the shop's outlets and delivery fees and answers the app's questions about provinces,
 * cities and rates. `locations` is the source; `provinces` flattens it and numbers both levels by
 * position, and these ids link the province and city requests. Orders use `outlets` and
 * `deliveryFeeTo` to price shipping, so the rates shown and charged come from the same data.
 */
import { rawReply } from '../core/rawReply.ts';
import { action } from '../core/routes.ts';
import { number, oneOf, optional } from '../core/validators.ts';

/** One outlet's name begins with another's, so that tests notice if the app confuses them. */
export const outlets = [
  { Area: 'Quezon City Fairview', Regcode: 'H000011' },
  { Area: 'Quezon City', Regcode: 'H000010' },
  { Area: 'Makati', Regcode: 'H000020' },
  { Area: 'Cebu City', Regcode: 'H000030' },
  { Area: 'Davao City', Regcode: 'H000040' },
];

/**
 * `fee` is a text in pesos, and `column` is the key under which the rates reply gives it.
 * `provinces` maps a province's name to its cities.
 */
type Location = { name: string; column: string; fee: string; provinces: Record<string, string[]> };

/**
 * The position sets a location's id, from 1 to 5. Reordering changes the ids, and a sixth location
 * would also need its id in the validator of `MLMProvince`.
 */
const locations: Location[] = [
  {
    name: 'National Capital Region',
    column: 'manila_manila',
    fee: '85.00',
    provinces: { 'Metro Manila': ['Makati', 'Manila', 'Pasig', 'Quezon City', 'Taguig'] },
  },
  {
    name: 'Luzon',
    column: 'manila_luzon',
    fee: '120.50',
    provinces: {
      Batangas: ['Batangas City', 'Lipa'],
      Cavite: ['Bacoor', 'Imus', 'Tagaytay'],
      Pampanga: ['Angeles', 'San Fernando'],
    },
  },
  {
    name: 'Visayas',
    column: 'visayas_visayas',
    fee: '150.00',
    provinces: { Cebu: ['Cebu City', 'Mandaue'], Iloilo: ['Iloilo City', 'Passi'] },
  },
  {
    name: 'Mindanao',
    column: 'mindanao_mindanao',
    fee: '165.00',
    provinces: {
      'Cotabato del Sur': ['General Santos', 'Koronadal'],
      Cotabato: ['Kidapawan', 'Midsayap'],
      'Davao del Sur': ['Davao City', 'Digos'],
    },
  },
  {
    name: 'Island',
    column: 'manila_island',
    fee: '210.00',
    provinces: { Batanes: ['Basco'], Palawan: ['Coron', 'Puerto Princesa'] },
  },
];

/**
 * Province ids run on across locations, which is why they are added after flattening: Metro Manila
 * is 1, Batangas 2 and Cebu 5.
 */
const provinces = locations
  .flatMap((location, index) =>
    Object.entries(location.provinces).map(([name, cities]) => ({
      name,
      cities,
      location,
      locationId: index + 1,
    })),
  )
  .map((province, index) => ({ ...province, id: index + 1 }));

/** The delivery fee in pesos. The address must end with city, province and location. */
export const deliveryFeeTo = (address: string) =>
  provinces.find(({ name, cities, location }) =>
    cities.some((city) => address.endsWith(` ${city} ${name} ${location.name}`)),
  )?.location.fee;

/**
 * The rates come as a list with a single object, one key per location. A province request without
 * a location matches none and gets an empty list.
 */
export default [
  action('kzr_mlm_location/ShippingRate', { sign: 'session' }, () =>
    rawReply([Object.fromEntries(locations.map(({ column, fee }) => [column, fee]))]),
  ),
  action(
    'kzr_mlm_location/MLMProvince',
    { schema: { location_id: optional(oneOf(1, 2, 3, 4, 5)) } },
    ({ body }) =>
      rawReply(
        provinces
          .filter(({ locationId }) => locationId === body.location_id)
          .map(({ id, name }) => ({ province_id: String(id), province_name: name })),
      ),
  ),
  action('kzr_mlm_location/MLMCity', { schema: { province_id: optional(number) } }, ({ body }) => {
    // A missing or unknown province gives an empty list instead of a refusal.
    const { cities = [] } = provinces.find(({ id }) => id === body.province_id) ?? {};
    return rawReply(cities.map((city_name) => ({ city_name })));
  }),
];
