/*
 * Holds the two savings plans and, per member, the pay-ins and property bids that plans.ts and
 * properties.ts read and change. Amounts are in centavos. Bids are backed by active Ravenholt
 * pay-ins, so the money free for bidding is worked out from both lists and stored nowhere.
 */
import { type Member, perMember } from '../core/members.ts';

/** The `minimum` of a pay-in is in centavos. The `rate` is the interest for the whole term. */
export const plans = {
  sefto: { name: 'Sefto', minimum: 1_000_00, years: 1, rate: 0.06 },
  ravenholt: { name: 'Ravenholt', minimum: 50_000_00, years: 2, rate: 0.16 },
};

export type Plan = keyof typeof plans;

export type PayIn = {
  id: string;
  plan: Plan;
  trackingNumber: string;
  amount: number;
  posted: Date;
  matures: Date;
  isActive: boolean;
};

type Bid = { rowid: number; amount: number; trackno: string };

/**
 * A Sefto pay-in of PHP 2,500.00 is 250000 centavos and earns 15000, or PHP 150.00. Rounding keeps
 * the result a whole centavo.
 */
export const earningsOf = (plan: Plan, amount: number) => Math.round(amount * plans[plan].rate);

/**
 * Works on a copy, since setUTCFullYear would otherwise move the caller's date, such as the posted
 * date of a pay-in.
 */
export function endOfTerm(plan: Plan, start: Date) {
  const end = new Date(start);
  end.setUTCFullYear(end.getUTCFullYear() + plans[plan].years);
  return end;
}

let count = 0;

/**
 * Ids come from one counter shared by both plans and all members, so an id is not repeated while
 * the process runs.
 */
export function newPayIn(plan: Plan, amount: number, trackingNumber: string, daysAgo = 0): PayIn {
  count += 1;
  const posted = new Date(Date.now() - daysAgo * 24 * 3600_000);
  const matures = endOfTerm(plan, posted);
  return { id: String(count), plan, trackingNumber, amount, posted, matures, isActive: true };
}

/**
 * The ages put pay-ins on both sides of maturity: 380 days is past Sefto's one year, while 100
 * days is well inside Ravenholt's two.
 */
const samples = () => [
  newPayIn('sefto', 2_500_00, 'SF00000003', 40),
  newPayIn('sefto', 10_000_00, 'SF00000002', 380),
  { ...newPayIn('sefto', 5_000_00, 'SF00000001', 800), isActive: false },
  newPayIn('ravenholt', 80_000_00, 'RH00000002', 100),
  newPayIn('ravenholt', 50_000_00, 'RH00000001', 750),
];

/** Each plan's pay-ins are newest first, and so are the bids. */
export const payInsOf = perMember((member) => (member.username === 'maria' ? samples() : []));
export const bidsOf = perMember((): Bid[] => []);

export const activePayIns = (member: Member, plan: Plan) =>
  payInsOf(member).filter((payIn) => payIn.plan === plan && payIn.isActive);

export const sumOf = (list: { amount: number }[]) =>
  list.reduce((sum, { amount }) => sum + amount, 0);

/**
 * With the samples this starts at 80,000 + 50,000 = PHP 130,000, and each bid lowers it.
 */
export const availableForBids = (member: Member) =>
  sumOf(activePayIns(member, 'ravenholt')) - sumOf(bidsOf(member));
