/*
 * Simulates the search, pricing and booking of domestic flights. A search stores its fares for the
 * member, pricing finds the chosen ones by the texts sent back and notes them in `priced`, and
 * booking charges those and adds a ticket. The steps depend on this order, because each reads what
 * the one before left in the stored search. Fares carry pesos, while the payment is in centavos.
 */
import { randomUUID } from 'node:crypto';
import {
  address,
  anything,
  day,
  digits,
  email,
  matching,
  maybe,
  number,
  oneOf,
  text,
} from './core/kinds.ts';
import { pay } from './core/ledger.ts';
import { type Member, perMember } from './core/members.ts';
import { refuse } from './core/refusal.ts';
import { action, control } from './core/routes.ts';
import { type Fare, faresOf, type Party, type Provider, textsOf } from './domestic/fares.ts';
import { baggage, bagsOf } from './domestic/passengers.ts';
import { dayInManila, issue, ticketRoutes, ticketsOf } from './domestic/tickets.ts';
import { airportOf, isAtHome } from './flights/airports.ts';
import { markupOf, SKT } from './ticketing.ts';

/**
 * One search has two ids: quillon's requests use `quillon_RQID`, those of the other providers
 * `RQID`. `party` is kept so that later requests can be compared with it.
 */
type Search = {
  RQID: string;
  quillon_RQID: string;
  madeAt: number;
  party: Party;
  onward: Fare[];
  /**
   * Undefined for a one-way trip. An empty list still means a round trip, for which no return fare
   * was found.
   */
  back?: Fare[];
  /** The fares that were priced last, onward first. */
  priced?: Fare[];
  /**
   * Set by the `domestic/searches` control and read when pricing.
   */
  isSoldOut?: boolean;
};

/**
 * Expired searches stay in the list, and `openSearch` passes over them.
 */
const searchesOf = perMember<Search[]>(() => []);

/** A provider knows a search by its own id, and for ten minutes. */
const openSearch = (member: Member, provider: Provider, id: string) =>
  searchesOf(member).find(
    (search) =>
      search[provider === 'quillon' ? 'quillon_RQID' : 'RQID'] === id &&
      Date.now() - search.madeAt < 10 * 60_000,
  );

/**
 * `senior` is a flag, not a number of people, so it is left out of the passenger total.
 */
const party = { adult: number, children: number, infant: number, senior: oneOf(0, 1) };
const caller = { SKT, ip_address: address };

const gone = 'FLIGHT IS NO LONGER AVAILABLE PLEASE SEARCH ANOTHER FLIGHT';

/**
 * Builds the texts of the stored fares again and compares them strictly, so the caller must return
 * them unchanged. The parameters are `unknown` because the return fields accept anything. The
 * flight id depends on the provider: it is undefined for via, so there the field must be missing.
 */
function fareNamed(fares: Fare[], itinerary: unknown, pricing: unknown, flightid: unknown) {
  const fare = fares.find((each) => textsOf(each).itinerary === itinerary);
  if (!fare) refuse('INVALID ITINERARY');
  if (textsOf(fare).pricing !== pricing) refuse('INVALID PRICING');
  if (textsOf(fare).flightid !== flightid) refuse('INVALID FLIGHT ID');
  return fare;
}

/**
 * Makes one pricing route for each provider. The route accepts just that provider's name, and
 * looks for the search under that provider's id.
 */
const pricing = (service: string, provider: Provider) =>
  action(
    `${service}/pricing_rates_request`,
    {
      sign: 'session',
      takes: {
        ...caller,
        ...party,
        requestid: text,
        provider: oneOf(provider),
        flighttype: oneOf(2),
        onward: text,
        onwardPricing: text,
        onward_flightid: anything,
        return: anything,
        returnPricing: anything,
        return_flightid: anything,
      },
    },
    ({ member, body }) => {
      const search = openSearch(member, provider, body.requestid);
      // An unknown id, an expired search and a sold-out flight give the same answer.
      if (!search || search.isSoldOut) refuse(gone);
      // Compares the four fields one by one, so a search for two adults cannot be priced for one.
      if (Object.entries(search.party).some(([who, count]) => body[who as keyof Party] !== count))
        refuse('PASSENGERS DO NOT MATCH THE SEARCH');
      // With the list narrowed to this provider, an onward fare of another one is refused as an
      // invalid itinerary.
      const own = search.onward.filter((fare) => fare.Pricing.provider === provider);
      const priced = [fareNamed(own, body.onward, body.onwardPricing, body.onward_flightid)];
      // For a one-way search the return texts must be empty and the return flight id missing.
      if (search.back)
        priced.push(fareNamed(search.back, body.return, body.returnPricing, body.return_flightid));
      else if (
        body.return !== '' ||
        body.returnPricing !== '' ||
        body.return_flightid !== undefined
      )
        refuse('INVALID ITINERARY');
      // Stored after the checks, so a refused request leaves the earlier pricing as it was.
      search.priced = priced;
      return { OB: baggage, RB: search.back ? baggage : [] };
    },
  );

export default [
  action(
    'merged_ticketing_service/search_flights_domestic',
    {
      sign: 'session',
      takes: {
        ...caller,
        ...party,
        origin: text,
        destination: text,
        airline: oneOf('AL', 'PR', 'Z2', '5J', 'DG', 'M8'),
        leavedate: day,
        returndate: maybe(day),
        seatclass: oneOf('A'),
        totalPassenger: number,
        selectedCabin: oneOf('Any', 'Economy', 'Business'),
        date_title: matching(/^\d\d [A-Z][a-z]{2} \d{4}$/, 'must be a date'),
      },
    },
    ({ member, body }) => {
      const { origin, destination, leavedate, returndate, adult, children, infant, senior } = body;
      const total = adult + children + infant;
      // `total` leaves out `senior`, so two adults with the flag set must send a `totalPassenger`
      // of 2.
      if (adult < 1 || total !== body.totalPassenger) refuse('INCOMPLETE DATA');
      // At most nine people, and one infant for each adult. The senior flag allows adults alone:
      // with 2 adults and 1 child, the total of 3 exceeds 2 and is refused.
      if (total > 9 || infant > adult || (senior && total > adult)) refuse('INVALID PASSENGERS');
      if (origin === destination || ![origin, destination].map(airportOf).every(isAtHome))
        refuse('INVALID ROUTE');
      // The limit lies one day before the current day in Manila. A return on the day of departure
      // is accepted.
      if (leavedate < dayInManila(-1) || (returndate && returndate < leavedate))
        refuse('INVALID DATE');
      const asked = { ...body, markup: markupOf(member).domestic };
      const ids = { RQID: randomUUID(), quillon_RQID: randomUUID() };
      const onward = faresOf(origin, destination, leavedate, asked);
      // The return flight is a second lookup with the two airports swapped.
      const back = returndate ? faresOf(destination, origin, returndate, asked) : undefined;
      const party = { adult, children, infant, senior };
      searchesOf(member).push({ ...ids, madeAt: Date.now(), party, onward, back });
      // The reply has a list for the return even on a one-way trip, while the stored `back` stays
      // undefined to mark such a trip.
      return { ...ids, result: [{ onward }, { return: back ?? [] }] };
    },
  ),

  pricing('merged_ticketing_service', 'via'),
  pricing('abacus_ticketing_service', 'abacus'),
  pricing('kzr_quillon_service', 'quillon'),

  action(
    'merged_ticketing_service/domestic_booking_request',
    {
      sign: 'transaction',
      takes: {
        ...caller,
        requestid: text,
        provider: oneOf('via', 'abacus', 'quillon'),
        passenger: text,
        phone: matching(/^\d{10}$/, 'must be ten digits'),
        email,
        street: text,
        city: text,
        zipcode: digits,
      },
    },
    ({ member, body }) => {
      const search = openSearch(member, body.provider, body.requestid);
      if (!search) refuse('BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.');
      const { priced = [] } = search;
      const [onward, back] = priced;
      // Also refuses when nothing has been priced, since `onward` is then undefined.
      if (onward?.Pricing.provider !== body.provider) refuse('THIS FLIGHT WAS NOT PRICED');
      const bags = bagsOf(body.passenger, search.party, Boolean(back));
      // The sum starts with the baggage fee. Each fare is rounded because the multiplication can
      // miss a whole centavo: 19.99 * 100 gives 1998.9999999999998, which becomes 1999.
      const amount = priced.reduce(
        (sum, fare) => sum + Math.round(fare.Pricing.TotalFee * 100),
        bags,
      );
      const { trackingNumber: tn } = pay(member, { type: 'domestic flight', amount });
      // Cleared after the payment, so one pricing cannot be booked twice, while a refused payment
      // leaves the fares priced for another try.
      search.priced = undefined;
      const ticket = issue({
        tn,
        BS: '',
        PNR: '',
        onward: textsOf(onward).itinerary,
        return: back && textsOf(back).itinerary,
        passenger: body.passenger,
        totalFee: (amount / 100).toFixed(2),
      });
      ticketsOf(member).push(ticket);
      return { M: `Your flight is booked. Transaction No. ${tn}, PNR ${ticket.PNR}.` };
    },
  ),

  ...ticketRoutes,

  // What has become of the member's searches so far.
  control('domestic/searches', { takes: { are: oneOf('old', 'soldOut') } }, ({ member, body }) => {
    // Moving `madeAt` back by the full ten minutes is enough, because `openSearch` wants an age
    // below that.
    for (const search of searchesOf(member)) {
      if (body.are === 'old') search.madeAt -= 10 * 60_000;
      else search.isSoldOut = true;
    }
  }),
];
