/*
 * Gives members sample international tickets and lets them list and confirm these. samples builds
 * one ticket for each entry of states, and the store made from it answers both actions through
 * ticketsOf. Confirming finds the ticket by its number, checks its state and hands it to
 * issueTicket, whose PNR goes into the reply.
 */
import { daysFromToday } from '../core/formats.ts';
import type { Member } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { text } from '../core/validators.ts';
import { createTicketStore, issueTicket, type Ticket } from '../shared/flights/tickets.ts';

/**
 * The commas are replaced after the names are filled in, so a comma inside a value would split it
 * into two fields.
 */
const passenger = ['T:A,TL:2,FN:Lea', 'T:A,TL:1,FN:Paolo']
  .map((who) => `${who},LN:Santos,DOB:05/03/1990,S:,OB:1,RB:`.replaceAll(',', '|^@^|'))
  .join('|*|');

/**
 * The states of the sample tickets, with the days until departure. The ticket numbers end in 1 to
 * 6.
 */
const states = {
  Charged: 21,
  'To Deliver': 30,
  POSTED: 14,
  FAILED: 9,
  Cancelled: 5,
  'Refund Cancelled': 12,
};

/**
 * The order of states decides the ticket numbers, so an entry put in the middle renumbers those
 * after it.
 */
const samples = ({ regcode }: Member) =>
  Object.entries(states).map(([BS, daysAhead], index): Ticket => {
    const day = daysFromToday(daysAhead);
    // The same eight values, in the same order, that textsOf in fares.ts writes for a via flight.
    const onward = ['5J', '400', 'MNL', 'NRT', `${day}T0610`, `${day}T0935`, 'Y', 'YLOW'].join(
      '|^@^|',
    );
    const ticket = {
      tn: `IF${regcode.slice(1)}${index + 1}`,
      BS,
      PNR: '',
      onward,
      passenger,
      totalFee: '13899.60',
    };
    // Only the ticket in 'To Deliver' starts out issued, while the others keep an empty PNR.
    return BS === 'To Deliver' ? issueTicket(ticket, 'international') : ticket;
  });

const ticketStore = createTicketStore(samples);
export const { ticketsOf } = ticketStore;

export default [
  action('kzr_ticketing_service/intl_booking_transactions', { sign: 'session' }, ({ member }) => ({
    record: ticketsOf(member),
  })),

  action(
    'kzr_ticketing_service/intl_update_transaction',
    { schema: { requestid: text } },
    ({ member, body }) => {
      const ticket =
        ticketsOf(member).find(({ tn }) => tn === body.requestid) ?? refuse('Ticket not found.');
      // Tickets in the other states, such as one already in 'To Deliver', are refused before
      // issueTicket is called.
      if (!['Charged', 'POSTED'].includes(ticket.BS)) refuse('This booking cannot be confirmed.');
      return { M: `Your ticket has been issued. PNR: ${issueTicket(ticket, 'international').PNR}` };
    },
  ),

  testControl('international/tickets', {}, ({ member }) => ticketStore.addSamples(member)),
];
