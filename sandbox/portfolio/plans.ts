import { groupedPesos, pesoText, stamp } from '../core/formats.ts';
import { address, email, oneOf, text, typedMoney } from '../core/kinds.ts';
import { give, pay } from '../core/ledger.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, control } from '../core/routes.ts';
import {
  activeIn,
  bidsOf,
  earningsOf,
  endOfTerm,
  freeInRavenholt,
  newPayIn,
  type PayIn,
  type Plan,
  payInsOf,
  plans,
  sumOf,
} from './holdings.ts';

const isMature = ({ matures }: PayIn) => matures <= new Date();

const recordOf = (payIn: PayIn, regcode: string) => ({
  id: payIn.id,
  regcode,
  tracking_no: payIn.trackingNumber,
  amount: pesoText(payIn.amount),
  maturity_type: 'YEARLY',
  posting_time: stamp(payIn.posted),
  status: payIn.isActive ? 'ACTIVE' : 'Completed',
  earn_amount: pesoText(earningsOf(payIn.plan, payIn.amount)),
  maturity_date: stamp(payIn.matures).slice(0, 10),
  maturity_status: isMature(payIn) ? 'MATURE' : 'ONGOING',
});

const phone = { dev_id: text, ip_address: address };
const term = { ...phone, amount: typedMoney, maturity_type: oneOf('YEARLY') };

function routesOf(plan: Plan) {
  const { name, least } = plans[plan];
  const enough = (amount: number) =>
    amount >= least
      ? amount
      : refuse(`The least amount for ${name} is PHP ${groupedPesos(least)}.`);

  return [
    action(`kzr_${plan}/maturity_computation`, { takes: term }, ({ body }) => ({
      D: groupedPesos(earningsOf(plan, enough(body.amount))),
    })),

    action(
      `kzr_${plan}/payin_transaction`,
      { sign: 'transaction', takes: { ...term, email } },
      ({ member, body }) => {
        if (body.email !== member.email) refuse("The e-mail address is not the member's.");
        const amount = enough(body.amount);
        const { trackingNumber } = pay(member, { type: `${plan} pay-in`, amount });
        payInsOf(member).unshift(newPayIn(plan, amount, trackingNumber));
        return { M: `PHP ${groupedPesos(amount)} was paid into ${name}.`, TN: trackingNumber };
      },
    ),

    action(`kzr_${plan}/${plan}_payin_cash_ledger`, { takes: phone }, ({ member }) => ({
      D: payInsOf(member)
        .filter((payIn) => payIn.plan === plan)
        .map((payIn) => recordOf(payIn, member.regcode)),
    })),

    action(
      `kzr_${plan}/payout_transaction`,
      {
        sign: 'transaction',
        takes: { ...phone, payin_id: text, payouttype: oneOf('WITHDRAW', 'REINVEST') },
      },
      ({ member, body }) => {
        const payIn = activeIn(member, plan).find(({ id }) => id === body.payin_id);
        if (!payIn || !isMature(payIn)) refuse('This pay-in cannot be paid out.');
        const principal = body.payouttype === 'WITHDRAW' ? payIn.amount : 0;
        if (plan === 'ravenholt' && principal > freeInRavenholt(member))
          refuse('This pay-in is bound in your property bids.');

        const amount = principal + earningsOf(plan, payIn.amount);
        const { trackingNumber } = give(member, { type: `${plan} payout`, amount });
        if (principal) payIn.isActive = false;
        else payIn.matures = endOfTerm(plan, new Date());
        return { M: `PHP ${groupedPesos(amount)} was paid into your wallet.`, TN: trackingNumber };
      },
    ),
  ];
}

export default [
  ...routesOf('sefto'),
  ...routesOf('ravenholt'),

  action('kzr_portfolio/portfolio_dashboard', { takes: { dev_id: text } }, ({ member }) => {
    const sefto = sumOf(activeIn(member, 'sefto'));
    const ravenholt = sumOf(activeIn(member, 'ravenholt'));
    const earnings = earningsOf('sefto', sefto) + earningsOf('ravenholt', ravenholt);
    return rawReply({
      'Sefto Savings': `PHP ${groupedPesos(sefto)}`,
      'Ravenholt Savings': `PHP ${groupedPesos(ravenholt)}`,
      'Expected Earnings': `PHP ${groupedPesos(earnings)}`,
      'Property Bids': `PHP ${groupedPesos(sumOf(bidsOf(member)))}`,
    });
  }),

  /** The terms of all the member's pay-ins end now. */
  control('portfolio/mature', {}, ({ member }) => {
    for (const payIn of payInsOf(member)) if (!isMature(payIn)) payIn.matures = new Date();
  }),
];
