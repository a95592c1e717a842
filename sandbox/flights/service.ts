/*
 * Takes a member from a flight search to a booking, with all state in memory. A search stores its
 * offers by key, and repricing turns the chosen keys into the one priced itinerary that can be
 * uploaded to and booked. The booking request compares what the app sends with that itinerary,
 * debits the member and moves it to the bookings, which the later routes look up by itinKey.
 * Amounts are kept in centavos and mostly divided by 100 in replies.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, testControl } from '../core/routes.ts';
import {
  day,
  digits,
  exactly,
  list,
  object,
  oneOf,
  optional,
  picture,
  text,
} from '../core/validators.ts';
import { airportOf } from '../shared/flights/airports.ts';
import { type FlightScope, markupOf, saveReceipt } from '../shared/flights/ticketing.ts';
import {
  baggageFeeOf,
  bookingFields,
  checkTravellers,
  picturesNeeded,
  type Traveller,
} from './booking.ts';
import {
  airlinesFor,
  baggageOf,
  fareOf,
  isDomestic,
  journeyOf,
  type Offer,
  offersFor,
  rulesOf,
  type Search,
} from './offers.ts';

/**
 * The fare is the sum of the offers when they were repriced. Pictures start empty and grow with
 * each upload until the booking.
 */
type Itinerary = { itinKey: string; offers: Offer[]; fare: number; pictures: string[] };

type Booking = Itinerary & {
  trackingno: string;
  createdAt: string;
  status: string;
  trip: object;
  contact: object;
  travellers: Traveller[];
};

type FlightRecords = {
  /**
   * Each search adds to this map and nothing here removes from it, so keys from earlier searches
   * can still be repriced.
   */
  offers: Map<string, Offer>;
  /** The flights that were repriced last. Only these can be booked. */
  priced?: Itinerary;
  /** Set by tests. */
  nextRepricing?: 'expired' | 'soldOut' | 'higherFare';
  bookings: Booking[];
};

const recordsOf = perMember<FlightRecords>(() => ({ offers: new Map(), bookings: [] }));

const via = <Name extends string>(name: Name) => `/flightsv2/via/${name}` as const;
const withSession = { regcode: text, session: text };
const airport = object({ code: text });
const flag = exactly(true, undefined);

const searchFields = {
  sectorInfos: list(object({ src: airport, dest: airport, date: day })),
  paxCount: object({ adt: digits, chd: digits, inf: digits }),
  route: oneOf('ALL'),
  class: oneOf('ECONOMY', 'BUSINESS', 'FIRST'),
  senior: flag,
  pwd: flag,
};

const searchData = object(searchFields);

/**
 * Turns the app's fields into a Search and refuses trips that can't be sold, so offersFor can rely
 * on one or two sectors and at least one adult.
 */
function readSearch(data: ReturnType<typeof searchData>, airline?: string): Search {
  const sectors = data.sectorInfos.map(({ src, dest, date }) => ({
    from: airportOf(src.code),
    to: airportOf(dest.code),
    date,
  }));
  // The counts are read by position, so they depend on the property order adt, chd, inf.
  const [adt, chd, inf] = Object.values(data.paxCount).map(Number);
  // If both flags are set, senior wins. If neither is, the result is undefined and the full fare
  // applies.
  const discount = data.senior ? 'senior' : data.pwd && 'pwd';
  const [outbound, back, third] = sectors;
  // Airports are compared by identity here and below, which relies on airportOf giving the same
  // object for the same code. A third sector is refused too.
  if (!outbound || third || outbound.from === outbound.to) refuse('Invalid route.');
  // The way back must mirror the way out. Dates are compared as strings, which works when the year
  // comes first, and a return on the same day is allowed.
  if (
    back &&
    (back.from !== outbound.to || back.to !== outbound.from || back.date < outbound.date)
  ) {
    refuse('Invalid return.');
  }
  // Each infant needs an adult, and infants count towards the limit of nine: 5 adults, 3 children
  // and 1 infant just fit. A discount is only for groups of adults.
  if (adt < 1 || inf > adt || adt + chd + inf > 9 || (discount && chd + inf > 0)) {
    refuse('Invalid number of passengers.');
  }
  return { sectors, pax: { adt, chd, inf }, cabin: data.class, discount, airline };
}

/**
 * Domestic round trips are sold as two separate offers, international ones as a single combined
 * offer. The order matters, because repricing compares the chosen parts with this list.
 */
function partsOf(search: Search): Offer['part'][] {
  if (!search.sectors[1]) return ['onward'];
  return isDomestic(search) ? ['onward', 'return'] : ['combined'];
}

const offerOf = (member: Member, key: string) =>
  recordsOf(member).offers.get(key) ?? refuse('Journey not found.');

const bookingOf = (member: Member, itinKey: string) =>
  recordsOf(member).bookings.find((each) => each.itinKey === itinKey) ??
  refuse('Booking not found.');

/**
 * Only the latest itinKey matches. Repricing again or booking makes an earlier one expire.
 */
function findPriced(member: Member, itinKey: string) {
  const { priced } = recordsOf(member);
  return priced?.itinKey === itinKey ? priced : refuse('This itinerary has expired.');
}

/**
 * In centavos, charged once per booking, however many passengers or flights it has.
 */
const serviceCharges = { domestic: 150_00, international: 300_00 };
const scopeOf = (domestic: boolean): FlightScope => (domestic ? 'domestic' : 'international');
const sumOf = (offers: Offer[]) => offers.reduce((sum, { fare }) => sum + fare, 0);
const fareRise = 350_25;
/**
 * Shared by all members, so that no two bookings get the same tracking number while the process
 * runs.
 */
let count = 0;

export default [
  jsonPost(via('airline_list_for_search'), { schema: { data: searchData } }, ({ body }) =>
    airlinesFor(readSearch(body.data)),
  ),

  jsonPost(
    via('flight_search'),
    {
      schema: {
        data: object({
          ...searchFields,
          prefAirlines: optional(list(object({ code: text }))),
          multiCity: exactly(false),
        }),
      },
    },
    ({ member, body: { data } }) => {
      // Only the first preferred airline is used. Any others are ignored.
      const search = readSearch(data, data.prefAirlines?.[0]?.code);
      const offers = partsOf(search).flatMap((part) => offersFor(search, part));
      // Stored before the reply, because the app later sends back only the keys.
      for (const offer of offers) recordsOf(member).offers.set(offer.key, offer);
      // Parts that the trip doesn't have give empty lists: a one-way search fills only
      // onwardJourneys.
      const listOf = (part: Offer['part']) =>
        offers.filter((offer) => offer.part === part).map(journeyOf);
      return {
        onwardJourneys: listOf('onward'),
        returnJourneys: listOf('return'),
        combinedJourneys: listOf('combined'),
        isDomestic: isDomestic(search),
      };
    },
  ),

  jsonPost(
    via('get_rates'),
    { schema: { ...withSession, activeFlight: bookingFields.activeFlight } },
    ({ member, body }) => {
      const scope = scopeOf(body.activeFlight === 'Domestic');
      const totalCharge = formatPesos(serviceCharges[scope]);
      return [{ totalCharge, markup: markupOf(member)[scope] / 100 }];
    },
  ),

  jsonPost(
    via('fetching_fare_rules'),
    { schema: { data: object({ key: text }) } },
    ({ member, body }) => ({ fareRules: [{ rules: rulesOf(offerOf(member, body.data.key)) }] }),
  ),

  jsonPost(
    via('repricing_selected_flight'),
    { schema: { data: object({ keys: list(text), isSSRReq: exactly(true) }) } },
    ({ member, body }) => {
      const records = recordsOf(member);
      // An unknown key is refused here, before the priced itinerary is cleared below.
      const offers = body.data.keys.map((key) => offerOf(member, key));
      const { search } = offers[0] ?? refuse('keys must not be empty.');
      const parts = offers.filter((offer) => offer.search === search).map(({ part }) => part);
      // The order counts as well: for a domestic round trip the parts must be onward, then return,
      // so sending the return key first is refused.
      if (!isDeepStrictEqual(parts, partsOf(search)))
        refuse('keys must name one flight for each part of the trip.');

      const { nextRepricing } = records;
      // A test's setting works once, so it is read first and then cleared. Clearing the priced
      // itinerary before the early returns means that nothing can be booked after a failed
      // repricing.
      Object.assign(records, { nextRepricing: undefined, priced: undefined });
      if (nextRepricing === 'expired') return { reviewStatuses: { searchExpired: true } };
      if (nextRepricing === 'soldOut') return { reviewStatuses: { soldOut: true } };

      // Must be taken before the rise, which changes the stored offer itself: a fare of 139910
      // becomes 174935, reported as 1399.1 and 1749.35. Repricing the same key later starts from
      // the higher fare.
      const before = sumOf(offers);
      if (nextRepricing === 'higherFare') offers[0].fare += fareRise;
      const fare = sumOf(offers);
      const itinKey = `IT${randomBytes(5).toString('hex').toUpperCase()}`;
      records.priced = { itinKey, offers, fare, pictures: [] };
      // By now nextRepricing can only be 'higherFare' or undefined, so reviewStatuses holds the
      // fare change or is left undefined.
      return {
        itinKey,
        isBlock: false,
        fare: fareOf(fare),
        baggage: baggageOf(offers),
        reviewStatuses: nextRepricing && {
          fareChange: { oldFare: before / 100, newFare: fare / 100 },
        },
      };
    },
  ),

  jsonPost(
    via('upload_documents'),
    {
      schema: {
        image: picture,
        itinKey: text,
        name: oneOf('itinKey'),
        contentType: oneOf('image/png'),
      },
    },
    ({ member, body }) => {
      // Only this reference is kept, not the image. The booking request later expects docRef to
      // list the references in the order of upload.
      const reference = `documents/${randomUUID()}.png`;
      findPriced(member, body.itinKey).pictures.push(reference);
      return { urls: [`${settings.flightImageStore}/static/img/v1/newui/${reference}`] };
    },
  ),

  jsonPost(via('booking_request'), { schema: bookingFields }, ({ member, body }) => {
    const { itinKey, payment, travellersData: travellers, docRef, deliveryData } = body.data;
    // All checks from here to the debit only read the itinerary, so a refused request costs
    // nothing and can be sent again.
    const itinerary = findPriced(member, itinKey);
    const { offers, fare, pictures } = itinerary;
    const [{ search }] = offers;
    const scope = scopeOf(isDomestic(search));
    const markup = markupOf(member)[scope];
    const baggage = baggageFeeOf(travellers, offers);
    const charge = serviceCharges[scope];

    const mustMatch = (what: string, sent: unknown, expected: unknown) =>
      isDeepStrictEqual(sent, expected) || refuse(`The ${what} do not match the booking.`);
    checkTravellers(travellers, search);
    mustMatch('itineraries', [payment.itinKey, body.flightInfo.itinKey], [itinKey, itinKey]);
    mustMatch(
      'journeys',
      body.flightKeys,
      offers.map(({ key }) => key),
    );
    mustMatch('fares', payment.amountToCharge, fare);
    // The first three are in pesos, so a domestic charge of 15000 is expected as 150. The total is
    // the plain fare in centavos, without baggage or charges.
    mustMatch('charges', body.charge, {
      totalCharge: charge / 100,
      markup: markup / 100,
      baggageFee: baggage / 100,
      total: fare,
    });
    // Without uploads, docRef must be left out: an empty list doesn't match undefined.
    mustMatch('documents', docRef, pictures.length > 0 ? pictures : undefined);
    if (pictures.length !== picturesNeeded(travellers, search))
      refuse('Please upload all documents first.');

    // The fare and baggage form the amount, while the service charge and the member's markup are
    // booked apart from it. If this throws, no tracking number is used up and the itinerary stays
    // priced.
    const line = debit(member, {
      type: 'ticketing',
      amount: fare + baggage,
      charge: charge + markup,
    });
    count += 1;
    // The first booking gets VF00000001.
    const trackingno = `VF${String(count).padStart(8, '0')}`;
    line.trackingNumber = trackingno;
    const records = recordsOf(member);
    const { searchDetails: trip } = body;
    // Keeps the same itinerary from being booked and paid for twice.
    records.priced = undefined;
    records.bookings.push({
      ...itinerary,
      trackingno,
      createdAt: line.createdAt,
      status: 'PENDING',
      trip,
      contact: deliveryData,
      travellers,
    });
    saveReceipt(scope, trackingno, {
      Route: `${trip.origin} – ${trip.destination}`,
      Passengers: travellers.map((each) => `${each.firstName} ${each.lastName}`).join(', '),
      Total: `PHP ${(line.amount + line.charge).toFixed(2)}`,
    });
    return { trackingno, status: 'PENDING' };
  }),

  jsonPost(
    via('confirm_booking_request'),
    { schema: { ...withSession, data: object({ fmn: text }) } },
    ({ member, body }) => {
      // The app sends the itinKey as fmn. Confirming again changes nothing, as the money was taken
      // with the booking request.
      bookingOf(member, body.data.fmn).status = 'CONFIRMED';
    },
  ),

  jsonPost(
    via('booking_details'),
    { schema: { ...withSession, data: object({ fmn: text }), trackingNo: text } },
    ({ member, body }) => {
      const { trackingno, itinKey, status, offers, travellers } = bookingOf(member, body.data.fmn);
      if (trackingno !== body.trackingNo) refuse('Tracking number not found.');
      // The pnr is the end of the itinKey: IT0A1B2C3D4E gives 2C3D4E. Only a traveller's first ssr
      // entry is shown.
      const travellerDataList = travellers.map(({ ssr }) => ({
        segmentBookingDetails: [{ pnr: itinKey.slice(-6), ssr: { baggage: ssr?.[0] } }],
      }));
      return {
        status,
        items: { flights: offers.flatMap(({ flights }) => flights), travellerDataList },
        srchQry: { domestic: isDomestic(offers[0].search) },
      };
    },
  ),

  jsonPost(via('get_transactions'), { schema: withSession }, ({ member }) =>
    recordsOf(member).bookings.map((booking) => ({
      trackingno: booking.trackingno,
      itinKey: booking.itinKey,
      createdAt: booking.createdAt,
      status: booking.status,
      bookingDetails: JSON.stringify(booking.trip),
      deliveryData: JSON.stringify(booking.contact),
      travellerData: JSON.stringify(booking.travellers),
    })),
  ),

  testControl(
    'repricing',
    { schema: { finds: oneOf('expired', 'soldOut', 'higherFare') } },
    ({ member, body }) => {
      // Stays set until the member's next valid repricing, which uses it up.
      recordsOf(member).nextRepricing = body.finds;
    },
  ),
];
