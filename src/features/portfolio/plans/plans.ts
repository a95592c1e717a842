import type { Row } from '@/components/lists/DetailRows';
import type { ColorName } from '@/core/colors';
import { toIsoDay } from '@/core/dates';
import { requests } from '../requests';
import type { LedgerRecord } from './ledger';

const StatusColours = new Map<string | undefined, ColorName>([
  ['Active', 'blue1'],
  ['Pending', 'statusColor2'],
  ['Matured', 'statusColor4'],
  ['Completed', 'statusColor1'],
  ['On-Hold', 'red1'],
]);

const inPesos = { prefix: 'PHP ' };

const dateRows = (item: LedgerRecord): Row[] => [
  ['Processed Date', item.posting_time, 'date'],
  ['Maturity Date', item.maturity_date, 'date'],
];

const statusRows = (item: LedgerRecord, color?: ColorName): Row[] => [
  ['Status', item.status, { color }],
  ['Maturity Status', item.maturity_status, { color }],
];

export const plans = {
  Sefto: {
    computation: requests.SeftoMaturityComputation,
    payIn: requests.SeftoPayIn,
    ledger: requests.SeftoTransactions,
    minimum: 'Minimum amount is P1,000.00',
    maturity: 'Yearly',
    termsAlert: 'Error',
    reportRows: (item: LedgerRecord): Row[] => [
      ['Amount', item.amount],
      ...dateRows(item),
      ['Total Earnings', item.earn_amount, inPesos],
      ...statusRows(item, StatusColours.get(item.status) ?? 'gray05'),
    ],
    payout: {
      request: requests.SeftoPayOut,
      route: 'SeftoSummary',
      heading: 'PAYOUT OPTION',
      button: 'Submit',
      rows: (item: LedgerRecord): Row[] => [
        ['Tracking No:', item.tracking_no],
        ['Amount', item.amount],
        ['Maturity Type', item.maturity_type],
        ...dateRows(item),
        ['Total Earnings', item.earn_amount, inPesos],
      ],
    },
  },
  Ravenholt: {
    computation: requests.RavenholtMaturityComputation,
    payIn: requests.RavenholtPayIn,
    ledger: requests.RavenholtTransactions,
    minimum: 'Minimum amount is P50,000.00',
    maturity: 'Yearly (2 years minimum)',
    termsAlert: 'Error!',
    reportRows: (item: LedgerRecord): Row[] => [
      ['Amount', item.amount, inPesos],
      ['Maturity Type', item.maturity_type],
      ...dateRows(item),
      ...statusRows(item),
      ['Total Earnings', item.earn_amount, inPesos],
    ],
    payout: {
      request: requests.RavenholtPayOut,
      route: 'RavenholtPayout',
      heading: 'Payout Options',
      button: 'Confirm',
      rows: (item: LedgerRecord): Row[] => [
        ['Tracking Number', item.tracking_no],
        ['Amount', item.amount],
        ['Maturity Type', item.maturity_type],
        ['Processed Date', toIsoDay(item.posting_time)],
        ['Maturity Date', toIsoDay(item.maturity_date)],
        ['Total Earning', item.earn_amount],
      ],
    },
  },
} as const;

export type PlanName = keyof typeof plans;
