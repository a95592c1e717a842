import { ApiConfig } from '@/core/api/config';
import { isRecord, parseJson, serverError } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { jsonGet, jsonPost, mobileAction } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';
import type { Downline } from './tree/rules';
import type { Product, Voucher, VoucherReceipt } from './vouchers/rules';

export type Fields = Record<string, string | number | undefined>;

export type Referral = { id?: string; fullname?: string; regcode?: string; entry_date?: string };

type Search = { action: string; datefrom: string; dateto: string; filtertype?: string };

type Conversion = { transpass: string; amount: string; payout_type: 1 | 2 };

const keyAndType = (key: string, type: string) => ({
  key,
  type,
  startSuffix: 'INPROGRESS' as const,
});

const dashboard = 'kzr_network_dashboard/fetch_network_dashboard';

const service = <Reply>(method: string) =>
  mobileAction<undefined, Reply>(`kzr_network_service/${method}`);

const buyCodes = <Body extends object | undefined>(method: string) =>
  mobileAction<Body, unknown>(`kzr_buycodes/${method}`, {
    sign: 'session',
    autoFields: ['session'],
    fixedFields: { trackno: ApiConfig.buyCodeTracking },
  });

const genealogy = mobileAction<{ regcode: string }, { M?: string }>(
  'kzr_registration_service/generate_geneology',
  { omitDefaultFields: true },
);

/** The members are a JSON string in the reply's message. */
function readMembers(stored: unknown) {
  const members = parseJson(genealogy.read(stored).M ?? '');
  if (members === undefined || members === null) throw serverError;
  return recordsIn(members as Downline[]);
}

const voucherGet = <Data>(path: string, field: string) =>
  jsonGet<Record<string, string | undefined>, Data>(
    (body) => `/voucher/${path}?${field}=${encodeURIComponent(body[field] ?? '')}`,
  );

const unknownOutcomeMessage =
  'We did not get a clear response, so your voucher may have been used. Please check its status in "My Vouchers".';

type VoucherBody = { voucher_id?: string };

export const describeVoucher = ({ voucher_id }: VoucherBody) => joinWords('Voucher', voucher_id);

const voucherUse = <Body extends VoucherBody>(path: string) => ({
  description: describeVoucher,
  successMessage: () => 'Your voucher has been used. You can see its status in "My Vouchers".',
  unknownOutcomeMessage,
  send: jsonPost<Body, unknown>(`/voucher/${path}`, { autoFields: ['regcode'] }),
});

/** A request that no screen sends yet. Its body must name the server method in `actionId`. */
const unusedRequest = (key: string, type: string) =>
  query({
    ...keyAndType(`${key}Response`, type),
    send: mobileAction<{ actionId: string }, unknown>('', { omitDefaultFields: true }),
  });

export const { reducer: network, requests } = defineRequests('network', {
  FetchDashboard: query({
    ...keyAndType('FetchDashboardResponse', 'FETCH_DASHBOARD'),
    keepOnError: true,
    persist: true,
    send: mobileAction<undefined, Fields>(dashboard, {
      sign: 'session',
      fixedFields: { action: 'network_dashboard' },
    }),
  }),
  FetchDashboardData: query({
    ...keyAndType('FetchDashboardDataResponse', 'FETCH_DASHBOARD_DATA'),
    send: mobileAction<{ action: string }, Fields>(dashboard, { sign: 'session' }),
  }),
  FetchReport: query({
    ...keyAndType('FetchReportResponse', 'FETCH_REPORT'),
    send: mobileAction<Search, Fields[]>('kzr_network_dashboard/fetch_network_requirements', {
      sign: 'session',
    }),
  }),

  FetchNetworkIncome: query({
    ...keyAndType('FetchNetworkIncomeResponse', 'FETCH_NETWORK_INCOME'),
    send: service<Fields>('network_income'),
  }),
  FetchNetworkMLMIncome: query({
    ...keyAndType('FetchNetworkMlmIncomeResponse', 'FETCH_NETWORKMLM_INCOME'),
    send: service<Fields>('network_MLM_income'),
  }),
  NetworkIncomeConvert: payment({
    ...keyAndType('NetworkIncomeConvertResponse', 'NETWORK_INCOME_CONVERT'),
    send: mobileAction<Conversion, { M?: string }>('kzr_network_service/network_income_convert', {
      sign: 'transaction',
      fixedFields: { claimant: '' },
    }),
  }),

  DirectReferrals: query({
    ...keyAndType('DirectReferralsResponse', 'DIRECT_REFERRALS'),
    send: service<{ directReferral?: Referral[] }>('direct_referral'),
  }),
  IndirectReferrals: query({
    ...keyAndType('IndirectReferralsResponse', 'INDIRECT_REFERRALS'),
    send: service<{ directReferral?: Referral[] }>('indirect_referral'),
  }),
  GenealogyList: query({
    ...keyAndType('FetchGenealogyResponse', 'FETCH_GENEALOGY'),
    send: { send: genealogy.send, read: readMembers },
  }),

  FetchRetailCodes: query({
    ...keyAndType('RetailCodes', 'FETCH_RETAIL_CODES'),
    send: buyCodes<undefined>('new_buycodes_regcode_listing'),
  }),
  ShareCodeViaEmail: request({
    ...keyAndType('ShareRetailCodes', 'SHARE_RETAIL_CODE'),
    send: buyCodes<{ email: string }>('share_retailer_regcode'),
  }),

  FetchVouchersList: query({
    key: 'FetchVouchersListResponse',
    type: 'FETCH_VOUCHERS_LIST',
    send: voucherGet<Voucher[]>('transaction', 'search'),
  }),
  FetchVoucherProducts: query({
    key: 'FetchVoucherProductsResponse',
    type: 'FETCH_VOUCHER_PRODUCT',
    send: voucherGet<Product[]>('products', 'voucher_id'),
  }),
  GenerateReceipt: query({
    key: 'GenerateReceiptResponse',
    type: 'GENERATE_RECEIPT',
    send: requireInReply(voucherGet<VoucherReceipt>('receipt', 'trackingno'), ({ data }) =>
      isRecord(data),
    ),
  }),
  ClaimVoucher: payment({
    key: 'ClaimVoucherResponse',
    type: 'CLAIM_VOUCHER',
    ...voucherUse<{ voucher_id: string; product_id: Product['id'] }>('claim'),
  }),
  ConvertVoucherToPoints: payment({
    key: 'ConvertVoucherToPointsResponse',
    type: 'CONVERT_VOUCHER_TO_POINTS',
    ...voucherUse<{ voucher_id?: string }>('convert-to-points'),
  }),

  FetchMLMIncomeSummary: unusedRequest('FetchMLMIncomeSummary', 'FETCH_MLMINCOME_SUMMARY'),
  SearchPersonalSales: unusedRequest('SearchPersonalSales', 'SEARCH_PERSONAL_SALES'),
  SearchLeadershipBonus: unusedRequest('SearchLeadershipBonus', 'SEARCH_LEADERSHIP_BONUS'),
  SearchMLMPoints: unusedRequest('SearchMLMPoints', 'SEARCH_MLM_POINTS'),
  SearchMLMRebates: unusedRequest('SearchMLMRebates', 'SEARCH_MLM_REBATES'),
  FetchMyPointsSummary: unusedRequest('FetchMyPointsSummary', 'FETCH_MY_POINTS_SUMMARY'),
  FetchWeeklyIncome: unusedRequest('FetchWeeklyIncome', 'FETCH_WEEKLY_INCOME'),
  FetchPayoutHistory: unusedRequest('FetchPayoutHistory', 'FETCH_PAYOUT_HISTORY'),
  FetchRightDownlines: unusedRequest('FetchRightDownlines', 'FETCH_RIGHT_DOWNLINES'),
  FetchLeftDownlines: unusedRequest('FetchLeftDownlines', 'FETCH_LEFT_DOWNLINES'),
  FetchQuotaReport: unusedRequest('FetchQuotaReport', 'FETCH_QUOTA_REPORT'),
});
