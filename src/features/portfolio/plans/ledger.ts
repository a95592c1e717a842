import { toIsoDay } from '@/core/dates';
import { contains } from '@/core/text';

/** A pay-in to a plan. */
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

/** The reply to a pay-in or payout: message and tracking number. */
export type Completion = { M?: string; TN?: string };

export const payoutOptions = {
  WITHDRAW: 'Withdraw Principal + Interest',
  REINVEST: 'Withdraw Interest',
};

export type PayoutType = keyof typeof payoutOptions;

export const statuses = ['All', 'Active', 'Pending', 'Matured', 'Completed', 'On-Hold'];

export type Filters = { search: string; status: string; from: string; to: string };

export const noFilters: Filters = { search: '', status: 'All', from: '', to: '' };

/** The date filter needs both dates. */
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
