// What searches and bookings of domestic and international flights have in common.
import { randomUUID } from 'node:crypto';
import { daysFromToday } from '../../core/formats.ts';
import { type Member, perMember } from '../../core/members.ts';
import { refuse } from '../../core/refusal.ts';
import { testControl } from '../../core/routes.ts';
import {
  day,
  digits,
  email,
  ipAddress,
  matching,
  number,
  oneOf,
  optional,
  type SchemaValues,
  text,
} from '../../core/validators.ts';
import { type FlightScope, SKT } from './ticketing.ts';

export const callerFields = { SKT, ip_address: ipAddress };

export const passengerCounts = { adult: number, children: number, infant: number };

export type PassengerCounts = SchemaValues<typeof passengerCounts>;

export const tripFields = {
  origin: text,
  destination: text,
  leavedate: day,
  returndate: optional(day),
  seatclass: oneOf('A'),
  totalPassenger: number,
  date_title: matching(/^\d\d [A-Z][a-z]{2} \d{4}$/, 'must be a date'),
};

export const contactFields = {
  phone: matching(/^\d{10}$/, 'must be ten digits'),
  email,
  street: text,
  city: text,
  zipcode: digits,
};

export function checkTrip(search: PassengerCounts & SchemaValues<typeof tripFields>) {
  const { adult, children, infant, leavedate, returndate } = search;
  const total = adult + children + infant;
  if (adult < 1 || total !== search.totalPassenger) refuse('INCOMPLETE DATA');
  if (total > 9 || infant > adult) refuse('Invalid passengers.');
  if (leavedate < daysFromToday(-1) || (returndate && returndate < leavedate))
    refuse('Invalid date.');
}

type SearchReference = { provider: string; requestid: string };
type StoredSearch = { RQID: string; quillon_RQID: string; madeAt: number; isSoldOut?: boolean };

/**
 * A search can be used for ten minutes. It has two ids: one for the provider Quillon, and one for
 * all other providers.
 */
export function createSearchStore<Found extends { party: PassengerCounts }>(scope: FlightScope) {
  const searchesOf = perMember<(Found & StoredSearch)[]>(() => []);
  const find = (member: Member, { provider, requestid }: SearchReference) =>
    searchesOf(member).find(
      (search) =>
        search[provider === 'quillon' ? 'quillon_RQID' : 'RQID'] === requestid &&
        Date.now() - search.madeAt < 10 * 60_000,
    );

  return {
    add(member: Member, found: Found) {
      const ids = { RQID: randomUUID(), quillon_RQID: randomUUID() };
      searchesOf(member).push({ ...found, ...ids, madeAt: Date.now() });
      return ids;
    },
    findForPricing(member: Member, body: SearchReference & Found['party']) {
      const search = find(member, body);
      if (!search || search.isSoldOut)
        refuse('FLIGHT IS NO LONGER AVAILABLE PLEASE SEARCH ANOTHER FLIGHT');
      if (
        Object.entries(search.party).some(
          ([who, count]) => body[who as keyof PassengerCounts] !== count,
        )
      )
        refuse('Passengers do not match the search.');
      return search;
    },
    findForBooking: (member: Member, body: SearchReference) =>
      find(member, body) ?? refuse('BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.'),
    control: testControl(
      `${scope}/searches`,
      { schema: { are: oneOf('old', 'soldOut') } },
      ({ member, body }) => {
        for (const search of searchesOf(member)) {
          if (body.are === 'old') search.madeAt -= 10 * 60_000;
          else search.isSoldOut = true;
        }
      },
    ),
  };
}
