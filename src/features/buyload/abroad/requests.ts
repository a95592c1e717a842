import type { PictureUrl } from '@/core/images';
import type { Amount, MaybeAmount } from '@/core/money';
import { action, mobileAction } from '@/core/requests/senders';
import { defineRequests, payment, query, type Sender } from '@/core/requests/table';
import { selectRawSession } from '@/core/session';
import { getState } from '@/core/store/store';

type Key = string | number;
type Password = { transpass: string };
export type PurchaseReply = { M?: string; TN?: string; pin?: string };

/** The brand or mobile network of a plan. Each market sends only some of these fields. */
export type CardType = Partial<
  Record<'title' | 'name' | 'telconame' | 'category' | 'currency', string> &
    Record<'id' | 'telcoid' | 'telco', Key>
>;

/** A plan. For each market, such as "QATAR", the server sends only some of these fields. */
export type Voucher = Partial<
  Record<'productname' | 'description' | 'productcode' | 'plancode' | 'currency', string> &
    Record<'id' | 'item_code' | 'telcoid' | 'brand_id', Key> &
    Record<'amount' | 'unit_price', Amount>
>;

export type PlanSet = { T?: CardType[]; P?: Voucher[]; D?: Voucher[] };

export type VoucherOrder = Password & {
  mobile: string;
  plancode?: string;
  product_id?: Key;
  telco?: CardType | Key;
  syscode?: Voucher | string;
};

export type DingCountry = { CountryName?: string; Prefix?: Key; CountryIso?: string };
export type DingOperator = { Name?: string; LogoUrl?: PictureUrl; ProviderCode?: string };
export type DingPlan = {
  SkuCode?: string;
  DefaultDisplayText?: string;
  Benefits?: string[];
  Maximum?: Partial<
    Record<'SendValue' | 'ReceiveValue', Amount> &
      Record<'SendCurrencyIso' | 'ReceiveCurrencyIso', string | null>
  >;
  name?: string;
};

export type NpnProduct = Partial<
  Record<'operator' | 'product_name' | 'description' | 'product_description', string> &
    Record<'id' | 'product_code' | 'action_id', Key> &
    Record<'amount' | 'cost', Amount>
>;

export type MyrProduct = Partial<
  Record<'code' | 'product_name' | 'operator' | 'product_code', string> &
    Record<'amount' | 'discount', Amount>
>;

const startSuffix = 'INPROGRESS';

/** Keeps nulls, because the chosen plan is sent back to the server, whole or in part. */
const planSet = (key: string) =>
  query({
    key: 'InternationalResponse',
    type: 'INTERNATIONAL',
    startSuffix,
    keepNulls: true,
    send: mobileAction<undefined, PlanSet>(`kzr_tolvo_api/availablePlancode/${key}`, {
      sign: 'session',
    }),
  });

/** Adds the session record here, so that no screen needs a copy of it. */
const withSession = <Body, Reply>(sender: Sender<Body, Reply>): Sender<Body, Reply> => ({
  ...sender,
  send: (body) => sender.send({ ...body, data: selectRawSession(getState()) }),
});

type LoadOptions = {
  sign: 'session' | 'password';
  fixedFields?: { quantity: '1' };
  session?: boolean;
};

function voucher(method: string, { session, ...options }: LoadOptions) {
  const sender = action<VoucherOrder, PurchaseReply>(method, {
    ...options,
    autoFields: session ? ['session', 'email', 'ip'] : ['email', 'ip'],
  });
  return payment({
    key: 'international',
    type: 'LOADING',
    startSuffix,
    send: session ? withSession(sender) : sender,
  });
}

const singleVoucher = { sign: 'password', fixedFields: { quantity: '1' } } as const;

const dingList = <Body extends object | undefined, Item>(name: string) =>
  action<Body, { D?: { Items?: Item[] } }>(`kzr_buyload_api/ding_get_${name}`);

const products = <Item>(aggregator: string) =>
  mobileAction<{ category: string }, { D?: Item[] }>(
    `kzr_buyload_api/${aggregator}_fetch_products`,
  );

/**
 * Ding, NPN and Anypay want some of the product's fields back, nulls included, partly under
 * different names.
 */
type TopUp<Field extends string> = Password &
  Record<Field | 'operator' | 'plancode' | 'debited_amount', MaybeAmount> & {
    mobile_no: string;
  };
type Priced = 'skucode' | 'load_amount' | 'discounted_amount';

const topUp = <Field extends string>(
  post: typeof action,
  name: string,
  fixedFields: object,
): Sender<TopUp<Field>, PurchaseReply> => ({
  ...post<Password, PurchaseReply>(`kzr_buyload_api/${name}_send`, {
    sign: 'transaction',
    autoFields: ['ip_address'],
    fixedFields: { ...fixedFields },
  }),
  isSuccessWithoutCode: ({ pin }: PurchaseReply) => pin,
});

export const { reducer: abroadRequests, requests } = defineRequests('loading', {
  etisalatPlans: planSet('etisalat'),
  uaePlans: planSet('uaeLoad'),
  qatarPlans: planSet('qarLoad'),
  sgdPlans: planSet('sgdLoad'),
  hkdPlans: planSet('hkdLoad'),

  etisalat: voucher('kzr_airtime_loading_nes/newEtisalat_loading_confirmation', {
    sign: 'session',
    session: true,
  }),
  uae: voucher('kzr_paythem/getVouchers', singleVoucher),
  qatar: voucher('kzr_paythem/getVouchers_qatar', { ...singleVoucher, session: true }),
  sgd: voucher('kzr_airtime_loading_nes/sgd_loading_confirmation', { sign: 'session' }),
  hkd: voucher('kzr_airtime_loading/hkd_loading_validation', { sign: 'session' }),

  DingFetchCountries: query({
    key: 'DingFetchCountriesResponse',
    type: 'DING_FETCH_COUNTRY',
    startSuffix,
    send: dingList<undefined, DingCountry>('countries'),
  }),
  DingFetchProviders: query({
    key: 'DingFetchProvidersResponse',
    type: 'DING_FETCH_PROVIDERS',
    startSuffix,
    send: dingList<{ countryiso: string; phone_number: string }, DingOperator>('providers'),
  }),
  DingFetchPlanCodes: query({
    key: 'DingFetchPlanCodesResponse',
    type: 'DING_FETCH_PLAN_CODES',
    startSuffix,
    keepNulls: true,
    send: dingList<{ provider_code?: string }, DingPlan>('plan_codes'),
  }),
  DingFinalTransaction: payment({
    key: 'DingFinalTransactionResponse',
    type: 'DING_FINAL_TRANSACTION',
    startSuffix,
    send: topUp<Priced | 'converted_amount' | 'wallet_currency' | 'email'>(action, 'ding', {
      category: 'E-Loads',
    }),
  }),

  NpnFetchPlanCodes: query({
    key: 'NpnFetchPlanCodesResponse',
    type: 'NPN_FETCH_PLAN_CODES',
    startSuffix,
    keepNulls: true,
    send: products<NpnProduct>('npn'),
  }),
  NpnFinalTransaction: payment({
    key: 'NpnFinalTransactionResponse',
    type: 'NPN_FINAL_TRANSACTION',
    startSuffix,
    send: topUp<'productCategory' | 'menu_id' | 'cost' | 'action_id'>(mobileAction, 'npn', {
      wallet_currency: 'SGD',
    }),
  }),

  FetchMyrLoading: query({
    key: 'FetchMyrLoadingResponse',
    type: 'MYR_FETCH_LOADING',
    startSuffix,
    keepNulls: true,
    send: products<MyrProduct>('anypay'),
  }),
  AnypaySend: payment({
    key: 'MyrLoadingTransactionResponse',
    type: 'MYR_FINAL_TRANSACTION',
    startSuffix,
    send: topUp<Priced | 'category'>(mobileAction, 'anypay', {
      type: 'ANYPAY',
      wallet_currency: 'MYR',
    }),
  }),
});
