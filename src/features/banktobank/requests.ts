import { ApiConfig } from '@/core/api/config';
import type { JsonReply } from '@/core/api/jsonApi';
import { withoutNulls } from '@/core/api/withoutNulls';
import { type Amount, toNumber } from '@/core/money';
import { sendAndCheck } from '@/core/requests/checkReply';
import { action, jsonGet, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query, request, type Sender } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { ipAddress } from '@/platform/device';
import { fetchIdTypes, kycUpload, unknownRegistration } from '@/shared/remittance/ids';
import { type Banks, formatNetbankBanks } from './banks';
import type {
  BankEntry,
  BankReceiverRecord,
  BankSenderRecord,
  HistoryEntry,
  Settlement,
  TransferService,
} from './records';
import { getNetbankTransactionFailureMessage, isNetbankTransactionSuccessful } from './rules';

type Fields = Record<string, unknown>;
type Names = { firstname?: string; lastname?: string };
type BankReply = JsonReply<{ banks?: Banks }> & { banks?: Banks };

const asReply = <Data>(stored: unknown) => stored as JsonReply<Data>;

const bankList: Sender<string, JsonReply<BankEntry[]>> = {
  async send(service) {
    const rail = service.toUpperCase();
    if (!rail) throw { message: 'Service type is required' };
    const path = `/cashoutv2/netbank/bank-list?type=${rail}`;
    const { data, banks, ...reply } = withoutNulls(
      await sendAndCheck(jsonGet(path), undefined),
    ) as BankReply;
    const list = formatNetbankBanks(data?.banks ?? banks, rail);
    return { code: 200, message: 'Bank list fetched', ...reply, data: list };
  },
  read: asReply,
};

const registration = (method: string) => ({
  send: action<Fields, object>(`kzr_wenzo_service/${method}`, { autoFields: ['ip_address'] }),
  unknownOutcomeMessage: unknownRegistration,
});

const ubxPath = (service: TransferService, method: string) =>
  `/cashoutv2/ubx_v2_${service === 'INSTAPAY' ? 'instapay' : 'pesonet'}_${method}`;

const ubxTransfer: Sender<{ body: Fields; service: TransferService }, JsonReply> = {
  send: ({ body, service }) => jsonPost(ubxPath(service, 'proceed')).send(body),
  read: asReply,
};

const rateList = requireInReply<{ data: Record<string, Amount>[] }, Fields>(
  jsonPost('/cashoutv2/ubx_rates'),
  ({ data }) => data[0],
);

/** Fetches the transfer's fees. The reply's `params` are the given ones with the fees added. */
const ubxRates: Sender<
  { params: Fields; service: TransferService },
  JsonReply & { params?: Fields }
> = {
  async send({ params, service }) {
    const body = { regcode: params.regcode, amount: params.amount, service_type: service };
    const reply = await sendAndCheck(rateList, body);
    const [rates] = reply.data;
    const fees = {
      charge: toNumber(rates.totalCharge),
      income: toNumber(rates.outletNet),
      companyincome: toNumber(rates.netRevenue),
      unilevel: toNumber(rates.grossPerUnilevel),
      callbackURL: `${ApiConfig.urlv2}/cashoutv2/ubx_callback`,
      ip: await ipAddress(),
    };
    return { ...reply, params: { ...params, ...fees } };
  },
  read: asReply,
};

const fetchHistory = jsonPost<undefined, HistoryEntry[]>('/cashoutv2/transaction_history', {
  autoFields: ['regcode'],
});

/** Turns `null`, which the server sends for a member without transfers, into an empty list. */
const history: typeof fetchHistory = {
  ...fetchHistory,
  send: async (body) => (await fetchHistory.send(body)) ?? { data: [] },
};

export const { reducer: banktobank, requests } = defineRequests('banktobank', {
  getBankList: query({ key: 'GetBankListResponse', type: 'GET_BANK_LIST', send: bankList }),
  searchSender: query({
    key: 'SearchSenderResponse',
    type: 'SEARCH_SENDER',
    keepNulls: true,
    // An unclear reply must not open the registration: the member may already be registered.
    send: requireInReply(
      jsonPost<Names, BankSenderRecord | null>('/cashoutv2/netbank/search-sender', {
        autoFields: ['regcode'],
      }),
      ({ code, data }) => Number(code) === 200 || data?.id,
    ),
  }),
  searchReceiver: query({
    key: 'SearchReceiverResponse',
    type: 'SEARCH_RECEIVER',
    keepNulls: true,
    send: jsonPost<Names & { senderid: BankSenderRecord['id'] }, BankReceiverRecord[]>(
      '/cashoutv2/netbank/search-beneficiary',
    ),
  }),
  FetchIdType: query({
    key: 'FetchIdTypeResponse',
    type: 'FETCH_ID_TYPE',
    startSuffix: 'INPROGRESS',
    send: fetchIdTypes,
  }),
  uploadId: request({ key: 'UploadIdResponse', type: 'UPLOAD_ID', send: kycUpload }),
  addNewSender: request({
    key: 'AddNewSenderResponse',
    type: 'ADD_SENDER_HUB',
    startSuffix: 'INPROGRESS',
    ...registration('remittance_add_user_bsp'),
  }),
  UBXAddReceiver: request({
    key: 'UBXAddReceiverResponse',
    type: 'UBX_ADD_RECEIVER',
    ...registration('remittance_add_beneficiary_bsp'),
  }),
  proceedTransaction: payment({
    key: 'ProceedTransactionResponse',
    type: 'PROCEED_TRANSACTION',
    // After a reply that is neither 200 nor a refusal, the outcome is unknown.
    send: requireInReply(
      jsonPost<Fields, Settlement>('/cashoutv2/netbank/transact', {
        autoFields: ['regcode', 'ip'],
      }),
      ({ code }) => code === 200,
    ),
    successMessage: (reply) =>
      isNetbankTransactionSuccessful(reply)
        ? undefined
        : getNetbankTransactionFailureMessage(reply),
  }),
  TransactionHistory: query({
    key: 'TransactionHistoryResponse',
    type: 'TRANSACTION_HISTORY',
    startSuffix: 'INPROGRESS',
    send: history,
  }),
  InquireUBX: query({
    key: 'InquireUBXResponse',
    type: 'UBX_TRANSACTION_INQUIRE',
    startSuffix: 'INPROGRESS',
    send: jsonPost<{ i2iReference?: string; senderReference?: string }, unknown>(
      '/cashoutv2/ubx_v2_checkstatus',
      { autoFields: ['regcode'] },
    ),
  }),

  // No screen sends the requests below, for transfers through UBX, the server's other bank partner.
  UBXGetBankList: query({
    key: 'UBXGetBankListResponse',
    type: 'UBX_GET_BANK_LIST',
    send: jsonGet<TransferService, unknown>((service) => ubxPath(service, 'banklist')),
  }),
  UBXSearchSender: query({
    key: 'UBXSearchSenderResponse',
    type: 'UBX_SEARCH_SENDER',
    send: jsonPost<Fields, BankSenderRecord>('/cashoutv2/ubx_search_sender'),
  }),
  UBXSearchReceiver: query({
    key: 'UBXSearchReceiverResponse',
    type: 'UBX_SEARCH_RECEIVER',
    send: jsonPost<Fields, BankReceiverRecord[]>('/cashoutv2/ubx_search_beneficiary'),
  }),
  UBXPurposeList: query({
    key: 'UBXPurposeListResponse',
    type: 'UBX_PURPOSE_LISE',
    send: jsonGet<undefined, unknown>('/cashoutv2/ubx_v2_instapay_purpose'),
  }),
  UBXAddNewSender: request({
    key: 'UBXAddNewSenderResponse',
    type: 'UBX_ADD_SENDER_HUB',
    startSuffix: 'INPROGRESS',
    ...registration('remittance_add_user_bsp'),
  }),
  UBXFetchRates: query({ key: 'UBXFetchRatesResponse', type: 'UBX_FETCH_RATES', send: ubxRates }),
  UBXProceedTransaction: payment({
    key: 'UBXProceedTransactionResponse',
    type: 'UBX_PROCEED_TRANSACTION',
    send: ubxTransfer,
  }),
});
