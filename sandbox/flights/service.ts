import { randomBytes, randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, testControl } from '../core/routes.ts';
import { day, digits, list, object, oneOf, optional, picture, text } from '../core/validators.ts';
import { airportOf } from '../shared/flights/airports.ts';
import { type FlightScope, keepReceipt, markupOf } from '../shared/flights/ticketing.ts';
import {
  baggageFeeOf,
  bookingFields,
  checkTravellers,
  exactly,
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

type Itinerary = { itinKey: string; offers: Offer[]; fare: number; pictures: string[] };

type Booking = Itinerary & {
  trackingno: string;
  createdAt: string;
  status: string;
  trip: object;
  contact: object;
  travellers: Traveller[];
};

type Desk = {
  offers: Map<string, Offer>;
  /** The newest repricing, which is the only one that can be booked. */
  priced?: Itinerary;
  /** Tests can set the result of the next repricing. */
  next?: 'expired' | 'soldOut' | 'dearer';
  bookings: Booking[];
};

const deskOf = perMember<Desk>(() => ({ offers: new Map(), bookings: [] }));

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

function readSearch(data: ReturnType<typeof searchData>, airline?: string): Search {
  const sectors = data.sectorInfos.map(({ src, dest, date }) => ({
    from: airportOf(src.code),
    to: airportOf(dest.code),
    date,
  }));
  const [adt, chd, inf] = Object.values(data.paxCount).map(Number);
  const reduced = data.senior ? 'senior' : data.pwd && 'pwd';
  const [there, back, further] = sectors;
  if (!there || further || there.from === there.to) refuse('Invalid route.');
  if (back && (back.from !== there.to || back.to !== there.from || back.date < there.date)) {
    refuse('Invalid return.');
  }
  if (adt < 1 || inf > adt || adt + chd + inf > 9 || (reduced && chd + inf > 0)) {
    refuse('Invalid number of passengers.');
  }
  return { sectors, pax: { adt, chd, inf }, cabin: data.class, reduced, airline };
}

function partsOf(search: Search): Offer['part'][] {
  if (!search.sectors[1]) return ['onward'];
  return isDomestic(search) ? ['onward', 'return'] : ['combined'];
}

const offerOf = (member: Member, key: string) =>
  deskOf(member).offers.get(key) ?? refuse('Unknown journey.');

const bookingOf = (member: Member, itinKey: string) =>
  deskOf(member).bookings.find((each) => each.itinKey === itinKey) ?? refuse('Unknown booking.');

function pricedAs(member: Member, itinKey: string) {
  const { priced } = deskOf(member);
  return priced?.itinKey === itinKey ? priced : refuse('This itinerary has expired.');
}

const serviceCharges = { domestic: 150_00, international: 300_00 };
const scopeOf = (domestic: boolean): FlightScope => (domestic ? 'domestic' : 'international');
const sumOf = (offers: Offer[]) => offers.reduce((sum, { fare }) => sum + fare, 0);
const rise = 350_25;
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
      const search = readSearch(data, data.prefAirlines?.[0]?.code);
      const offers = partsOf(search).flatMap((part) => offersFor(search, part));
      for (const offer of offers) deskOf(member).offers.set(offer.key, offer);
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
      const desk = deskOf(member);
      const offers = body.data.keys.map((key) => offerOf(member, key));
      const { search } = offers[0] ?? refuse('keys must not be empty.');
      const parts = offers.filter((offer) => offer.search === search).map(({ part }) => part);
      if (!isDeepStrictEqual(parts, partsOf(search)))
        refuse('keys must name one flight for each part of the trip.');

      const { next } = desk;
      Object.assign(desk, { next: undefined, priced: undefined });
      if (next === 'expired') return { reviewStatuses: { searchExpired: true } };
      if (next === 'soldOut') return { reviewStatuses: { soldOut: true } };

      const before = sumOf(offers);
      if (next === 'dearer') offers[0].fare += rise;
      const fare = sumOf(offers);
      const itinKey = `IT${randomBytes(5).toString('hex').toUpperCase()}`;
      desk.priced = { itinKey, offers, fare, pictures: [] };
      return {
        itinKey,
        isBlock: false,
        fare: fareOf(fare),
        baggage: baggageOf(offers),
        reviewStatuses: next && { fareChange: { oldFare: before / 100, newFare: fare / 100 } },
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
      const reference = `documents/${randomUUID()}.png`;
      pricedAs(member, body.itinKey).pictures.push(reference);
      return { urls: [`${settings.flightImageStore}/static/img/v1/newui/${reference}`] };
    },
  ),

  jsonPost(via('booking_request'), { schema: bookingFields }, ({ member, body }) => {
    const { itinKey, payment, travellersData: travellers, docRef, deliveryData } = body.data;
    const itinerary = pricedAs(member, itinKey);
    const { offers, fare, pictures } = itinerary;
    const [{ search }] = offers;
    const scope = scopeOf(isDomestic(search));
    const markup = markupOf(member)[scope];
    const baggage = baggageFeeOf(travellers, offers);
    const charge = serviceCharges[scope];

    const must = (what: string, said: unknown, known: unknown) =>
      isDeepStrictEqual(said, known) || refuse(`The ${what} do not match the booking.`);
    checkTravellers(travellers, search);
    must('itineraries', [payment.itinKey, body.flightInfo.itinKey], [itinKey, itinKey]);
    must(
      'journeys',
      body.flightKeys,
      offers.map(({ key }) => key),
    );
    must('fares', payment.amountToCharge, fare);
    must('charges', body.charge, {
      totalCharge: charge / 100,
      markup: markup / 100,
      baggageFee: baggage / 100,
      total: fare,
    });
    must('documents', docRef, pictures.length > 0 ? pictures : undefined);
    if (pictures.length !== picturesNeeded(travellers, search))
      refuse('Please upload all documents first.');

    const line = debit(member, {
      type: 'ticketing',
      amount: fare + baggage,
      charge: charge + markup,
    });
    count += 1;
    const trackingno = `VF${String(count).padStart(8, '0')}`;
    line.trackingNumber = trackingno;
    const desk = deskOf(member);
    const { searchDetails: trip } = body;
    desk.priced = undefined;
    desk.bookings.push({
      ...itinerary,
      trackingno,
      createdAt: line.createdAt,
      status: 'PENDING',
      trip,
      contact: deliveryData,
      travellers,
    });
    keepReceipt(scope, trackingno, {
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
      bookingOf(member, body.data.fmn).status = 'CONFIRMED';
    },
  ),

  jsonPost(
    via('booking_details'),
    { schema: { ...withSession, data: object({ fmn: text }), trackingNo: text } },
    ({ member, body }) => {
      const { trackingno, itinKey, status, offers, travellers } = bookingOf(member, body.data.fmn);
      if (trackingno !== body.trackingNo) refuse('Unknown tracking number.');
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
    deskOf(member).bookings.map((booking) => ({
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
    { schema: { finds: oneOf('expired', 'soldOut', 'dearer') } },
    ({ member, body }) => {
      deskOf(member).next = body.finds;
    },
  ),
];
