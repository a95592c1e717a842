import { anything, text, transpass, typedMoney } from '../core/kinds.ts';
import { pay } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import { readFields } from '../core/run.ts';
import { billers } from '../shared/billers.ts';
import { forms, usualForm } from './forms.ts';

const billerOf = (code: unknown) =>
  billers.find(({ billerCode }) => String(billerCode) === String(code)) ??
  refuse('Unknown biller.', 404);

const formOf = (billerName: string) => forms[billerName] ?? usualForm;

const common = {
  regcode: text,
  transpass,
  billerCode: anything,
  billerName: text,
  provider: text,
};

/** Which of them a payment must have is known only with its biller. */
const ofAnyBiller = [usualForm, ...Object.values(forms)].flatMap(({ takes }) =>
  Object.keys(takes({})).map((name) => [name, anything] as const),
);

/** No biller knows this account. */
const unknownAccount = '0000000000';

const payment: ReturnType<typeof jsonPost> = jsonPost(
  '/v2-billspayment/billers/process',
  { takes: { ...Object.fromEntries(ofAnyBiller), ...common } },
  ({ member, body }) => {
    const { billerName, provider, transFee = 0 } = billerOf(body.billerCode);
    if (body.billerName !== billerName || body.provider !== provider) refuse('Unknown biller.');
    const sent = Object.fromEntries(
      Object.entries(body).filter(([, value]) => value !== undefined),
    );
    const takes = { ...common, ...formOf(billerName).takes(sent) };
    readFields({ ...payment, takes }, member as never, sent);
    if (sent.accountno === unknownAccount) refuse('The biller does not know this account number.');

    const { trackingNumber, balanceAfter } = pay(member, {
      type: 'bills payment',
      amount: typedMoney(sent.amount),
      charge: transFee * 100,
      code: 'bills payment',
    });
    return { TN: trackingNumber, EC: balanceAfter };
  },
);

export default [
  jsonGet(
    '/v2-billspayment/billers/fields/:code',
    {},
    ({ params }) => formOf(billerOf(params.code).billerName).fields,
  ),
  payment,
];
