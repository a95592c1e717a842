/*
 * Lists properties with their pictures and the member's bids, and takes new bids paid for from
 * Ravenholt savings. The property list is shared by all members and its available amount shrinks
 * with each bid, while the bids themselves sit in the member's own list in holdings.ts. No wallet
 * is debited: a bid reserves money because availableForBids subtracts it. The changes live in
 * memory and are gone when the process restarts.
 */
import { formatPesos } from '../core/formats.ts';
import type { Member } from '../core/members.ts';
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, webGet } from '../core/routes.ts';
import { ipAddress, moneyInput, number, text, transpass } from '../core/validators.ts';
import { drawHouse } from './drawings.ts';
import { availableForBids, bidsOf, sumOf } from './holdings.ts';

/**
 * Drawn once when the module loads. The number after pp_ is the property's rowid, and recordOf
 * finds a property's pictures by that prefix, so a new file name must follow the pattern.
 */
const pictures: Record<string, string> = {
  'pp_1_1727666929.png': drawHouse(7, 4, '#f4efe6', 'day'),
  'pp_1_dusk.png': drawHouse(7, 4, '#d9cfc4', 'dusk'),
  'pp_2_day.png': drawHouse(2, 5, '#fff6e0', 'day'),
  'pp_3_dusk.png': drawHouse(4, 6, '#c9d6e3', 'dusk'),
};

/** `price` and `available` are in centavos. */
const properties = [
  {
    rowid: 1,
    property_name: 'Amihan Tower',
    property_address: 'Pasig City',
    complete_address: '18 Amihan Street, San Antonio, Pasig City',
    description: 'Twenty-eight flats for rent, five minutes on foot from the business district.',
    price: 48_000_000_00,
    available: 12_500_000_00,
    propertyStories: [
      {
        datetime: '2025-09-15',
        title: 'The roof is on',
        story: 'The last floor was poured this week. Windows and lifts come next.',
      },
      { story: 'The building permit was granted, and work on the ground has begun.' },
    ],
  },
  {
    rowid: 2,
    property_name: 'Sampaguita Garden Villas',
    property_address: 'Tagaytay, Cavite',
    complete_address: 'Km 58 Sampaguita Road, Maharlika West, Tagaytay, Cavite',
    description: 'Six holiday homes around a shared garden, with a view of the lake.',
    price: 21_000_000_00,
    available: 6_300_000_00,
  },
  {
    rowid: 3,
    property_name: 'Habagat Offices',
    property_address: 'Cebu City',
    complete_address: '7 Habagat Avenue, Lahug, Cebu City',
    description: 'Four floors of offices, let for the next ten years.',
    price: 35_000_000_00,
    available: 0,
  },
  {
    rowid: 4,
    property_name: 'Dalampasigan Lots',
    property_address: 'San Juan, La Union',
    complete_address: 'Urbiztondo, San Juan, La Union',
    description: 'Two hectares by the sea, on which a small resort is planned.',
    price: 9_500_000_00,
    available: 9_500_000_00,
  },
];

const propertyOf = (id: number) =>
  properties.find(({ rowid }) => rowid === id) ?? refuse('Property not found.');

/**
 * price and available are taken out so that raw centavos do not reach the reply beside the
 * formatted totals. The empty propertyStories comes before the spread, so a property's own stories
 * replace it and the rest still send a list. The underscore closing the prefix keeps property 1
 * from picking up pictures of a property 10.
 */
const recordOf = (
  { price, available, ...property }: (typeof properties)[number],
  member: Member,
) => ({
  propertyStories: [],
  ...property,
  total_investment: formatPesos(price),
  available_investment: formatPesos(available),
  propertyImages: Object.keys(pictures)
    .filter((img) => img.startsWith(`pp_${property.rowid}_`))
    .map((img) => ({ img })),
  propertyBids: bidsOf(member)
    .filter(({ rowid }) => rowid === property.rowid)
    .map(({ amount, trackno }) => ({ amount: formatPesos(amount), trackno })),
});

const schema = { regcode: text };

/**
 * One counter serves all members, so tracking numbers are unique across them; the first is
 * PB00000001.
 */
let count = 0;

/**
 * In the picture route, Object.hasOwn keeps inherited names such as toString from being taken for
 * a picture.
 */
export default [
  jsonPost('/portfolio/check_available_wallet', { schema }, ({ member }) => ({
    availableRavenholtWallet: formatPesos(availableForBids(member)),
    totalCurrentBid: formatPesos(sumOf(bidsOf(member))),
  })),

  jsonPost('/portfolio/get_property_list', { schema }, ({ member }) =>
    properties.map((property) => recordOf(property, member)),
  ),

  jsonPost('/portfolio/fetch_property_bids', { schema }, ({ member }) =>
    bidsOf(member).map(({ rowid, amount, trackno }) => ({
      amount: formatPesos(amount),
      trackno,
      ravenholtProperty: recordOf(propertyOf(rowid), member),
    })),
  ),

  jsonPost(
    '/portfolio/proceed_bidding',
    { schema: { ...schema, property_id: number, amount: moneyInput, transpass, ip: ipAddress } },
    ({ member, body: { property_id, amount } }) => {
      // The property lookup and the three checks all come before the first write, so a refused bid
      // changes neither the property nor the member's list.
      const property = propertyOf(property_id);
      if (amount < 1_00) refuse('The minimum bid is PHP 1.00.');
      // Earlier bids are already subtracted here, so several small bids cannot together exceed the
      // active Ravenholt savings.
      if (amount > availableForBids(member)) refuse('Insufficient Ravenholt balance.');
      if (amount > property.available)
        refuse('Your bid is higher than the amount still available for this property.');
      count += 1;
      const trackno = `PB${String(count).padStart(8, '0')}`;
      // Lowers the amount for every member. A bid of PHP 50,000 on property 2 takes it from
      // 6,300,000 to 6,250,000, and property 3, at zero, accepts no bid.
      property.available -= amount;
      // Adding the bid also lowers the member's free balance. Newest goes first, as the list's
      // order requires.
      bidsOf(member).unshift({ rowid: property.rowid, amount, trackno });
      return { TN: trackno };
    },
  ),

  webGet('/src/files/ravenholt_properties/:img', { isPublic: true }, ({ params: { img } }) =>
    Object.hasOwn(pictures, img) ? pictureReply(pictures[img]) : refuse('File not found.', 404),
  ),
];
