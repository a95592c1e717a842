import type { Rule } from '@/components/form/useForm';
import { recordsIn, recordsWithPrice } from '@/core/api/recordsIn';
import type { RequestDefinition } from '@/core/requests/table';
import type { AppState } from '@/core/store/store';
import { Validators } from '@/core/validators';
import { selectFundBalance, selectWallets } from '@/core/wallets';
import { BuyloadValidators } from '../rules';
import {
  type CardType,
  type PlanSet,
  type PurchaseReply,
  requests,
  type Voucher,
  type VoucherOrder,
} from './requests';

type PlanTextField = 'productname' | 'description' | 'productcode' | 'plancode';

type Market = {
  fetch: RequestDefinition<undefined, PlanSet>;
  buy: RequestDefinition<VoucherOrder, PurchaseReply>;
  /** Currency of the prices, and of the load fund that pays them unless `usesPesoWallet` is set. */
  currency: string;
  usesPesoWallet?: boolean;
  /** Replaces the server's list of card types. The market then has no tabs. */
  singleCardType?: CardType;
  brandField: 'title' | 'name' | 'telconame';
  plansField: 'P' | 'D';
  /** With ['brand_id', 'id'], a plan belongs to the card type whose `id` is its `brand_id`. */
  joinFields: [keyof Voucher, keyof CardType];
  /**
   * The field with a plan's price. The list of plans rounds it. Other pages format an `amount` as
   * money, but show a `unit_price` as the server sent it.
   */
  priceField: 'amount' | 'unit_price';
  /** Hides the price in the list of plans and on the summary. */
  hidesPrice?: boolean;
  summaryField: PlanTextField;
  receiptField: PlanTextField;
  mobile: {
    required?: false;
    filter?: (text: string) => string;
    maxLength?: number;
    rules?: Rule<string>[];
  };
  /** Shows only the first error, and keeps it until the next press. */
  oneErrorAtOnce?: true;
  toOrder: (plan: Voucher, cardType: CardType) => Omit<VoucherOrder, 'mobile' | 'transpass'>;
  tag?: string;
};

export type MarketName = 'Etisalat' | 'UAE' | 'QATAR' | 'SGD' | 'HKD';

const invalid = 'Invalid mobile number';

const brandMarket = {
  brandField: 'name',
  plansField: 'P',
  joinFields: ['brand_id', 'id'],
  priceField: 'unit_price',
  summaryField: 'description',
  receiptField: 'plancode',
} satisfies Partial<Market>;

const networkMarket = {
  plansField: 'P',
  joinFields: ['telcoid', 'telcoid'],
  priceField: 'amount',
  summaryField: 'description',
  receiptField: 'productcode',
} satisfies Partial<Market>;

export const markets: Record<MarketName, Market> = {
  Etisalat: {
    ...networkMarket,
    fetch: requests.etisalatPlans,
    buy: requests.etisalat,
    currency: 'AED',
    singleCardType: { title: 'Etisalat', category: '4', telcoid: '4' },
    brandField: 'title',
    mobile: { filter: Validators.numberOnlyWithSpace, maxLength: 15 },
    toOrder: (plan, cardType) => ({ telco: cardType, syscode: plan, plancode: plan.productcode }),
    tag: 'BUY LOAD PREPAID',
  },
  UAE: {
    ...brandMarket,
    fetch: requests.uaePlans,
    buy: requests.uae,
    currency: 'AED',
    mobile: { required: false },
    toOrder: ({ id }) => ({ product_id: id }),
  },
  QATAR: {
    ...brandMarket,
    fetch: requests.qatarPlans,
    buy: requests.qatar,
    currency: 'QAR',
    mobile: { filter: Validators.numberOnly, rules: [(text) => text.length < 8 && invalid] },
    toOrder: ({ id, plancode }, { telco }) => ({ telco, syscode: plancode, product_id: id }),
  },
  SGD: {
    ...networkMarket,
    fetch: requests.sgdPlans,
    buy: requests.sgd,
    currency: 'SGD',
    usesPesoWallet: true,
    brandField: 'telconame',
    mobile: { rules: [(text) => BuyloadValidators.mobileVerification(text) && invalid] },
    oneErrorAtOnce: true,
    toOrder: ({ productcode }) => ({ plancode: productcode }),
  },
  HKD: {
    fetch: requests.hkdPlans,
    buy: requests.hkd,
    currency: 'HKD',
    singleCardType: { title: 'HKD', currency: 'HKD', telcoid: '4' },
    brandField: 'title',
    plansField: 'D',
    joinFields: ['currency', 'currency'],
    priceField: 'amount',
    hidesPrice: true,
    summaryField: 'productname',
    receiptField: 'productname',
    mobile: {},
    oneErrorAtOnce: true,
    toOrder: ({ productcode }) => ({ plancode: productcode }),
  },
};

/** Tabs are identified by their titles, so repeated names get a number. */
const tabTitles = (names: string[]) =>
  names.map((name, index) => {
    const before = names.slice(0, index).filter((each) => each === name).length;
    return before ? `${name} (${before + 1})` : name;
  });

/** Matches plans with card types by `joinFields`, where the text "4" is not the number 4. */
export function groupByCardType(market: Market, set: PlanSet = {}) {
  const { singleCardType, brandField, plansField, joinFields, priceField, hidesPrice } = market;
  const plans = hidesPrice
    ? recordsIn(set[plansField])
    : recordsWithPrice(set[plansField], (plan) => plan[priceField]);
  const cardTypes = singleCardType ? [singleCardType] : recordsIn(set.T);
  const titles = tabTitles(cardTypes.map((cardType) => cardType[brandField] || 'Others'));
  return cardTypes.map((cardType, index) => ({
    cardType,
    title: singleCardType ? '' : titles[index],
    items: plans.filter((plan) => plan[joinFields[0]] === cardType[joinFields[1]]),
  }));
}

export const selectMarketBalance = (state: AppState, { usesPesoWallet, currency }: Market) =>
  usesPesoWallet ? (selectWallets(state)[0]?.balance ?? 0) : selectFundBalance(state, currency);

export const balanceLabel = ({ usesPesoWallet, currency }: Market) =>
  usesPesoWallet ? 'Available Balance:' : `Available Balance: ${currency}`;
