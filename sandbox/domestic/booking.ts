/*
 * Answers the requests of a domestic booking: search, pricing, then payment and ticket. The search
 * store carries the state between them: a search puts in the party and its fares, pricing adds the
 * chosen fares as `priced`, and booking spends them. A client names a fare by sending back its
 * texts, which are compared with those of the stored fares, and the amount charged comes from the
 * stored fares too.
 */
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { anything, number, oneOf, text } from '../core/validators.ts';
import { airportOf, isInPhilippines } from '../shared/flights/airports.ts';
import { baggage } from '../shared/flights/baggage.ts';
import {
  callerFields,
  checkTrip,
  contactFields,
  createSearchStore,
  passengerCounts,
  tripFields,
} from '../shared/flights/searches.ts';
import { markupOf } from '../shared/flights/ticketing.ts';
import { issueTicket } from '../shared/flights/tickets.ts';
import { type Fare, faresOf, type Party, type Provider, textsOf } from './fares.ts';
import { baggageFeeOf } from './passengers.ts';
import { ticketsOf } from './tickets.ts';

/**
 * `back` is undefined for a one-way trip, and the later steps test for that. An empty list counts
 * as a round trip.
 */
const searches = createSearchStore<{
  party: Party;
  onward: Fare[];
  back?: Fare[];
  /** The onward fare, then the return fare. */
  priced?: Fare[];
}>('domestic');

// `senior` is 1 if all passengers are seniors. After "Search New Flight" on a ticket, it may be the
// number of adults.
const party = { ...passengerCounts, senior: number };

/**
 * The itinerary picks the fare, and the other two texts must then belong to the same fare. They
 * are compared strictly: the flight id must be '' for abacus, missing for via, and the identifier
 * for quillon.
 */
function findFare(fares: Fare[], itinerary: unknown, pricing: unknown, flightid: unknown) {
  const fare = fares.find((each) => textsOf(each).itinerary === itinerary);
  if (!fare) refuse('Invalid itinerary.');
  if (textsOf(fare).pricing !== pricing) refuse('Invalid pricing.');
  if (textsOf(fare).flightid !== flightid) refuse('Invalid flight ID.');
  return fare;
}

/**
 * The three providers differ just in the service name and in the `provider` accepted, so one
 * function makes their routes.
 */
const pricing = (service: string, provider: Provider) =>
  action(
    `${service}/pricing_rates_request`,
    {
      sign: 'session',
      schema: {
        ...callerFields,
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
      const search = searches.findForPricing(member, body);
      // A fare of another provider is not found in this list, even if its texts are right.
      const fares = search.onward.filter((fare) => fare.Pricing.provider === provider);
      const priced = [findFare(fares, body.onward, body.onwardPricing, body.onward_flightid)];
      // A round trip needs a valid return fare as well. A one-way trip must send empty return
      // texts and no return flight id, or it is refused.
      if (search.back)
        priced.push(findFare(search.back, body.return, body.returnPricing, body.return_flightid));
      else if (
        body.return !== '' ||
        body.returnPricing !== '' ||
        body.return_flightid !== undefined
      )
        refuse('Invalid itinerary.');
      // Pricing again replaces the earlier choice. A refused request does not get here, so it
      // changes nothing.
      search.priced = priced;
      return { OB: baggage, RB: search.back ? baggage : [] };
    },
  );

export default [
  action(
    'merged_ticketing_service/search_flights_domestic',
    {
      sign: 'session',
      schema: {
        ...callerFields,
        ...party,
        ...tripFields,
        airline: oneOf('AL', 'PR', 'Z2', '5J', 'DG', 'M8'),
        selectedCabin: oneOf('Any', 'Economy', 'Business'),
      },
    },
    ({ member, body }) => {
      const { origin, destination, leavedate, returndate, adult, children, infant, senior } = body;
      checkTrip(body);
      // A `senior` other than 0 discounts the fare of every seat, children's too, so such a party
      // may consist of adults alone. With 2 adults, both 1 and 2 are accepted.
      if (senior && children + infant > 0) refuse('Invalid passengers.');
      if (origin === destination || ![origin, destination].map(airportOf).every(isInPhilippines))
        refuse('Invalid route.');
      // The member's markup goes into the fares here, so pricing and booking later use the total
      // that the search showed.
      const search = { ...body, markup: markupOf(member).domestic };
      const onward = faresOf(origin, destination, leavedate, search);
      // The same lookup with the airports swapped, on the return day.
      const back = returndate ? faresOf(destination, origin, returndate, search) : undefined;
      const party = { adult, children, infant, senior };
      const ids = searches.add(member, { party, onward, back });
      // `back` is replaced by an empty list in the reply alone; the stored search keeps undefined.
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
      schema: {
        ...callerFields,
        requestid: text,
        provider: oneOf('via', 'abacus', 'quillon'),
        passenger: text,
        ...contactFields,
      },
    },
    ({ member, body }) => {
      const search = searches.findForBooking(member, body);
      const { priced = [] } = search;
      const [onward, back] = priced;
      // Without a pricing, `onward` is undefined and the request is refused here, so the lines
      // below can count on a fare.
      if (onward?.Pricing.provider !== body.provider) refuse('This flight was not priced.');
      // Checks the passengers as well as adding up their bags, so it must run before the debit.
      const bags = baggageFeeOf(body.passenger, search.party, Boolean(back));
      // Adds the fares to the baggage fee in centavos. `TotalFee` is in pesos and covers the whole
      // party, so it is not multiplied by the number of passengers.
      const amount = priced.reduce(
        (sum, fare) => sum + Math.round(fare.Pricing.TotalFee * 100),
        bags,
      );
      const { trackingNumber: tn } = debit(member, { type: 'domestic flight', amount });
      // Must follow the debit: if that is refused, the fare stays priced and can be booked again.
      // Once it is paid, a repeated request is refused as not priced.
      search.priced = undefined;
      // The ticket keeps the itinerary text and the passenger text as they were sent, not parsed
      // objects. `return` is undefined for a one-way trip.
      const ticket = issueTicket({
        tn,
        BS: '',
        PNR: '',
        onward: textsOf(onward).itinerary,
        return: back && textsOf(back).itinerary,
        passenger: body.passenger,
        totalFee: formatPesos(amount),
      });
      ticketsOf(member).push(ticket);
      return { M: `Your flight is booked. Transaction No. ${tn}, PNR ${ticket.PNR}.` };
    },
  ),

  searches.control,
];
