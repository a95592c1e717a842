import type { FormSettings, Rule } from '@/components/form/useForm';
import { pricedIn, recordsIn } from '@/core/api/recordsIn';
import type { Request } from '@/core/requests/table';
import type { AppState } from '@/core/store/store';
import { Validators } from '@/core/validators';
import { selectFundBalance, selectWallets } from '@/core/wallets';
import { BuyloadValidators } from '../rules';
import {
  type Bought,
  type CardType,
  type PlanSet,
  requests,
  type Voucher,
  type VoucherOrder,
} from './requests';

type Wording = 'productname' | 'description' | 'productcode' | 'plancode';

type Market = {
  fetch: Request<undefined, PlanSet>;
  buy: Request<VoucherOrder, Bought>;
  /** Of its prices, and of the fund that pays them. */
  currency: string;
  /** The peso wallet pays in place of that fund. */
  inPesos?: boolean;
  /** Its one card type, where the server lists none; it has no tabs then. */
  only?: CardType;
  brand: 'title' | 'name' | 'telconame';
  list: 'P' | 'D';
  /** The field of a plan and that of its card type which are equal. */
  link: [keyof Voucher, keyof CardType];
  /** A `unit_price` is shown as it came. */
  price: 'amount' | 'unit_price';
  /** The receipt alone names the price. */
  hidesPrice?: boolean;
  onSummary: Wording;
  onReceipt: Wording;
  mobile: {
    required?: false;
    filter?: (text: string) => string;
    maxLength?: number;
    rules?: Rule<string>[];
  };
  messages?: Pick<FormSettings<unknown>, 'oneByOne' | 'clears'>;
  order: (plan: Voucher, cardType: CardType) => Omit<VoucherOrder, 'mobile' | 'transpass'>;
  tag?: string;
};

export type MarketName = 'Etisalat' | 'UAE' | 'QATAR' | 'SGD' | 'HKD';

const invalid = 'Invalid mobile number';
const firstAlone = { oneByOne: true, clears: 'none' } as const;

const byBrand = {
  brand: 'name',
  list: 'P',
  link: ['brand_id', 'id'],
  price: 'unit_price',
  onSummary: 'description',
  onReceipt: 'plancode',
} satisfies Partial<Market>;

const byNetwork = {
  list: 'P',
  link: ['telcoid', 'telcoid'],
  price: 'amount',
  onSummary: 'description',
  onReceipt: 'productcode',
} satisfies Partial<Market>;

export const markets: Record<MarketName, Market> = {
  Etisalat: {
    ...byNetwork,
    fetch: requests.etisalatPlans,
    buy: requests.etisalat,
    currency: 'AED',
    only: { title: 'Etisalat', category: '4', telcoid: '4' },
    brand: 'title',
    mobile: { filter: Validators.numberOnlyWithSpace, maxLength: 15 },
    order: (plan, cardType) => ({ telco: cardType, syscode: plan, plancode: plan.productcode }),
    tag: 'BUY LOAD PREPAID',
  },
  UAE: {
    ...byBrand,
    fetch: requests.uaePlans,
    buy: requests.uae,
    currency: 'AED',
    mobile: { required: false },
    order: ({ id }) => ({ product_id: id }),
  },
  QATAR: {
    ...byBrand,
    fetch: requests.qatarPlans,
    buy: requests.qatar,
    currency: 'QAR',
    mobile: { filter: Validators.numberOnly, rules: [(text) => text.length < 8 && invalid] },
    order: ({ id, plancode }, { telco }) => ({ telco, syscode: plancode, product_id: id }),
  },
  SGD: {
    ...byNetwork,
    fetch: requests.sgdPlans,
    buy: requests.sgd,
    currency: 'SGD',
    inPesos: true,
    brand: 'telconame',
    mobile: { rules: [(text) => BuyloadValidators.mobileVerification(text) && invalid] },
    messages: firstAlone,
    order: ({ productcode }) => ({ plancode: productcode }),
  },
  HKD: {
    fetch: requests.hkdPlans,
    buy: requests.hkd,
    currency: 'HKD',
    only: { title: 'HKD', currency: 'HKD', telcoid: '4' },
    brand: 'title',
    list: 'D',
    link: ['currency', 'currency'],
    price: 'amount',
    hidesPrice: true,
    onSummary: 'productname',
    onReceipt: 'productname',
    mobile: {},
    messages: firstAlone,
    order: ({ productcode }) => ({ plancode: productcode }),
  },
};

/** A tab is known by its title, so a name that comes again is numbered. */
const tabTitles = (names: string[]) =>
  names.map((name, place) => {
    const before = names.slice(0, place).filter((each) => each === name).length;
    return before ? `${name} (${before + 1})` : name;
  });

/** Each card type with its plans. Keys compare exactly: the text "4" is not the number 4. */
export function shelvesOf(market: Market, set: PlanSet = {}) {
  const { only, brand, list, link, price, hidesPrice } = market;
  const plans = hidesPrice ? recordsIn(set[list]) : pricedIn(set[list], (plan) => plan[price]);
  const cardTypes = only ? [only] : recordsIn(set.T);
  const titles = tabTitles(cardTypes.map((cardType) => cardType[brand] || 'Others'));
  return cardTypes.map((cardType, place) => ({
    cardType,
    title: only ? '' : titles[place],
    items: plans.filter((plan) => plan[link[0]] === cardType[link[1]]),
  }));
}

export const selectMarketBalance = (state: AppState, { inPesos, currency }: Market) =>
  inPesos ? (selectWallets(state)[0]?.balance ?? 0) : selectFundBalance(state, currency);

export const balanceWords = ({ inPesos, currency }: Market) =>
  inPesos ? 'Available Balance:' : `Available Balance: ${currency}`;
