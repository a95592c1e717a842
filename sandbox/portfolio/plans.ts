/*
 * Gives both savings plans the same set of routes for quoting, paying in, listing and paying out,
 * and adds a dashboard and a test control that spans the plans. Money moves through debit and
 * credit, while the pay-in objects from holdings.ts carry the state. A pay-in has to be active and
 * mature before it pays out; it is then either closed or started on a new term.
 */
import { formatPesos, formatPesosWithCommas, manilaDateTime } from '../core/formats.ts';
import { credit, debit } from '../core/ledger.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { email, ipAddress, moneyInput, oneOf, text } from '../core/validators.ts';
import {
  activePayIns,
  availableForBids,
  bidsOf,
  earningsOf,
  endOfTerm,
  newPayIn,
  type PayIn,
  type Plan,
  payInsOf,
  plans,
  sumOf,
} from './holdings.ts';

/**
 * Compared with the current time on every call, so a pay-in matures without anything updating it.
 */
const isMature = ({ matures }: PayIn) => matures <= new Date();

/**
 * status and maturity_status are independent: a withdrawn pay-in reads Completed and can still be
 * MATURE.
 */
const recordOf = (payIn: PayIn, regcode: string) => ({
  id: payIn.id,
  regcode,
  tracking_no: payIn.trackingNumber,
  amount: formatPesos(payIn.amount),
  maturity_type: 'YEARLY',
  posting_time: manilaDateTime(payIn.posted),
  status: payIn.isActive ? 'ACTIVE' : 'Completed',
  earn_amount: formatPesos(earningsOf(payIn.plan, payIn.amount)),
  maturity_date: manilaDateTime(payIn.matures).slice(0, 10),
  maturity_status: isMature(payIn) ? 'MATURE' : 'ONGOING',
});

const deviceFields = { dev_id: text, ip_address: ipAddress };
const payInFields = { ...deviceFields, amount: moneyInput, maturity_type: oneOf('YEARLY') };

/**
 * Builds the routes for one plan, whose name becomes part of the paths and the ledger types.
 */
function routesOf(plan: Plan) {
  const { name, minimum } = plans[plan];
  // Returns the amount so that it can be used inside an expression. The quote and the pay-in share
  // it and so refuse the same amounts.
  const checkMinimum = (amount: number) =>
    amount >= minimum
      ? amount
      : refuse(`The minimum amount for ${name} is PHP ${formatPesosWithCommas(minimum)}.`);

  return [
    action(`kzr_${plan}/maturity_computation`, { schema: payInFields }, ({ body }) => ({
      D: formatPesosWithCommas(earningsOf(plan, checkMinimum(body.amount))),
    })),

    action(
      `kzr_${plan}/payin_transaction`,
      { sign: 'transaction', schema: { ...payInFields, email } },
      ({ member, body }) => {
        if (body.email !== member.email) refuse("email must be the member's own.");
        const amount = checkMinimum(body.amount);
        // The debit comes first: if it refuses, no pay-in is recorded. unshift then keeps the list
        // newest first.
        const { trackingNumber } = debit(member, { type: `${plan} pay-in`, amount });
        payInsOf(member).unshift(newPayIn(plan, amount, trackingNumber));
        return {
          M: `PHP ${formatPesosWithCommas(amount)} was paid into ${name}.`,
          TN: trackingNumber,
        };
      },
    ),

    action(`kzr_${plan}/${plan}_payin_cash_ledger`, { schema: deviceFields }, ({ member }) => ({
      D: payInsOf(member)
        .filter((payIn) => payIn.plan === plan)
        .map((payIn) => recordOf(payIn, member.regcode)),
    })),

    action(
      `kzr_${plan}/payout_transaction`,
      {
        sign: 'transaction',
        schema: { ...deviceFields, payin_id: text, payouttype: oneOf('WITHDRAW', 'REINVEST') },
      },
      ({ member, body }) => {
        // Searching the active pay-ins of this plan stops a second withdrawal and keeps one plan's
        // route from paying out the other's pay-in.
        const payIn = activePayIns(member, plan).find(({ id }) => id === body.payin_id);
        if (!payIn || !isMature(payIn)) refuse('This pay-in cannot be withdrawn yet.');
        // Reinvesting pays out the interest alone. A mature Sefto pay-in of PHP 10,000 yields
        // 10,600 on WITHDRAW and 600 on REINVEST.
        const principal = body.payouttype === 'WITHDRAW' ? payIn.amount : 0;
        // Withdrawing must not leave bids without backing. With 130,000 active and 90,000 bid,
        // 40,000 is free, so a pay-in of 50,000 cannot be withdrawn.
        if (plan === 'ravenholt' && principal > availableForBids(member))
          refuse('This pay-in is reserved for your property bids.');

        const amount = principal + earningsOf(plan, payIn.amount);
        const { trackingNumber } = credit(member, { type: `${plan} payout`, amount });
        // A principal of zero can stand for REINVEST because the plan minimums rule out empty
        // pay-ins. The new term runs from now, not from the old maturity date, so the same
        // interest cannot be drawn twice.
        if (principal) payIn.isActive = false;
        else payIn.matures = endOfTerm(plan, new Date());
        return {
          M: `PHP ${formatPesosWithCommas(amount)} was paid into your wallet.`,
          TN: trackingNumber,
        };
      },
    ),
  ];
}

export default [
  ...routesOf('sefto'),
  ...routesOf('ravenholt'),

  action('kzr_portfolio/portfolio_dashboard', { schema: { dev_id: text } }, ({ member }) => {
    const sefto = sumOf(activePayIns(member, 'sefto'));
    const ravenholt = sumOf(activePayIns(member, 'ravenholt'));
    const earnings = earningsOf('sefto', sefto) + earningsOf('ravenholt', ravenholt);
    return rawReply({
      'Sefto Savings': `PHP ${formatPesosWithCommas(sefto)}`,
      'Ravenholt Savings': `PHP ${formatPesosWithCommas(ravenholt)}`,
      'Expected Earnings': `PHP ${formatPesosWithCommas(earnings)}`,
      'Property Bids': `PHP ${formatPesosWithCommas(sumOf(bidsOf(member)))}`,
    });
  }),

  testControl('portfolio/mature', {}, ({ member }) => {
    // Pay-ins already mature keep their date. The others become due at once, as isMature accepts a
    // date equal to now.
    for (const payIn of payInsOf(member)) if (!isMature(payIn)) payIn.matures = new Date();
  }),
];
