import { formatMoney, toCentavos } from '@/core/money';
import type { Fields } from '../requests';

export const availableEarnings = 'Available Earnings';

type Figure = [name: string, field: string, action: string, shown?: 'count'];

const earnings = (suffix: string): Figure[] => [
  ['Network Earnings', `network_fund_${suffix}`, 'network_earnings'],
  ['MLM Earnings', `mlm_fund_${suffix}`, 'mlm_earnings'],
  ['GC', `gc_${suffix}`, 'gc_earnings'],
];

const sections: Record<string, Figure[]> = {
  [availableEarnings]: earnings('avail'),
  'Current Earnings': earnings('current'),
  'Today’s Earnings': [
    ['Match Sales', 'ms_today', 'match_sales'],
    ['Direct Referrals', 'dr_today', 'direct'],
    ['Indirect Referrals', 'ind_today', 'indirect'],
    ['MLM', 'mlm_today', 'mlm'],
    ['Unilevel', 'unilevel', 'unilevel'],
  ],
  'Today’s Network Activity': [
    ['Downlines', 'downlines', 'downline', 'count'],
    ['Directs', 'directs', 'directs', 'count'],
    ['Kesto Directs', 'kesto', 'kestodirects', 'count'],
    ['Personal Purchase', 'personal_purchase', 'personal_purchase'],
    ['Group Sales', 'group_sales', 'group_sales'],
  ],
};

const pesos = (value: Fields[string]) =>
  `P ${formatMoney(Number.isFinite(toCentavos(value)) ? value : 0)}`;

export const dashboardData = (body: Fields) =>
  Object.entries(sections).map(([title, figures]) => ({
    title,
    data: figures.map(([name, field, action, shown]) => ({
      name,
      action,
      amount: shown === 'count' ? String(body[field] ?? '') : pesos(body[field]),
    })),
  }));

type Line = [label: string, field: string];

const entryDate: Line = ['Entry Date', 'entry_date'];
const accountName: Line = ['Account Name', 'accountname'];
const accountType: Line = ['Account Type', 'account_type'];
const earning: Line[] = [['Regcode', 'regcode'], ['Type', 'TYPE'], ['Amount', 'amount'], entryDate];
const tracked: Line[] = [...earning, ['Tracking Number', 'trackno']];
const purchase: Line[] = [
  ['Tracking Number', 'trackingno'],
  ['Total Amount', 'total_amount'],
  ['Total PV', 'total_pv'],
  ['Payment Type', 'payment_type'],
  ['Date Purchased', 'date_purchased'],
];

const lines: Record<string, Line[] | undefined> = {
  network_earnings: earning,
  match_sales: earning,
  direct: earning,
  indirect: earning,
  mlm_earnings: tracked,
  gc_earnings: tracked,
  mlm: tracked,
  unilevel: [
    ...earning,
    ['createdAt', 'createdAt'],
    ['Amount', 'amount'],
    ['Tracking Number', 'trackingno'],
  ],
  downline: [
    ['Regcode', 'reg_code'],
    accountName,
    ['Position', 'pos'],
    ['Level', 'lvl'],
    accountType,
    ['Type', 'TYPE'],
    entryDate,
  ],
  directs: [['Regcode', 'reg_code'], accountName, accountType, ['TYPE', 'TYPE'], entryDate],
  kestodirects: [['Regcode', 'regcode'], accountName, ['Points', 'points'], accountType, entryDate],
  personal_purchase: purchase,
  group_sales: purchase,
};

/** Returns the labelled details of a record. A reply without `regcode` has no record. */
export const responseData = (action: string, body: Fields = {}) =>
  body.regcode
    ? (lines[action] ?? []).map(
        ([label, field]) => [label, body[field], { emptyText: '' }] as const,
      )
    : [];
