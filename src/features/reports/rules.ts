import { formatDate } from '@/core/dates';
import { formatMoney, sumAmounts, toCentavos } from '@/core/money';
import { capitalized } from '@/core/text';

type Amount = number | string | null;

export type ReportRow = {
  transType?: string;
  trackingNumber?: string;
  createdAt?: string;
  amount?: Amount;
  charge?: Amount;
  income?: Amount;
  balanceBefore?: Amount;
  balanceAfter?: Amount;
};

export function labelOf({ transType = '', balanceBefore, balanceAfter }: ReportRow): string {
  const change = toCentavos(balanceAfter) - toCentavos(balanceBefore);
  if (transType === 'wenzo to wenzo' && change < 0) return 'Send money';
  if (transType === 'wenzo to wenzo' && change > 0) return 'Receive money';
  return capitalized(transType);
}

/** Amount plus charge. Empty if the amount is missing or either is not a number. */
export function totalOf({ amount, charge }: ReportRow): string {
  const total = String(amount ?? '').trim() === '' ? Number.NaN : sumAmounts(amount, charge);
  return Number.isFinite(total) ? formatMoney(total) : '';
}

export function detailsOf(row: ReportRow): string {
  const isTicket = row.transType === 'ticketing';
  const lines: [string, Amount | undefined][] = [
    ['Tracking Number', row.trackingNumber],
    ['Transaction Type', row.transType],
    ['Date & Time', formatDate(row.createdAt, 'YYYY-MM-DD hh:mm:ss A')],
    [isTicket ? 'Base Fare' : 'Amount', row.amount],
    ['Charge', isTicket ? undefined : row.charge],
    ['Income', !isTicket && toCentavos(row.income) > 0 ? row.income : undefined],
    ['Total Amount', totalOf(row)],
    ['Balance Before', row.balanceBefore],
    ['Balance After', row.balanceAfter],
  ];
  return lines
    .filter(([, value]) => (value ?? '') !== '')
    .map(([label, value]) => `${label}: ${value}`)
    .join('\n');
}
