import type { Rule } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import type { ListRowContent } from '@/components/lists/ListRow';
import type { Group } from '@/core/groupBy';
import { formatMoney } from '@/core/money';
import type { Outcome, SendInPayment } from '@/core/requests/run';
import type { RequestDefinition } from '@/core/requests/table';
import {
  type PrepaidCard,
  type RegularPlan,
  requests,
  type SpecialPlan,
  type SummaryValues,
} from './requests';
import {
  anyMobile,
  philippineMobile,
  prepaidGroups,
  regularGroups,
  specialGroups,
  withoutTags,
} from './rules';

/** Plan codes and amounts are sent back as the server wrote them. */
type Product<Plan> = {
  fetch: RequestDefinition<undefined, { D?: Plan[] }>;
  groups: (plans: readonly Plan[]) => Group<Plan>[];
  row: (plan: Plan) => ListRowContent;
  noSelectionMessage: string;
  showsAddFunds?: boolean;
  summary: (plan: Plan) => Row[];
  mobileRules: Rule<string>[];
  firstErrorOnly?: boolean;
  pay: (
    plan: Plan,
    values: SummaryValues,
    send: SendInPayment,
  ) => Promise<Outcome<{ TI?: string }>>;
  tag: string;
  receipt: (plan: Plan, mobile: string) => Row[];
};

// biome-ignore lint/suspicious/noExplicitAny: each product reads only the plans that it fetched
const product = <Plan>(definition: Product<Plan>): Product<any> => definition;

export const products = {
  Regular: product<RegularPlan>({
    fetch: requests.fetchRegularPlancodes,
    groups: regularGroups,
    row: ({ telcoName, amount }) => ({
      badge: `PHP ${amount}`,
      title: `${telcoName} ${amount}`,
    }),
    noSelectionMessage: 'Please select load',
    showsAddFunds: true,
    summary: ({ telcoName, amount }) => [
      ['Telco', telcoName],
      ['Load', `Regular ${amount}`],
      ['Amount', amount, 'money'],
    ],
    mobileRules: anyMobile,
    firstErrorOnly: true,
    pay: ({ plancode, telcoName, telcoCode, sku, amount }, values, send) =>
      send(requests.regular, {
        ...values,
        plancode,
        telco: telcoName === 'DITO' ? '5' : telcoCode,
        sku,
        amount,
      }),
    tag: 'BUY LOAD REGULAR',
    receipt: ({ telcoName, plancode, amount }, mobile) => [
      ['Network', telcoName],
      ['Load Type', plancode],
      ['Mobile Number', mobile],
      ['Total Amount', `Php ${formatMoney(amount)}`],
    ],
  }),

  Special: product<SpecialPlan>({
    fetch: requests.fetchSpecialPlancodes,
    groups: specialGroups,
    row: ({ amount, description, inclusion }) => ({
      badge: `PHP ${amount}`,
      title: description ?? '',
      detail: withoutTags(inclusion),
    }),
    noSelectionMessage: 'Please select plancode',
    summary: ({ TELCO, description, amount }) => [
      ['Telco', TELCO],
      ['Load', description],
      ['Amount', amount, 'money'],
    ],
    mobileRules: philippineMobile,
    pay: ({ plancode, telcoCode, amount }, values, send) =>
      send(requests.special, {
        ...values,
        plancode,
        telco: telcoCode,
        amount,
        sku: plancode,
        loadType: 'special',
      }),
    tag: 'BUY LOAD SPECIAL',
    receipt: ({ TELCO, plancode, amount }, mobile) => [
      ['Network', TELCO],
      ['Load Type', plancode],
      ['Mobile Number', mobile],
      ['Total Amount', amount, 'money'],
    ],
  }),

  Prepaid: product<PrepaidCard>({
    fetch: requests.fetchPrepaidCard,
    groups: prepaidGroups,
    row: ({ amount, productname, description }) => ({
      badge: `PHP ${amount}`,
      title: productname,
      detail: description,
    }),
    noSelectionMessage: 'Please select plancode',
    summary: ({ 'CATEGORY DESC': category, productname, amount }) => [
      ['Card', category],
      ['Load', productname],
      ['Amount', amount],
    ],
    mobileRules: anyMobile,
    firstErrorOnly: true,
    pay: ({ plancode }, values, send) => send(requests.prepaid, { ...values, syscode: plancode }),
    tag: 'BUY LOAD PREPAID',
    receipt: ({ 'CATEGORY DESC': category, productname, amount }, mobile) => [
      ['Card', category],
      ['Load Type', productname],
      ['Mobile Number', mobile],
      ['Total Amount', amount, 'money'],
    ],
  }),
};

export type ProductName = keyof typeof products;
