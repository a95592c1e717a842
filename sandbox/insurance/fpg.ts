/*
 * Simulates an accident insurance service for the mobile app: it lists the policies, gives the
 * rates of one and sells it. All three actions read the same `policies` table. A coverage has no
 * id of its own but is known by its position in `prices`, counted from 1, which the client sends
 * back when it buys.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { mobileAction } from '../core/routes.ts';
import { day, email, matching, oneOf, optional, text, transpass } from '../core/validators.ts';

/**
 * Matched to `prices` by position, so a policy with two prices offers 'Annual' and 'Semi Annual'.
 */
const terms = ['Annual', 'Semi Annual', 'Quarterly'];

/**
 * Each share is multiplied by the sum insured. For a sum of 100,000 the amounts read '100000 -
 * 50000 - 10000 - 5000', in the same order as the joined names.
 */
const benefits = {
  'Accidental Death and Disablement': 1,
  'Unprovoked Murder and Assault': 0.5,
  'Medical Reimbursement': 0.1,
  'Burial Benefit': 0.05,
};

/** `sum` is the sum insured; `prices` has the premium of each term on offer. Both are in pesos. */
const policies = [
  { id: '123', sum: 500_000, prices: [2400, 1300, 700] },
  { id: '12', sum: 250_000, prices: [1250, 680] },
  { id: '31', sum: 100_000, prices: [520, 280, 150] },
  { id: '205', sum: 50_000, prices: [275], staysPending: true },
];

const policyOf = (id: string) =>
  policies.find((each) => each.id === id) ?? refuse('Policy number not found.');

const ip_address = oneOf(settings.placeholderIp);

export default [
  mobileAction('coc_mobile/get_federal_options', { schema: { ip_address } }, () => ({
    T_DATA: policies.map(({ id, sum, prices }) => ({
      option_id: id,
      coverage_details: prices.map((price, index) => ({
        coverage: String(index + 1),
        coverage_name: `${terms[index]} (${sum / 1000}K cover)`,
        amount: String(price),
      })),
    })),
  })),

  mobileAction(
    'coc_mobile/get_federal_ratev2',
    { schema: { ip_address, optionid: text } },
    ({ body }) => {
      const { sum, prices } = policyOf(body.optionid);
      return {
        T_DATA: prices.map((price, index) => ({
          coverage_id: String(index + 1),
          inclusion_name: Object.keys(benefits).join(' - '),
          amount: Object.values(benefits)
            .map((share) => share * sum)
            .join(' - '),
          selling_price: price + 50,
          discount: 50,
          amount_due: price,
        })),
      };
    },
  ),

  mobileAction(
    'coc_mobile/createCOC',
    {
      schema: {
        ip_address,
        // A field may be checked by a plain function: this one gives true for the expected key and
        // otherwise refuses.
        key: (given: unknown) => given === settings.fpgKey || refuse('Invalid key.'),
        optionId: text,
        coverage: text,
        customerFirstname: text,
        customerMI: optional((given) => String(given)),
        customerLastname: text,
        Beneficiary: matching(/^[^,]+, [^,]+ [^,]*$/, 'must be "Last, First Middle"'),
        customerDOB: day,
        customerOccupation: text,
        customerEmail: email,
        customerNumber: matching(/^\d{11}$/, 'must be eleven digits'),
        customerAddress: text,
        paymentType: oneOf('WENZO'),
        transpass,
      },
    },
    ({ member, body }) => {
      const { prices, staysPending } = policyOf(body.optionId);
      // Coverage '2' reads index 1. Policy '12' has two prices, so '3' finds nothing and is
      // refused, as are '0' and text that isn't a number.
      const price =
        prices[Number(body.coverage) - 1] ?? refuse('This policy has no such coverage.');
      // The table is in pesos and the ledger takes centavos, so 1300 is debited as 130,000.
      debit(member, { type: 'insurance', amount: price * 100, otpPurpose: 'bills payment' });
      // The pending reply comes after the debit, so the member has paid in this case too.
      return staysPending ? { S: 0, M: 'Transaction Pending, Please call Technical Support.' } : {};
    },
  ),
];
