import { jsonPost, mobileAction } from '@/core/requests/senders';
import { defineRequests, payment, query, type Sender } from '@/core/requests/table';
import { joinReducers } from '@/core/store/reducers';
import { abroadRequests } from './abroad/requests';

type Plan = {
  plancode: string;
  /** The price in pesos. */
  amount?: string | number;
};

/** Airtime of a fixed value. */
export type RegularPlan = Plan & {
  telcoName: string;
  telcoCode: string | null;
  sku: string | null;
};

/** Airtime with calls, texts or data on top; `inclusion` names them and may hold markup. */
export type SpecialPlan = Plan & {
  TELCO: string;
  telcoCode: string | null;
  description: string | null;
  inclusion?: string | null;
};

export type PrepaidCard = Plan & {
  'CATEGORY DESC': string;
  productname: string;
  description?: string;
};

const plans = <Item>(product: string, sign?: 'session') =>
  mobileAction<undefined, { D?: Item[] }>(`kzr_tolvo_api/availablePlancode/${product}`, { sign });

export type SummaryValues = { mobile: string; transpass: string };

const purchase = <Order>(method: string): Sender<Order & SummaryValues, { TI?: string }> =>
  mobileAction<SummaryValues, { TI?: string }>(`kzr_airtime_loading/${method}`, {
    sign: 'transaction',
    autoFields: ['ip'],
  });

type LoadOrder = Pick<RegularPlan, 'plancode' | 'amount' | 'sku'> & { telco: string | null };

const list = { startSuffix: 'INPROGRESS', initial: [], clearOnStart: true } as const;

const local = defineRequests('loading', {
  fetchRegularPlancodes: query({
    ...list,
    key: 'regularLoad',
    type: 'FETCH_REGULAR_LOAD',
    keepNulls: true,
    send: plans<RegularPlan>('RegularLoad'),
  }),
  fetchSpecialPlancodes: query({
    ...list,
    key: 'specialCard',
    type: 'FETCH_SPECIAL_CARD',
    keepNulls: true,
    send: plans<SpecialPlan>('SpecialLoad'),
  }),
  fetchPrepaidCard: query({
    ...list,
    key: 'prepaidCard',
    type: 'FETCH_PREPAID_CARD',
    send: plans<PrepaidCard>('PrepaidCards', 'session'),
  }),
  regular: payment({
    key: 'regular',
    type: 'REGULAR_LOAD',
    startSuffix: 'INPROGRESS',
    send: purchase<LoadOrder>('glyph_buy_order'),
  }),
  special: payment({
    key: 'prepaid',
    type: 'PREPAID_LOAD',
    startSuffix: 'INPROGRESS',
    send: purchase<LoadOrder & { loadType: 'special' }>('glyph_buy_order'),
  }),
  prepaid: payment({
    key: 'prepaid',
    type: 'PREPAID_LOAD',
    startSuffix: 'INPROGRESS',
    send: purchase<{ syscode: string }>('lccard_loading_v2'),
  }),
  /** How much load the member has bought today, in pesos. */
  FetchTotalLocalLoading: query({
    key: 'FetchTotalLocalLoadingResponse',
    type: 'FETCH_TOTAL_LOADING',
    startSuffix: 'INPROGRESS',
    send: jsonPost<undefined, unknown>('/loading/daily_total_transaction', {
      autoFields: ['regcode', 'date'],
    }),
  }),
});

export const { requests } = local;

export const buyload = joinReducers(local.reducer, abroadRequests);
