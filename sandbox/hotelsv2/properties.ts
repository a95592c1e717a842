/**
 * Builds the fixed list of partner hotels from compact rows. Each row's address is split into its
 * parts, and its column of pictures also decides the rating, the pool and which house rules apply.
 * This gives both richly and sparsely described hotels without more columns.
 */
const shortPolicy = '<p><b>Check-in</b> from 2 PM, <b>check-out</b> until noon.</p><p>No pets.</p>';

/**
 * Begins with the whole short policy, so both kinds of hotel state the same check-in and check-out
 * times.
 */
const longPolicy = `${shortPolicy}<ul>${[
  'Guests show a valid ID at the front desk, and the lead guest must be at least 18 years old.',
  'A deposit of PHP 1,000 is collected on arrival and returned after the room has been checked.',
  'Children under six stay free in existing beds.',
  'Extra beds depend on the room and are paid for at the hotel.',
  'Smoking is only allowed in the garden.',
  'Quiet hours are from 10 PM to 7 AM. Visitors must leave by 10 PM.',
  'Cooking in the rooms is not allowed.',
  'Please let the front desk know if you will arrive after 10 PM.',
]
  .map((rule) => `<li>${rule}</li>`)
  .join('')}</ul>`;

/** The last column names the pictures: "1h" shows a house, "1r" a room. */
const rows = [
  [
    'mnl1',
    'Harbour Light Hotel',
    '12 Roxas Boulevard, Manila, Metro Manila, Philippines',
    'PH',
    14.5826,
    120.9787,
    '1h 1r 2r',
  ],
  [
    'tgy1',
    'Ridge View Inn',
    '5 Calamba Road, Tagaytay, Cavite, Philippines',
    'PH',
    14.1247,
    120.9979,
    '',
  ],
  [
    'ceb1',
    'Mango Court Suites',
    '8 Burgos Street, Cebu City, Cebu, Philippines',
    'PH',
    10.2936,
    123.9019,
    '3h',
  ],
  [
    'sin1',
    'Orchid Quay Hotel',
    '3 River Walk, Singapore, Central, Singapore',
    'SG',
    1.2903,
    103.8465,
    '4h 3r',
  ],
  [
    'sel1',
    'Pine Gate House',
    '21 Palace Road, Seoul, Jongno, South Korea',
    'KR',
    37.5759,
    126.9768,
    '5h 4r',
  ],
] as const;

/**
 * Must stay equal to the id of one of the rows above.
 */
export const fullyBooked = 'ceb1';

export const properties = rows.map(
  ([id, name, place, country_code, latitude, longitude, files]) => {
    // Needs exactly four parts separated by a comma and a space: street, city, province, country.
    // A further comma in the street would shift the rest.
    const [address, city, state_province, country] = place.split(', ');
    // Splitting an empty column gives one empty name, which the filter removes, so no broken
    // picture link is made.
    const pictures = files.split(' ').filter(Boolean);
    return {
      id,
      name,
      code: id.toUpperCase(),
      rating: files ? 4.5 : 3,
      address,
      city,
      state_province,
      country,
      country_code,
      latitude,
      longitude,
      images: pictures.map((file) => ({ links: { m: { href: `${file}.svg` } } })),
      amenities: {
        airConditioning: true,
        parking: true,
        roomService: true,
        swimmingPool: !!files,
        sauna: false,
      },
      policy: files ? shortPolicy : longPolicy,
    };
  },
);
