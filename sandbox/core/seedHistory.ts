/*
 * Gives a member a made-up past by posting orders to the ledger and then dating them back. Nothing
 * is random: types, amounts and gaps follow from the index, so equal calls give the same orders.
 * The times are built from newest to oldest but posted from oldest to newest.
 */
import { credit, debit } from './ledger.ts';
import type { Member } from './members.ts';

type Kind = {
  type: string;
  /** The smallest amount in pesos, and how much larger it can be. */
  amount: [number, number];
  charge?: number;
  income?: number;
  isCredit?: boolean;
};

const kinds: Kind[] = [
  { type: 'cash in', amount: [2000, 6000], isCredit: true },
  { type: 'buy load', amount: [20, 280], income: 3.5 },
  { type: 'wenzo to wenzo', amount: [100, 900] },
  { type: 'bills payment', amount: [350, 2400], charge: 10, income: 5 },
  { type: 'wenzo to wenzo', amount: [150, 1800], isCredit: true },
  { type: 'buy load', amount: [50, 450], income: 6 },
  { type: 'remittance', amount: [500, 1500], charge: 25 },
  { type: 'cash in', amount: [3000, 4000], isCredit: true },
  { type: 'ticketing', amount: [1800, 2600], charge: 150, income: 80 },
  { type: 'credit to bank', amount: [500, 2000], charge: 15 },
  { type: 'insurance', amount: [150, 350], income: 20 },
  { type: 'corvane shop', amount: [250, 700], charge: 60 },
];

const hour = 60 * 60 * 1000;

/** The transactions are about three days apart on average. */
export function seedHistory(member: Member, transactions: number) {
  let time = Date.now() - hour / 3;
  const times = Array.from({ length: transactions }, (_, index) => {
    // Gaps are multiples of 11 hours, from 0 to 132: index 0 gives 0, index 1 gives 2 * 11 = 22.
    time -= ((index * 7919) % 13) * 11 * hour;
    return time;
  }).reverse();
  times.forEach((at, index) => {
    const { type, amount, charge = 0, income = 0, isCredit } = kinds[index % kinds.length] as Kind;
    // For index 0 this is 0.391, so the cash in is 2000 + 6000 * 0.391 = 4346 pesos, posted as
    // 434600.
    const fraction = ((index * 104729 + 4391) % 1000) / 1000;
    const order = {
      type,
      amount: Math.round((amount[0] + amount[1] * fraction) * 100),
      charge: charge * 100,
      income: income * 100,
    };
    const line = isCredit ? credit(member, order) : debit(member, order);
    line.createdAt = new Date(at).toISOString();
  });
}
