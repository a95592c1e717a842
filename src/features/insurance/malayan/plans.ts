import { recordsIn } from '@/core/api/recordsIn';
import type { StringOrNumber } from '../requests';
import type { PolicyRow, SelectedPolicy } from './senders';

export const heading = 'Malayan Personal Accident';

const planSums = ['100K', '60K', '50K', '40K', '25K'];

export type PlanOption = { option_id: string; option_name: string };

/** A higher number of options is a mistake of the server, and would freeze the page. */
const maxOptions = 100;

/** Shows four options until the server has sent their number. */
export const planOptions = (count = 4): PlanOption[] =>
  Array.from({ length: Math.min(count, maxOptions) }, (_, index) => ({
    option_id: String(index + 1),
    option_name: `Option ${index + 1}${planSums[index] ? `: Plan ${planSums[index]}` : ''}`,
  }));

export const optionCard = (label: string) => ({ picture: 'malayanicon2' as const, label });

type Table = (option?: StringOrNumber) => number;

const table =
  (defaultAmount: number, exceptions: Record<number, number | undefined>): Table =>
  (option) =>
    exceptions[Number(option)] ?? defaultAmount;

/** Fixed details of each option. `benefitsOf` prefers the benefits that the server sends. */
export const MalayanBenefitTables = {
  getADD: table(100_000, { 2: 60_000, 3: 40_000 }),
  getBA: table(10_000, { 2: 6000, 3: 4000 }),
  getPremium: table(85, { 2: 75, 3: 50, 4: 60 }),
  getPeriodOfCoverLabel: (option?: StringOrNumber) =>
    Number(option) === 4 ? '6(Months)' : '1(Year)',
};

type Benefit = { label: string; amount?: StringOrNumber };

function getBenefitTableRows(option: StringOrNumber): Benefit[] {
  const death = MalayanBenefitTables.getADD(option);
  const burial = MalayanBenefitTables.getBA(option);
  return [
    { label: 'Accidental Death', amount: death },
    { label: 'Total Permanent Disability (accidental cause)', amount: death },
    { label: 'Dismemberment and/or Disablement (accidental cause)', amount: death },
    { label: 'Burial Expenses Benefit (following accidental death)', amount: burial },
    { label: 'Motorcycling cover (following accidental death)', amount: death },
    { label: 'Fire Cash Assistance', amount: burial },
  ];
}

const monthsOf = ({ duration }: PolicyRow) => Number(duration) || 0;

/** The benefits and duration of the longest policy in the list. */
export function benefitsOf(option: StringOrNumber, rows: PolicyRow[] = []) {
  const longest = Math.max(...rows.map(monthsOf));
  const shown = rows.find((row) => monthsOf(row) === longest);
  const listed = recordsIn(shown?.option?.coverages)
    .sort((a, b) => Number(a.id) - Number(b.id))
    .map(({ coverage_name, amount }): Benefit => ({ label: coverage_name, amount }));
  return {
    benefits: listed.length ? listed : getBenefitTableRows(option),
    duration: shown && longest,
  };
}

export const periods = [
  { months: 3, name: 'Quarterly' },
  { months: 6, name: 'Semi-Annual' },
  { months: 12, name: 'Annual' },
];

/** The periods for which the server lists a policy. Of several for one period, the last counts. */
export const periodsOffered = (rows: PolicyRow[] = []) =>
  periods.flatMap((period) =>
    rows
      .filter((row) => monthsOf(row) === period.months)
      .slice(-1)
      .map((row) => ({ ...period, row })),
  );

export const policyOf = (row: PolicyRow, option_number: string): SelectedPolicy => ({
  policyRowId: row.id,
  duration: monthsOf(row),
  policynumber: row.policynumber ?? row.policy_number,
  premium: row.premium,
  srp: row.srp,
  option_number,
});
