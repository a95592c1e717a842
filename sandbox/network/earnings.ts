/*
 * Serves the network dashboard, its reports and the conversion of income into wallet money.
 * dashboardTotals and newestRecords feed the dashboard, and the reports table maps each action to
 * a function that returns its lines, which the route then filters by date. incomeOf holds the
 * state that changes: convert lowers a balance there and adds a payout, so the next dashboard,
 * balance and payout history show it. Most other figures are fixed samples.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { downlinesOf, fullName, networkPosition } from '../core/downlines.ts';
import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { credit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { mobileAction } from '../core/routes.ts';
import { day, email, money, oneOf, optional, text } from '../core/validators.ts';
import { directsOf, indirectsOf } from './tree.ts';

type Line = Record<string, string | number>;

/**
 * The income in centavos that a member can still convert to the wallet, and the earlier payouts.
 */
const incomeOf = perMember(() => ({ network: 100_000, mlm: 245_050, payouts: [] as Line[] }));

const daysAgo = (days: number) => manilaDateTime(new Date(Date.now() - days * 86_400_000));

/**
 * Incomes are kept in centavos but shown in pesos, so 100000 for the network becomes "1000".
 */
const dashboardTotals = (member: Member) => ({
  network_fund_avail: String(incomeOf(member).network / 100),
  mlm_fund_avail: formatPesos(incomeOf(member).mlm),
  gc_avail: '500',
  network_fund_current: '12750',
  mlm_fund_current: '830.25',
  gc_current: '1500',
  ms_today: '1500',
  dr_today: '500',
  ind_today: '50',
  mlm_today: '120.75',
  unilevel: '36.5',
  downlines: downlinesOf(member).length,
  directs: directsOf(member).length,
  kesto: 0,
  personal_purchase: '2400',
  group_sales: '18600',
});

const person = (member: Member) => ({
  reg_code: member.regcode,
  accountname: fullName(member),
  entry_date: manilaDateTime(networkPosition(member).since),
});

/** The newest record of each kind, by the `action` with which the app asks for it. */
function newestRecords(member: Member): Record<string, Line | undefined> {
  const totals = dashboardTotals(member);
  const earning = (TYPE: string, amount: string, more?: Line) => ({
    TYPE,
    amount,
    entry_date: manilaDateTime(),
    ...more,
  });
  // The points are a twentieth of the amount: "2400" gives 120 and "18600" gives 930.
  const purchase = (total_amount: string) => ({
    trackingno: 'SH00004817',
    total_amount,
    total_pv: Number(total_amount) / 20,
    payment_type: 'Wallet',
    date_purchased: manilaDateTime(),
  });
  const dealer = { account_type: 'GLOBAL DEALER', TYPE: 'Paid' };
  const tracked = { trackno: 'ML00002291' };
  // A member with nobody below gets undefined here, and the record built from it is then undefined
  // as well.
  const [below] = downlinesOf(member);
  const [direct] = directsOf(member);
  // Kinds without a record still keep their key, because the route tells an unknown action from
  // one without data by whether the key exists.
  return {
    network_earnings: earning('Network', totals.network_fund_current),
    mlm_earnings: earning('MLM', totals.mlm_fund_current, tracked),
    gc_earnings: earning('Gift check', totals.gc_current, tracked),
    match_sales: earning('Match sales', totals.ms_today),
    direct: earning('Direct referral', totals.dr_today),
    indirect: earning('Indirect referral', totals.ind_today),
    mlm: earning('MLM', totals.mlm_today, tracked),
    unilevel: earning('Unilevel', totals.unilevel, {
      createdAt: manilaDateTime(),
      trackingno: 'UL00000734',
    }),
    downline: below && { ...person(below.member), ...dealer, pos: below.side, lvl: below.level },
    directs: direct && { ...person(direct), ...dealer },
    kestodirects: undefined,
    personal_purchase: purchase(totals.personal_purchase),
    group_sales: purchase(totals.group_sales),
  };
}

/**
 * Makes a report function from a function for one line. It yields five lines, three from today,
 * one from 3 days ago and one from 40, with times running from 1 to 5. The weekly filter therefore
 * drops the last one.
 */
const sampleLines = (line: (times: number) => Line) => (member: Member) =>
  [0, 0, 0, 3, 40].map((days, index) => ({
    regcode: member.regcode,
    entry_date: daysAgo(days),
    ...line(index + 1),
  }));

const dealers = (members: Member[]) =>
  members.map((each) => ({ ...person(each), accounttype: 'GLOBAL DEALER' }));

/**
 * The total has to match its parts: for times = 2 these are 1000 + 100 + 1500 = 2600, the same as
 * 550 * 2 + 1500.
 */
const networkIncome = sampleLines((times) => ({
  directincome: 500 * times,
  indirectincome: 50 * times,
  pairingIncome: 1500,
  total_income: 550 * times + 1500,
}));

const mlmIncome = sampleLines((times) => ({
  personal_rebates: 120.75 * times,
  override_rebates: 36.5,
  leadership_bonus: 0,
}));

/**
 * The keys are also the list of actions that the requirements route accepts, so a new report needs
 * only an entry here.
 */
const reports: Record<string, (member: Member) => Line[]> = {
  my_network_points: sampleLines((times) => ({ type: 'Pairing', pos: times % 2 ? 'L' : 'R' })),
  my_mlm_points: sampleLines((times) => ({ type: 'Purchase', amount: 1200 * times })),
  my_downlines: (top) =>
    downlinesOf(top).map(({ member, side, level }) => ({
      ...person(member),
      pos: side,
      lvl: level,
    })),
  my_direct_referrals: (member) => dealers(directsOf(member)),
  my_indirect_referrals: (member) => dealers(indirectsOf(member)),
  my_network_income: networkIncome,
  my_weekly_income: networkIncome,
  my_mlm_income: mlmIncome,
  monthly_mlm_income: mlmIncome,
  // Read at each request, so that payouts made since the start are included.
  my_payout_history: (member) => incomeOf(member).payouts,
  my_claimed_gc: sampleLines(() => ({ mode: 'Shop', totalGC: 500 })),
  autoquota_report: sampleLines((times) => ({ mode: 'Automatic', amount: 300 * times })),
};

/**
 * Moves income to the wallet, with all amounts in centavos. A payout_type of 1 converts the
 * network income and 2 the MLM income. Both checks come before any change, so a refused request
 * leaves the balances alone.
 */
function convert(member: Member, kind: 'network' | 'mlm', amount: number) {
  const income = incomeOf(member);
  const before = income[kind];
  if (amount < 10_000) refuse('The minimum amount is PHP 100.00.');
  if (amount > before) refuse('Insufficient balance.');
  // Network income pays out nine tenths less PHP 25.00, while MLM income is paid in full. The
  // minimum of 10000 gives 9000 - 2500 = 6500, so the result stays positive.
  const paid = kind === 'network' ? Math.round((amount * 9) / 10) - 2500 : amount;
  // The wallet is credited first; if that throws, the income is not reduced and no payout is
  // listed.
  const { trackingNumber } = credit(member, { type: `${kind} income`, amount: paid });
  // The full amount leaves the income, not just the part that was paid.
  income[kind] -= amount;
  // Added at the front to keep the newest payout first. Converting 10000 from the initial network
  // income records 100000 before and 90000 after, formatted as pesos.
  income.payouts.unshift({
    regcode: member.regcode,
    entry_date: manilaDateTime(),
    mode: 'CorvanePay',
    amount: formatPesos(amount),
    amountConverted: formatPesos(paid),
    availableBalanceBefore: formatPesos(before),
    availableBalanceafter: formatPesos(income[kind]),
  });
  return { M: `PHP ${formatPesos(paid)} was added to your wallet.`, TN: trackingNumber };
}

const phone = { dev_id: text };
const retailer = { ...phone, session: text, trackno: oneOf(settings.buyCodeTracking) };

export default [
  mobileAction(
    'kzr_network_dashboard/fetch_network_dashboard',
    { sign: 'session', schema: { ...phone, action: text } },
    ({ member, body: { action } }) => {
      // The totals are not among the records below, so this action has to be answered before the
      // lookup.
      if (action === 'network_dashboard') return dashboardTotals(member);
      const all = newestRecords(member);
      // Checking for an own key also refuses names that every object inherits, such as "toString".
      if (!Object.hasOwn(all, action)) refuse('Invalid action.');
      // A known kind without a record, which kestodirects always is, ends in a refusal of its own.
      return { regcode: member.regcode, ...(all[action] ?? refuse('No existing data')) };
    },
  ),
  mobileAction(
    'kzr_network_dashboard/fetch_network_requirements',
    {
      sign: 'session',
      schema: {
        ...phone,
        action: oneOf(...Object.keys(reports)),
        datefrom: day,
        dateto: day,
        filtertype: optional(oneOf('WEEKLY', 'LIFETIME', 'RANGE')),
      },
    },
    ({ member, body: { action, datefrom, dateto, filtertype = 'RANGE' } }) => {
      // The week is today and the six days before it. Dates are compared as text, which works only
      // while they are written with the year first and in equal length.
      const [from, to] = {
        RANGE: [datefrom, dateto],
        WEEKLY: [daysAgo(6).slice(0, 10), manilaDateTime()],
        LIFETIME: ['', manilaDateTime()],
      }[filtertype];
      return rawReply(
        reports[action](member).filter(({ entry_date }) => {
          // The time is cut off so that lines from the last day still count: a bare date is not
          // greater than an end that is the same date, with or without a time after it.
          const entered = String(entry_date).slice(0, 10);
          return entered >= from && entered <= to;
        }),
      );
    },
  ),

  mobileAction('kzr_network_service/network_income', { schema: phone }, ({ member }) => ({
    availablebalance: formatPesos(incomeOf(member).network),
    cPoints: formatPesos(member.wallets.Wallet),
    availablegc: '1',
    gcPoints: '500.00',
  })),
  mobileAction('kzr_network_service/network_MLM_income', { schema: phone }, ({ member }) => ({
    avalaible_MLM_fund: formatPesos(incomeOf(member).mlm),
    current_MLM_fund: '830.25',
  })),
  mobileAction(
    'kzr_network_service/network_income_convert',
    {
      sign: 'transaction',
      schema: { ...phone, amount: money, payout_type: oneOf(1, 2), claimant: oneOf('') },
    },
    ({ member, body }) => convert(member, body.payout_type === 1 ? 'network' : 'mlm', body.amount),
  ),

  mobileAction(
    'kzr_buycodes/new_buycodes_regcode_listing',
    { sign: 'session', schema: retailer },
    () => undefined,
  ),
  mobileAction(
    'kzr_buycodes/share_retailer_regcode',
    { sign: 'session', schema: { ...retailer, email } },
    () => undefined,
  ),
];
