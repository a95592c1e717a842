/*
 * Keeps each member's domestic tickets, starting from samples in many states, and serves the list,
 * the update and the rebooking. A rebooking charges the member and sets the status to REBOOK, and
 * a later update issues the ticket again. `ticketsOf` is exported so that a new booking can be
 * added to the same list.
 */
import { daysFromToday } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import type { Member } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { text } from '../core/validators.ts';
import { createTicketStore, issueTicket, type Ticket } from '../shared/flights/tickets.ts';

/**
 * Has the same eight fields, in the same order, as an itinerary from `textsOf`. Flight 561 takes
 * 85 minutes, so it leaves at 0530 and lands at 0655.
 */
const segment = (from: string, to: string, daysAhead: number) => {
  const day = daysFromToday(daysAhead);
  return ['5J', '561', from, to, `${day}T0530`, `${day}T0655`, 'Y', 'YLOW'].join('|^@^|');
};

/**
 * Adds the baggage fields before the commas are replaced, so they get the same separator as the
 * rest.
 */
const people = (...records: string[]) =>
  records.map((record) => `${record},OB:1,RB:0,N:1`.replaceAll(',', '|^@^|')).join('|*|');

/** The first ticket's number ends in 1, that of the last in 9. */
function samples({ regcode }: Member): Ticket[] {
  const lea = 'T:A,TL:2,FN:Lea,LN:Santos,DOB:05/03/1990,S:';
  // A sample's total is 1799.80, so the new fare is 149.80 higher than the old one.
  const repriced = { BS: 'Cancelled', oldTotalFee: '1650.00' };
  // The position decides the ticket number, so a new state belongs at the end.
  const states: Partial<Ticket>[] = [
    { BS: 'Refund Cancelled' },
    { BS: 'FAILED' },
    { ...repriced, rebookingTrial: '0', onward: segment('MNL', 'CEB', -2) },
    { BS: 'POSTED' },
    { ...repriced, BS: 'REBOOK', rebookingTrial: '1' },
    {
      ...repriced,
      rebookingTrial: '0',
      return: segment('CEB', 'MNL', 18),
      passenger: people(lea, 'T:C,TL:4,FN:Paolo,LN:Santos,DOB:17/08/2019,S:'),
    },
    { ...repriced, rebookingTrial: '2' },
    { BS: 'Charged' },
    { BS: 'To Deliver' },
  ];
  return states.map((state, index) => {
    // `state` is spread last so that it can override the defaults above it.
    const ticket = {
      tn: `DF${regcode.slice(1)}${index + 1}`,
      BS: '',
      PNR: '',
      onward: segment('MNL', 'CEB', 14),
      passenger: people(lea),
      totalFee: '1799.80',
      ...state,
    };
    return ticket.BS === 'To Deliver' ? issueTicket(ticket) : ticket;
  });
}

const ticketStore = createTicketStore(samples);
export const { ticketsOf } = ticketStore;

const ticketOf = (member: Member, number: string) =>
  ticketsOf(member).find(({ tn }) => tn === number) ?? refuse('Ticket not found.');

export default [
  action(
    'kzr_ticketing_service/domestic_booking_transactions',
    { sign: 'session' },
    ({ member }) => ({
      record: ticketsOf(member),
    }),
  ),

  action(
    'kzr_ticketing_service/domestic_update_transaction',
    { schema: { requestid: text } },
    ({ member, body }) => {
      const ticket = ticketOf(member, body.requestid);
      // A ticket in another state is answered with its status instead of a refusal.
      if (!['Charged', 'POSTED', 'REBOOK'].includes(ticket.BS))
        return { M: `The status of this booking is "${ticket.BS}".` };
      // With null here, the rebooking request below refuses the ticket, so a rebooking is not
      // repeated after the update.
      if (ticket.BS === 'REBOOK') ticket.rebookingTrial = null;
      return { M: `Your ticket has been issued. PNR: ${issueTicket(ticket).PNR}` };
    },
  ),

  action(
    'kzr_ticketing_service/domestic_rebooking_request',
    { sign: 'transaction', schema: { bookingrequestid: text } },
    ({ member, body }) => {
      const ticket = ticketOf(member, body.bookingrequestid);
      // `rebookingTrial` is a text, so '0' would count as true without `Number`. '0', null and
      // undefined are refused, while '1' and '2' pass.
      if (ticket.BS === 'REBOOK' || !ticket.oldTotalFee || !Number(ticket.rebookingTrial))
        refuse('This ticket cannot be rebooked.');
      // The fares are texts in pesos: 1799.80 - 1650.00 gives 14980 centavos after rounding. The
      // charge is 75 pesos for each passenger and direction, so two people on a round trip pay
      // 30000 centavos.
      debit(member, {
        type: 'domestic flight rebooking',
        amount: Math.round((Number(ticket.totalFee) - Number(ticket.oldTotalFee)) * 100),
        charge: 75_00 * ticket.passenger.split('|*|').length * (ticket.return ? 2 : 1),
      });
      // Set after the debit, so a refused payment leaves the ticket open for another try.
      ticket.BS = 'REBOOK';
      return { M: 'Your rebooking is being processed.' };
    },
  ),

  testControl('domestic/tickets', {}, ({ member }) => ticketStore.addSamples(member)),
];
