export type Spot = { lat: number; lng: number };

const rows: [name: string, lat: number, lng: number][] = [
  ['Ayala Triangle Gardens, Paseo de Roxas, Makati, Metro Manila', 14.5566, 121.0233],
  ['Poblacion Market, J.P. Rizal Avenue, Makati, Metro Manila', 14.5672, 121.0312],
  ['Bonifacio High Street, 5th Avenue, Taguig, Metro Manila', 14.5509, 121.0503],
  ['Rizal Park, Roxas Boulevard, Manila, Metro Manila', 14.5826, 120.9787],
  ['Manila City Hall, Padre Burgos Avenue, Manila, Metro Manila', 14.5896, 120.9816],
  ['Quiapo Church, Quezon Boulevard, Manila, Metro Manila', 14.5988, 120.9838],
  [
    'Ninoy Aquino International Airport Terminal 3, Andrews Avenue, Pasay, Metro Manila',
    14.5204,
    121.0137,
  ],
  ['Ortigas Center, Julia Vargas Avenue, Pasig, Metro Manila', 14.5846, 121.0614],
  ['Quezon Memorial Circle, Elliptical Road, Quezon City, Metro Manila', 14.6516, 121.0493],
  [
    'University of the Philippines Diliman, University Avenue, Quezon City, Metro Manila',
    14.6549,
    121.0646,
  ],
  ['San Mateo Public Market, General Luna Avenue, San Mateo, Rizal', 14.6958, 121.1175],
  ['Picnic Grove, Calamba Road, Tagaytay, Cavite', 14.1247, 120.9979],
  ['Burnham Park, Harrison Road, Baguio, Benguet', 16.4114, 120.594],
  ['White Beach, Boracay Highway, Malay, Aklan', 11.9592, 121.9249],
  ["Magellan's Cross, P. Burgos Street, Cebu City, Cebu", 10.2936, 123.9019],
  ["People's Park, Palma Gil Street, Davao City, Davao del Sur", 7.0707, 125.6087],
  ['Corregidor Island, Malinta Road, Cavite City, Cavite', 14.3856, 120.5731],
  ['Manila Bay', 14.55, 120.85],
];

export const places = rows.map(([name, lat, lng], index) => ({
  id: `place-${index + 1}`,
  terms: [...name.split(', '), 'Philippines'],
  lat,
  lng,
}));

/** Ignores the earth's curve, which does not matter over these distances. */
export function metresBetween(one: Spot, other: Spot) {
  const east = (one.lng - other.lng) * Math.cos((one.lat * Math.PI) / 180);
  return Math.round(Math.hypot(one.lat - other.lat, east) * 111_195);
}

export const nearest = (spot: Spot) =>
  places.reduce((best, each) =>
    metresBetween(spot, each) < metresBetween(spot, best) ? each : best,
  );

export const hasAddress = (spot: Spot) => {
  const place = nearest(spot);
  return place.terms[0] !== 'Manila Bay' && metresBetween(spot, place) < 100_000;
};

export const hasRoad = (spot: Spot) =>
  hasAddress(spot) && nearest(spot).terms[0] !== 'Corregidor Island';
