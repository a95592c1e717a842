/*
 * Issues tickets and keeps a list of them for each member. `issueTicket` saves a receipt under the
 * ticket number, then changes the ticket object it was given, so a list holding that object shows
 * the new state. `createTicketStore` fills its lists from the sample function it receives and
 * hands out access to them.
 */
import { type Member, md5, perMember } from '../../core/members.ts';
import { type FlightScope, saveReceipt } from './ticketing.ts';

export type Ticket = {
  tn: string;
  BS: string;
  PNR: string;
  onward: string;
  return?: string;
  passenger: string;
  totalFee: string;
  oldTotalFee?: string | null;
  rebookingTrial?: string | null;
};

/** Adds a booking reference and a receipt page to a ticket. */
export function issueTicket(ticket: Ticket, scope: FlightScope = 'domestic') {
  const PNR = md5(ticket.tn).slice(0, 6).toUpperCase();
  // Legs are split at "|*|" and their fields at "|^@^|". Fields after the fifth are dropped, so
  // "A|^@^|B|*|C" becomes "A B, C".
  const flight = (leg: string) =>
    leg
      .split('|*|')
      .map((each) => each.split('|^@^|', 5).join(' '))
      .join(', ');
  const names = [...ticket.passenger.matchAll(/FN:([^|]*)\|\^@\^\|LN:([^|]*)/g)];
  saveReceipt(scope, ticket.tn, {
    PNR,
    Onward: flight(ticket.onward),
    ...(ticket.return && { Return: flight(ticket.return) }),
    Passengers: names.map(([, first, last]) => `${first} ${last}`).join(', '),
    Total: `PHP ${ticket.totalFee}`,
  });
  return Object.assign(ticket, { BS: 'To Deliver', PNR });
}

/** At first, only the demo member `maria` has sample tickets; tests can add them for others. */
export function createTicketStore(samplesOf: (member: Member) => Ticket[]) {
  const ticketsOf = perMember((member) => (member.username === 'maria' ? samplesOf(member) : []));
  function addSamples(member: Member) {
    const tickets = ticketsOf(member);
    // Samples are compared by `tn`, so a number the member already has is neither added again nor
    // reported in `numbers`.
    const added = samplesOf(member).filter(
      ({ tn }) => !tickets.some((existing) => existing.tn === tn),
    );
    tickets.push(...added);
    return { numbers: added.map(({ tn }) => tn) };
  }
  return { ticketsOf, addSamples };
}
