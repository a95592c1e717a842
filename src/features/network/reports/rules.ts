import type { PictureName } from '@/core/images';
import { formatMoney, toCentavos } from '@/core/money';
import type { Fields } from '../requests';

type Category = readonly [tile: string, picture: PictureName, tab: string, action: string];

/** The categories of each report, by route name. Each has a tab, and a tile in the menu. */
export const reportGroups = {
  MyPointsItem: [
    ['Network Points', 'points', 'Network Points', 'my_network_points'],
    ['MLM Points', 'points', 'MLM Points', 'my_mlm_points'],
  ],
  NetworkItems: [
    ['My Downlines', 'summary', 'My Downlines', 'my_downlines'],
    ['My Directs', 'directreferrals', 'My Direct Referrals', 'my_direct_referrals'],
    ['My Indirects', 'indirectreferrals', 'My Indirect Referrals', 'my_indirect_referrals'],
  ],
  EarningsItem: [
    ['Network Income', 'networkincome', 'Network Income', 'my_network_income'],
    ['Weekly Network Income', 'sales', 'My Weekly Income', 'my_weekly_income'],
    ['MLM Income', 'mlmincome', 'My MLM Income', 'my_mlm_income'],
    ['Monthly MLM Income', 'sales', 'Monthly MLM Income', 'monthly_mlm_income'],
  ],
  TransactionItem: [
    ['Payout History', 'points', 'My Payout History', 'my_payout_history'],
    ['Claimed GC', 'points', 'My Claimed GC', 'my_claimed_gc'],
    ['Autoquota Report', 'autoquota', 'Autoquota Report', 'autoquota_report'],
  ],
} as const satisfies Record<string, readonly Category[]>;

export type ReportGroup = keyof typeof reportGroups;

type Value = string | number;

const amount = (prefix: string) => (value: Value) =>
  Number.isFinite(toCentavos(value)) ? prefix + formatMoney(value) : String(value);

const number = amount('');
const pesos = amount('PHP ');

const lines: [label: string, field: string, format?: (value: Value) => string][] = [
  ['Account Name', 'accountname'],
  ['Account Type', 'accounttype'],
  ['Type', 'type'],
  ['Position', 'pos'],
  ['Level', 'lvl'],
  ['Entry Date', 'entry_date'],
  ['Personal Rebates', 'personal_rebates', number],
  ['Override Rebates', 'override_rebates', number],
  ['Leadership Bonus', 'leadership_bonus', number],
  ['Direct Income', 'directincome', number],
  ['Indirect Income', 'indirectincome', number],
  ['Pairing Income', 'pairingIncome', number],
  ['Total Income', 'total_income', number],
  ['Total GC', 'totalGC', number],
  ['Previous Network Balance', 'previous_networkbalance', number],
  ['Current Network Balance', 'current_networkbalance', number],
  ['Date', 'date'],
  ['Time', 'time'],
  ['Mode', 'mode'],
  ['Amount', 'amount', pesos],
  ['Amount Converted', 'amountConverted', pesos],
  ['Available Balance Before', 'availableBalanceBefore', pesos],
  ['Available Balance After', 'availableBalanceafter', pesos],
  ['Wenzo', 'wenzo', pesos],
];

/** Leaves out empty fields. The number 0 counts as empty, the text "0" does not. */
export function reportRows(record: Fields) {
  const fields: Fields = { ...record, regcode: record.regcode || record.reg_code };
  return [['Regcode', 'regcode'] as const, ...lines].flatMap(([label, field, format = String]) => {
    const value = fields[field];
    return value ? [[label, format(value)] as const] : [];
  });
}
