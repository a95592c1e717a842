import { toIsoDay } from '@/core/dates';
import { contains } from '@/core/text';

/** One pay-in, as its plan's ledger lists it. */
export type LedgerRecord = {
  id: string;
  tracking_no?: string;
  amount?: string;
  maturity_type?: string;
  posting_time?: string;
  status?: string;
  earn_amount?: string;
  maturity_date?: string;
  maturity_status?: string;
};

/** What the server says of a pay-in or a payout: its message and its tracking number. */
export type Completion = { M?: string; TN?: string };

export const payoutOptions = {
  WITHDRAW: 'Withdraw Principal + Interest',
  REINVEST: 'Withdraw Interest',
};

export type PayoutType = keyof typeof payoutOptions;

export const statuses = ['All', 'Active', 'Pending', 'Matured', 'Completed', 'On-Hold'];

export type Filters = { search: string; status: string; from: string; to: string };

export const noFilters: Filters = { search: '', status: 'All', from: '', to: '' };

/** The dates count only together. */
export const filtered = (ledger: readonly LedgerRecord[], { search, status, from, to }: Filters) =>
  ledger.filter((record) => {
    const day = toIsoDay(record.posting_time);
    return (
      contains(record.tracking_no, search) &&
      (!from || !to || (from <= day && day <= to)) &&
      (status === 'All' || contains(record.status, status))
    );
  });

export const canPayOut = ({ status, maturity_status }: LedgerRecord) =>
  status === 'ACTIVE' && maturity_status === 'MATURE';
