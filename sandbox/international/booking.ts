/*
 * Serves international flights in three steps that must follow in order: search, pricing and
 * booking. The search stores its fares for the member, pricing marks one of them as `priced`, and
 * booking accepts only that one. What the client sends back is compared with the stored search at
 * each step, so the amount debited comes from the server's fare. A successful booking clears the
 * mark, so the fare must be priced again before another booking.
 */
import { randomUUID } from 'node:crypto';
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { anything, matching, oneOf, text } from '../core/validators.ts';
import { airportOf } from '../shared/flights/airports.ts';
import { baggage } from '../shared/flights/baggage.ts';
import {
  callerFields,
  checkTrip,
  contactFields,
  createSearchStore,
  type PassengerCounts,
  passengerCounts,
  tripFields,
} from '../shared/flights/searches.ts';
import { markupOf } from '../shared/flights/ticketing.ts';
import { issueTicket } from '../shared/flights/tickets.ts';
import { type Fare, faresOf, providers, textsOf } from './fares.ts';
import { baggageFeeOf, countries } from './passengers.ts';
import { ticketsOf } from './tickets.ts';

/**
 * `priced` is set by the pricing request and cleared by the booking. The other fields are fixed by
 * the search.
 */
const searches = createSearchStore<{
  party: PassengerCounts;
  fares: Fare[];
  cookie?: string;
  visaStatus?: string;
  priced?: Fare;
}>('international');

const fareFields = { ...callerFields, requestid: text, provider: oneOf(...providers) };

const visaFree = ['Philippines', 'Singapore', 'Malaysia', 'Thailand', 'Vietnam', 'Hong Kong'];

export default [
  action(
    'merged_ticketing_service/search_flights_international',
    {
      sign: 'session',
      schema: {
        ...callerFields,
        ...passengerCounts,
        ...tripFields,
        airline: matching(/^[A-Z\d]{2}$/, 'must be an airline code'),
        selectedCabin: oneOf('Any', 'Economy', 'Business', 'First Class'),
      },
    },
    ({ member, body }) => {
      checkTrip(body);
      const [from, to] = [body.origin, body.destination].map(airportOf);
      // A trip within one country is refused.
      if (from.country === to.country) refuse('Invalid route.');
      const fares = faresOf({ ...body, markup: markupOf(member).international });
      // One cookie serves the whole search and exists only if a 'scoot' fare was found.
      const cookie = fares.some(({ pricing }) => pricing.provider === 'scoot')
        ? randomUUID()
        : undefined;
      const visaStatus = visaFree.includes(to.country) ? undefined : 'REQUIRED';
      const party = { adult: body.adult, children: body.children, infant: body.infant };
      // Each fare is sent as a list of objects with one key each, and 'return' is left out
      // entirely for a one-way trip.
      return {
        ...searches.add(member, { party, fares, cookie, visaStatus }),
        Passenger: party,
        visaStatus,
        scoot_cookie: cookie,
        result: fares.map(({ onward, back, pricing }) => [
          { onward },
          ...(back ? [{ return: back }] : []),
          { pricing },
        ]),
      };
    },
  ),

  action(
    'merged_ticketing_service/intlpricing_rates_request',
    {
      sign: 'session',
      schema: {
        ...fareFields,
        ...passengerCounts,
        flighttype: oneOf(1),
        onward: text,
        return: anything,
        onwardPricing: text,
      },
    },
    ({ member, body }) => {
      const search = searches.findForPricing(member, body);
      const fare =
        search.fares.find(({ pricing }) => pricing.provider === body.provider) ??
        refuse('Invalid itinerary.');
      // The texts are rebuilt from the stored fare and must match to the character, so a changed
      // flight or price is refused.
      const expected = textsOf(fare);
      if (body.onward !== expected.onward || body.return !== expected.return)
        refuse('Invalid itinerary.');
      if (body.onwardPricing !== expected.onwardPricing) refuse('Invalid pricing.');
      // Pricing another fare of the same search replaces this one, so the last fare priced is the
      // one that can be booked.
      search.priced = fare;
      return { country: countries, OB: baggage, RB: fare.back ? baggage : [] };
    },
  ),

  action(
    'merged_ticketing_service/international_booking_request',
    {
      sign: 'transaction',
      schema: {
        ...fareFields,
        ...contactFields,
        passenger: text,
        identifier: anything,
        PHtravelTax: anything,
        commission: anything,
        cookie: anything,
        visaStatus: anything,
      },
    },
    ({ member, body }) => {
      const search = searches.findForBooking(member, body);
      const fare = search.priced;
      // Covers both a search that was never priced and one priced for another provider.
      if (fare?.pricing.provider !== body.provider) refuse('This flight was not priced.');
      // A field the fare doesn't have must be sent as empty text.
      for (const name of ['identifier', 'PHtravelTax', 'commission'] as const)
        if (body[name] !== (fare.pricing[name] ?? '')) refuse(`Invalid ${name}.`);
      // The cookie belongs to the search, so it must be sent whichever provider is booked.
      if (body.cookie !== (search.cookie ?? '')) refuse('Invalid cookie.');
      // Unlike the fields above, this has no empty-text default: for a visa-free destination the
      // value must be undefined.
      if (body.visaStatus !== search.visaStatus) refuse('Invalid visa status.');
      const bags = baggageFeeOf(body.passenger, body.provider, search.party, Boolean(fare.back));
      // Rounding removes the error of the multiplication: 19.99 * 100 gives 1998.9999999999998,
      // which becomes 1999. The baggage fee is added in centavos.
      const amount = Math.round(fare.pricing.TotalFee * 100) + bags;
      const { trackingNumber: tn } = debit(member, { type: 'international flight', amount });
      // Cleared only after the debit, so a debit that throws leaves the fare priced and the client
      // can try again.
      search.priced = undefined;
      const { onward, return: back } = textsOf(fare);
      const totalFee = formatPesos(amount);
      const ticket = {
        tn,
        BS: '',
        PNR: '',
        onward,
        return: back || undefined,
        passenger: body.passenger,
        totalFee,
      };
      ticketsOf(member).push(issueTicket(ticket, 'international'));
      return { M: `Your flight is booked. Transaction No. ${tn}, PNR ${ticket.PNR}.` };
    },
  ),

  searches.control,
];
