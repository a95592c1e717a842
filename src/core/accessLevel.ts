/*
 * Decides whether a menu service is open to an account. On loading, the two flag tables and the
 * list of open names become one map from menu name to rule; a check looks up the name and runs its
 * rule on the account's flags. The tables differ in their answer for a missing or falsy flag:
 * closed for the first, open for the second. One combination of name and category is decided
 * before the map, and an entry with a parent service needs both to be open.
 */
import type { AccessFlags } from './session';

/**
 * Access flags, each with the menu names of the services that it opens. Most new services belong
 * here.
 */
const closedByDefault = {
  buy_load: ['Buy Load'],
  regular_load: ['Regular Load'],
  special_load: ['Special'],
  prepaid_card: ['Prepaid'],
  etisalat_load: ['Etisalat'],
  uae_load: ['UAE'],
  qar_load: ['QATAR'],
  sgd_load: ['SGD'],
  hkd_load: ['HKD'],
  ding_load: ['International/UAE'],
  send_money: ['Send Money'],
  wenzo_convert_to_loadfund: ['Convert to Load Fund'],
  wenzo_to_wenzo: ['Send to CorvanePay'],
  smartmoney_send: ['CorvanePay to Maya'],
  gcash_send: ['GCash'],
  paymaya_send: ['PayMaya'],
  wenzo_padala_send: ['CorvanePay Padala'],
  wenzo_cebuana_send: ['Cebuana'],
  forex_rate: ['Forex Rates'],
  sgd_fund: ['SGD Fund'],
  qatar_fund: ['Qatar Fund'],
  hkd_fund: ['HKD Fund'],
  aed_fund: ['AED Fund'],
  myr_fund: ['MYR Fund'],
  wenzo_conversion: ['Wenzo Conversion'],
  wenzo_padala_payout: ['Corvane Padala'],
  tolvo_cashout: ['Tolvo Cash-Out'],
  iremit_payout: ['IRemit'],
  bills_payment: ['Bills'],
  cash_in: ['Cash In', 'Wenzopay Gateway'],
  fund_request: ['Online Banking', 'Wallets'],
  wenzo_reload_thru_dragonpay: ['Recent Transaction', 'QRPH'],
  debit_xendit: ['Debit Card', 'Debit/Credit Card'],
  paynamics_wallet: ['E-wallet'],
  paynamics_gcash: ['Gcash'],
  paynamics_maya: ['Maya'],
  paynamics_shopee: ['ShopeePay'],
  paynamics_grab: ['GrabPay'],
  paynamics_coins: ['Coins'],
  direct_referrals: ['My Direct Referrals'],
  indirect_referrals: ['My Indirect Referrals'],
  network_income: ['Network Income'],
  mlm_income: ['MLM Income'],
  auto_quota: ['Auto Quota'],
  quota_report: ['Quota Report'],
  insurance: ['Insurance'],
  pai_insurance: ['Personal Accident'],
  ctpl_insurance: ['CTPL Insurance'],
  prepaid_health: ['Prepaid Health'],
  maxicare_insurance: ['Maxicare'],
  fpg_insurance: ['FPG'],
  malayan_insurance: ['Malayan', 'Malayan V2'],
  domestic_flight: ['Flights', 'Domestic', 'Search Flight', 'Markup', 'Issue Ticket'],
  international_flight: ['Book Flight', 'Courier', 'Courier History'],
  corvane_shop: ['Corvane Shop'],
  mlm_shop: ['MLM Product Selling'],
  seller_portal: ['Market Place'],
};

/** Services that their access flag can't close: they are open even if it is `false`. */
const openByDefault = {
  xendit_cashout: ['Credit to Bank'],
  npn_load: ['International/SGD', 'International/MYR'],
  tolvo_send: ['Tolvo Cash-In'],
  forex_wenzo_transfer: ['Forex Corvane Transfer'],
  wenzo_padala: ['Wenzo Padala', 'Wallet Top Up', 'Credit To Bank'],
  remittance_transactions: ['Remittance Transactions'],
  network_service: ['Network', 'My Vouchers'],
  network_dashboard: ['Network Dashboard'],
  genealogy: ['Genealogy'],
  network_report: ['My Network Reports'],
  earnings_reports: ['My Earnings Reports'],
  my_points: ['My Points'],
  network_transaction: ['My Transaction'],
  chat: ['Members', 'Chat'],
  buy_codes: ['Buy Codes'],
  account: ['Account'],
  shop: ['Shop'],
  my_purchases: ['My Purchases'],
  inventory_reports: ['Transaction Reports'],
};

/**
 * No flag is read for these names, so they are open even to an account without flags.
 */
const alwaysOpen = [
  'Remittance',
  'Cash Out',
  'Need Help?',
  'Portfolio',
  'Valtro',
  'Sefto',
  'Ravenholt',
  'Ravenholt Property',
  'Dashboard',
  'AirBNB',
  'Hotel',
  'Rider Services',
  'Bank to Bank',
];

type Rule = (flags: AccessFlags) => unknown;

/**
 * Names must be unique across the lists, because a later entry replaces an earlier one with the
 * same name.
 */
const rules = new Map<string, Rule>([
  ...alwaysOpen.map((name): [string, Rule] => [name, () => true]),
  ...rulesFrom(closedByDefault, false),
  ...rulesFrom(openByDefault, true),
  ['Western Union', (flags) => flags.western_union_send || flags.western_union_payout || false],
]);

/**
 * Must stay a function declaration: `rules` calls it above this point while the module loads. It
 * makes one rule for each menu name, so `cash_in` yields two that read the same flag. With the
 * fallback `false`, a flag of 2 gives 2, and 0 or a missing flag gives `false`.
 */
function rulesFrom(table: Record<string, string[]>, fallback: boolean) {
  return Object.entries(table).flatMap(([flag, names]) =>
    names.map((name): [string, Rule] => [name, (flags) => flags[flag] || fallback]),
  );
}

/**
 * Whether the account may open a service, by its name in the menu. Returns `true`, `false` or the
 * flag's own value: the home screen's tiles need exactly `true`, all other checks any truthy value.
 */
export function AccessLevel(name: string, flags: AccessFlags, category?: string): unknown {
  // Here `cash_in` doesn't count: an account with just that flag gets `false`. Other names in this
  // category use their normal rule.
  if (category === 'BankToBank' && name === 'Cash In') return flags.ubx_cash_in || false;
  // A name without a rule is closed. The lookup is exact, including upper and lower case.
  return rules.get(name)?.(flags) ?? false;
}

type Entry = { name: string; category?: string; parentService?: string };

/**
 * The parent is checked without the category. If it is closed, the result is `false` whatever the
 * entry's own flag says; otherwise the entry's own answer is returned, which may be a flag value
 * such as 2.
 */
export const serviceAccess = ({ name, category, parentService }: Entry, flags: AccessFlags) =>
  (parentService === undefined || AccessLevel(parentService, flags)) &&
  AccessLevel(name, flags, category);
