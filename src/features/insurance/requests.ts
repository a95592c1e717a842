import type { ActionReply } from '@/core/api/actionApi';
import { ApiConfig } from '@/core/api/config';
import { isRecord } from '@/core/api/http';
import { action, mobileAction } from '@/core/requests/senders';
import { defineRequests, payment, query, type Sender } from '@/core/requests/table';
import { settings } from '@/core/settings.generated';

/** The server writes codes and amounts now as text, now as numbers. */
export type Value = string | number;

export type Coverage = { coverage: Value; coverage_name: string; amount?: Value };
export type Policy = { option_id: Value; coverage_details?: Coverage[] };

/** One payment term of a policy. Its benefits' names and amounts are each joined by " - ". */
export type Rate = Partial<
  Record<
    'coverage_id' | 'inclusion_name' | 'amount' | 'selling_price' | 'discount' | 'amount_due',
    Value
  >
>;

export type HealthCard = { value: Value; label: string };

export type CardDetails = { price?: Value } & Partial<
  Record<
    | 'name'
    | 'product_code'
    | 'plan_code'
    | 'service'
    | 'highlights'
    | 'coverage'
    | 'includes'
    | 'inpatient_coverage'
    | 'excludes'
    | 'additional_benefits'
    | 'exclusions_and_limitations',
    string
  >
>;

type Purchase = Record<string, Value | undefined>;

const placeholder = { ip_address: ApiConfig.placeholderIp };

const lookUp = <Body extends object | undefined, Reply>(method: string) =>
  mobileAction<Body, Reply>(method, { always: placeholder });

const asGiven: Sender<{ actionId: string }, unknown> = {
  send: (body) => mobileAction(body.actionId, { bare: true }).send(body),
  read: (kept) => (kept as ActionReply).data,
};

const createCOC = mobileAction<Purchase, object>('coc_mobile/createCOC', {
  always: { ...placeholder, key: settings.fpgKey, paymentType: 'WENZO' },
});

/** With these very words the server refuses a purchase that it has taken. */
function unlessPending(error: unknown) {
  if (isRecord(error) && error.message === 'Transaction Pending, Please call Technical Support.')
    return { data: error };
  throw error;
}

const row = <Body, Reply>(key: string, type: string, send: Sender<Body, Reply>) =>
  ({ key: `${key}Response`, type, send, starts: 'INPROGRESS' }) as const;

export const { reducer: insurance, requests } = defineRequests('insurance', {
  FetchPolicyOptions: query(
    row(
      'FetchPolicyOptions',
      'FETCH_POLICY_OPTIONS',
      lookUp<undefined, { T_DATA?: Policy[] }>('coc_mobile/get_federal_options'),
    ),
  ),
  /** No screen sends it; its caller brings the whole body, the server method included. */
  FetchFederalRates: query(row('FetchFederalRates', 'FETCH_FEDERAL_RATES', asGiven)),
  FetchFederalDetails: query(
    row(
      'FetchFederalDetails',
      'FETCH_FEDERAL_DETAILS',
      lookUp<{ optionid: Value }, { T_DATA?: Rate[] }>('coc_mobile/get_federal_ratev2'),
    ),
  ),
  FPGSubmit: payment(
    row('FPGSubmit', 'FPG_SUBMIT', {
      ...createCOC,
      send: (body: Purchase) => createCOC.send(body).catch(unlessPending),
    }),
  ),

  FetchMaxiCareProducts: query(
    row(
      'FetchMaxiCareProducts',
      'FETCH_MAXICARE_PRODUCTS',
      lookUp<undefined, { D?: HealthCard[] }>('kzr_maxicare_api/get_products'),
    ),
  ),
  FetchMaxiCareDetails: query(
    row(
      'FetchMaxiCareDetails',
      'FETCH_MAXICARE_DETAILS',
      lookUp<{ id: Value }, { D?: CardDetails[] }>('kzr_maxicare_api/product_details'),
    ),
  ),
  MaxiCareSubmit: payment(
    row(
      'MaxiCareSubmit',
      'MAXICARE_SUBMIT',
      action<Purchase, { TN?: string }>('kzr_maxicare_api/transac', {
        sign: 'transaction',
        password: 'trans_pass',
        adds: ['ip_address'],
      }),
    ),
  ),
});
