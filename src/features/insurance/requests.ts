import type { ActionReply } from '@/core/api/actionApi';
import { ApiConfig } from '@/core/api/config';
import { isRecord } from '@/core/api/http';
import { action, mobileAction } from '@/core/requests/senders';
import {
  defineRequests,
  payment,
  query,
  request,
  type Sender,
  unknownPaymentMessage,
} from '@/core/requests/table';
import { settings } from '@/core/settings.generated';
import { createReducer, joinReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';
import { fetchIdTypes } from '@/shared/remittance/ids';
import * as ctpl from './ctpl/senders';
import * as malayan from './malayan/senders';
import * as classic from './malayanclassic/senders';

/** The server sends codes and amounts sometimes as text, sometimes as numbers. */
export type StringOrNumber = string | number;

export type Coverage = { coverage: StringOrNumber; coverage_name: string; amount?: StringOrNumber };
export type Policy = { option_id: StringOrNumber; coverage_details?: Coverage[] };

/**
 * One payment term. `inclusion_name` and `amount` have a part for each benefit, joined by " - ".
 */
export type Rate = Partial<
  Record<
    'coverage_id' | 'inclusion_name' | 'amount' | 'selling_price' | 'discount' | 'amount_due',
    StringOrNumber
  >
>;

export type HealthCard = { value: StringOrNumber; label: string };

export type CardDetails = { price?: StringOrNumber } & Partial<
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
    string | null
  >
>;

type Purchase = Record<string, StringOrNumber | null | undefined>;

const placeholder = { ip_address: ApiConfig.placeholderIp };

const lookUp = <Body extends object | undefined, Reply>(method: string) =>
  mobileAction<Body, Reply>(method, { fixedFields: placeholder });

/** For requests that no screen sends: the caller passes the whole body and the server method. */
const unusedSender = (endpoint: typeof action): Sender<{ actionId: string }, unknown> => ({
  send: (body) => endpoint(body.actionId, { omitDefaultFields: true }).send(body),
  read: (stored) => (stored as ActionReply).data,
});

const createCOC = mobileAction<Purchase, object>('coc_mobile/createCOC', {
  fixedFields: { ...placeholder, key: settings.fpgKey, paymentType: 'WENZO' },
});

/** "Transaction Pending" means that the server has accepted the purchase. */
function pendingAsSuccess(error: unknown) {
  if (isRecord(error) && error.message === 'Transaction Pending, Please call Technical Support.')
    return { data: { S: 1, M: error.message } };
  throw error;
}

const definition = <Body, Reply>(key: string, type: string, send: Sender<Body, Reply>) =>
  ({ key: `${key}Response`, type, send, startSuffix: 'INPROGRESS' }) as const;

const table = defineRequests('insurance', {
  FetchPolicyOptions: query(
    definition(
      'FetchPolicyOptions',
      'FETCH_POLICY_OPTIONS',
      lookUp<undefined, { T_DATA?: Policy[] }>('coc_mobile/get_federal_options'),
    ),
  ),
  FetchFederalRates: query(
    definition('FetchFederalRates', 'FETCH_FEDERAL_RATES', unusedSender(mobileAction)),
  ),
  FetchFederalDetails: query(
    definition(
      'FetchFederalDetails',
      'FETCH_FEDERAL_DETAILS',
      lookUp<{ optionid: StringOrNumber }, { T_DATA?: Rate[] }>('coc_mobile/get_federal_ratev2'),
    ),
  ),
  FPGSubmit: payment(
    definition('FPGSubmit', 'FPG_SUBMIT', {
      ...createCOC,
      send: (body: Purchase) => createCOC.send(body).catch(pendingAsSuccess),
    }),
  ),

  FetchMaxiCareProducts: query(
    definition(
      'FetchMaxiCareProducts',
      'FETCH_MAXICARE_PRODUCTS',
      lookUp<undefined, { D?: HealthCard[] }>('kzr_maxicare_api/get_products'),
    ),
  ),
  FetchMaxiCareDetails: query({
    ...definition(
      'FetchMaxiCareDetails',
      'FETCH_MAXICARE_DETAILS',
      lookUp<{ id: StringOrNumber }, { D?: CardDetails[] }>('kzr_maxicare_api/product_details'),
    ),
    keepNulls: true,
  }),
  MaxiCareSubmit: payment(
    definition(
      'MaxiCareSubmit',
      'MAXICARE_SUBMIT',
      action<Purchase & { trans_pass: string }, { TN?: string }>('kzr_maxicare_api/transac', {
        sign: 'transaction',
        passwordKey: 'trans_pass',
        autoFields: ['ip_address'],
      }),
    ),
  ),

  MalayanSubmit: payment(definition('MalayanSubmit', 'MALAYAN_SUBMIT', unusedSender(action))),
  MalayanGetOptionsCount: query(
    definition('MalayanGetOptionsCount', 'MALAYAN_GET_OPTIONS_COUNT', malayan.optionsCount),
  ),
  MalayanGetPolicies: query(
    definition('MalayanGetPolicies', 'MALAYAN_GET_POLICIES', malayan.policies),
  ),
  MalayanFetchSummaryRates: query(
    definition('MalayanSummaryRates', 'MALAYAN_SUMMARY_RATES', malayan.rates),
  ),
  MalayanV2ProceedPaTransaction: payment({
    ...definition('MalayanProceedTransaction', 'MALAYAN_PROCEED', malayan.purchase),
    unknownOutcomeMessage: `${malayan.MALAYAN_V2_PROCEED_GENERIC_ERR} ${unknownPaymentMessage}`,
  }),

  MalayanGetPolicyNumber: query(
    definition('MalayanGetPolicyNumber', 'MALAYAN_GET_POLICY_NUMBER', classic.plans),
  ),
  MalayanGetRates: query({
    ...definition('MalayanGetRates', 'MALAYAN_GET_RATES', classic.rates),
    keepNulls: true,
  }),
  MalayanProceedTransaction: payment(
    definition('MalayanProceedTransaction', 'MALAYAN_PROCEED', classic.purchase),
  ),

  FetchIdType: query({
    ...definition('FetchIdType', 'FETCH_ID_TYPE', fetchIdTypes),
    typePrefix: 'banktobank',
  }),
  CtplFetchVehicleType: query(
    definition('CtplFetchVehicleType', 'CTPL_FETCH_VEHICLE_TYPE', ctpl.vehicleTypes),
  ),
  CtplFetchVehicleBrandModel: query(
    definition('CtplFetchVehicleBrandModel', 'CTPL_FETCH_VEHICLE_BRAND', ctpl.brands),
  ),
  CtplGetTotalPremium: query(
    definition('CtplGetTotalPremium', 'CTPL_GET_TOTAL_PREMIUM', ctpl.premium),
  ),
  /** The picture is uploaded before the payment: if the upload fails, nothing has been paid. */
  uploadCtplImage: request(definition('CtplUploadImage', 'CTPL_UPLOAD_IMAGE', ctpl.picture)),
  CtplProceedTransaction: payment({
    ...definition('CtplProceedTransaction', 'CTPL_PROCEED_TRANSACTION', ctpl.purchase),
  }),
});

export const { requests } = table;

const POLICY_SET = 'insurance/types/MALAYAN_SELECTED_POLICY_SET';

export const setMalayanSelectedPolicy = (data: malayan.SelectedPolicy) => ({
  type: POLICY_SET,
  data,
});

export const selectMalayanPolicy = (state: AppState) =>
  (state.insurance.MalayanSelectedPolicy as { data: malayan.SelectedPolicy | null }).data;

export const insurance = joinReducers(
  table.reducer,
  createReducer(
    { MalayanSelectedPolicy: { data: null as unknown } },
    { [POLICY_SET]: (_, { data }) => ({ MalayanSelectedPolicy: { data } }) },
  ),
);
