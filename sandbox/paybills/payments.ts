/*
 * Hands out a biller's form fields and takes bill payments. A payment is checked twice: the route
 * first accepts the fields of every form, then the handler finds the biller and validates again
 * with that biller's own schema. The wallet is debited after both checks have passed.
 */
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import { readFields } from '../core/runRoute.ts';
import { anything, moneyInput, text, transpass } from '../core/validators.ts';
import { billers } from '../shared/billers.ts';
import { defaultForm, forms } from './forms.ts';

/**
 * Both sides are compared as strings, because the code comes from a path parameter in one route
 * and from the request body in the other.
 */
const billerOf = (code: unknown) =>
  billers.find(({ billerCode }) => String(billerCode) === String(code)) ??
  refuse('Biller not found.', 404);

const formOf = (billerName: string) => forms[billerName] ?? defaultForm;

const commonFields = {
  regcode: text,
  transpass,
  billerCode: anything,
  billerName: text,
  provider: text,
};

/**
 * Accepts the fields of any biller. The handler validates them once it knows which biller is meant.
 */
const fieldsOfAllBillers = [defaultForm, ...Object.values(forms)].flatMap(({ schemaFor }) =>
  Object.keys(schemaFor({})).map((name) => [name, anything] as const),
);

const unknownAccount = '0000000000';

/**
 * The handler refers to payment itself, which works because it runs after the assignment; the
 * written type spares TypeScript a circular inference. commonFields is spread last so that its
 * stricter validators replace the permissive ones.
 */
const payment: ReturnType<typeof jsonPost> = jsonPost(
  '/v2-billspayment/billers/process',
  { schema: { ...Object.fromEntries(fieldsOfAllBillers), ...commonFields } },
  ({ member, body }) => {
    const { billerName, provider, transFee = 0 } = billerOf(body.billerCode);
    if (body.billerName !== billerName || body.provider !== provider) refuse('Biller not found.');
    // Drops fields that are undefined, so the second check sees just what was sent.
    const sent = Object.fromEntries(
      Object.entries(body).filter(([, value]) => value !== undefined),
    );
    const schema = { ...commonFields, ...formOf(billerName).schemaFor(sent) };
    readFields({ ...payment, schema }, member as never, sent);
    if (sent.accountno === unknownAccount) refuse('The biller could not find this account number.');

    // The amount is parsed again because sent holds the values from the first, permissive pass.
    // transFee is in pesos and debit works in centavos.
    const { trackingNumber, balanceAfter } = debit(member, {
      type: 'bills payment',
      amount: moneyInput(sent.amount),
      charge: transFee * 100,
      otpPurpose: 'bills payment',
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
