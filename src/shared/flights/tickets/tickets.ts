import type { ColorName } from '@/core/colors';
import { parseNamedFields, readRecords } from '../delimited';

type Text = string | null;

/**
 * A ticket as the server sends it. In the last two fields, `null` and a missing value mean
 * different things.
 */
export type IssuedTicket = {
  tn: string;
  /** The booking's status. */
  BS?: Text;
  PNR?: Text;
  onward?: Text;
  /** Only on round trips. */
  return?: Text;
  passenger?: Text;
  totalFee?: string | number | null;
  /** Set once the fare was repriced. */
  oldTotalFee?: string | number | null;
  /** "0" once rebooking has reached its limit. */
  rebookingTrial?: Text;
};

export const isRoundTrip = (ticket: IssuedTicket) => ticket.return !== undefined;

export const isRepriced = ({ oldTotalFee, rebookingTrial }: IssuedTicket) =>
  oldTotalFee !== undefined && rebookingTrial !== null;

/** The first flight of a ticket's outbound or return trip. */
export function segmentOf(text?: Text) {
  const [carrier, number, origin, destination, departure, arrival]: (string | undefined)[] =
    readRecords(text)[0] ?? [];
  return { carrier, number, origin, destination, departure, arrival };
}

export const passengersOf = (ticket: IssuedTicket) =>
  readRecords(ticket.passenger).map(parseNamedFields);

export type TicketTab = { title: string; test: (ticket: IssuedTicket) => boolean };

const hasFailed = ({ BS }: IssuedTicket) => String(BS).toLowerCase() === 'failed';

export const ticketTabs: readonly TicketTab[] = [
  { title: 'All', test: () => true },
  { title: 'Completed', test: ({ BS }) => BS === 'To Deliver' },
  { title: 'Check Status', test: ({ BS }) => BS === 'Charged' },
  { title: 'Verify', test: ({ BS }) => BS === 'POSTED' },
  { title: 'Rebooked', test: ({ BS, oldTotalFee }) => BS === 'REBOOK' && oldTotalFee !== null },
  { title: 'Failed', test: hasFailed },
  { title: 'Cancelled', test: ({ BS, oldTotalFee }) => BS === 'Cancelled' && oldTotalFee !== null },
  { title: 'Refund Cancelled', test: ({ BS }) => BS === 'Refund Cancelled' },
];

type StatusStyle = { label?: string; row: ColorName; ink: ColorName; fill: ColorName };

const red: StatusStyle = { row: 'red1', ink: 'red1', fill: 'blush' };
const plain: StatusStyle = { row: 'text11', ink: 'text11', fill: 'white' };

const statusStyles = new Map<unknown, StatusStyle>([
  ['To Deliver', { row: 'green03', ink: 'green03', fill: 'green05' }],
  ['POSTED', { label: 'VERIFY STATUS', row: 'blue1', ink: 'blue1', fill: 'blue3' }],
  ['Charged', { label: 'CHECK STATUS', row: 'blue1', ink: 'text16', fill: 'bg9' }],
  ['REBOOK', { row: 'red1', ink: 'blue1', fill: 'blue3' }],
  ['Cancelled', red],
  ['Refund Cancelled', red],
]);

/**
 * The label of a ticket's status, the colour of its text in a list (`row`), and the colours of its
 * box on the ticket's page.
 */
export const statusOf = (ticket: IssuedTicket) => ({
  label: String(ticket.BS ?? '').toUpperCase(),
  ...(statusStyles.get(ticket.BS) ?? (hasFailed(ticket) ? red : plain)),
});
