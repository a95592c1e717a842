import type { ColorName } from '@/core/colors';
import { parseNamedFields, readRecords } from '../delimited';

type Text = string | null;

/**
 * A ticket as the server sends it. In `oldTotalFee` and `rebookingTrial`, `null` and a missing
 * value mean different things.
 */
export type IssuedTicket = {
  tn: string;
  /** The booking's status, such as "To Deliver" or "Charged". */
  BS?: Text;
  PNR?: Text;
  onward?: Text;
  /** Only round trips have this field. */
  return?: Text;
  passenger?: Text;
  totalFee?: string | number | null;
  /** The total before the flight was repriced; missing if it never was. */
  oldTotalFee?: string | number | null;
  /** "0" once rebooking has reached its limit. */
  rebookingTrial?: Text;
};

/** The message after a status check whose reply has none. */
export const statusChecked = 'We have checked the status of this ticket.';

export const isRoundTrip = (ticket: IssuedTicket) => ticket.return !== undefined;

export const isRepriced = ({ oldTotalFee, rebookingTrial }: IssuedTicket) =>
  oldTotalFee !== undefined && rebookingTrial !== null;

/** The first flight of a ticket's onward or return trip. */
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

type StatusStyle = {
  label?: string;
  rowColor: ColorName;
  textColor: ColorName;
  backgroundColor: ColorName;
};

const red: StatusStyle = { rowColor: 'red1', textColor: 'red1', backgroundColor: 'blush' };
const plain: StatusStyle = { rowColor: 'text11', textColor: 'text11', backgroundColor: 'white' };

const statusStyles = new Map<unknown, StatusStyle>([
  ['To Deliver', { rowColor: 'green03', textColor: 'green03', backgroundColor: 'green05' }],
  [
    'POSTED',
    { label: 'VERIFY STATUS', rowColor: 'blue1', textColor: 'blue1', backgroundColor: 'blue3' },
  ],
  [
    'Charged',
    { label: 'CHECK STATUS', rowColor: 'blue1', textColor: 'text16', backgroundColor: 'bg9' },
  ],
  ['REBOOK', { rowColor: 'red1', textColor: 'blue1', backgroundColor: 'blue3' }],
  ['Cancelled', red],
  ['Refund Cancelled', red],
]);

/** `rowColor` is for a status without a box; the other colours are for a status in a box. */
export const statusOf = (ticket: IssuedTicket) => ({
  label: String(ticket.BS ?? '').toUpperCase(),
  ...(statusStyles.get(ticket.BS) ?? (hasFailed(ticket) ? red : plain)),
});
