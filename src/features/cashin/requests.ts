import { ApiConfig } from '@/core/api/config';
import type { JsonReply } from '@/core/api/jsonApi';
import type { PictureUrl } from '@/core/images';
import { type Amount, isPositiveAmount, toCentavos } from '@/core/money';
import { action, jsonPost, jsonPostForData, mobileAction, upload } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';
import { isWebUrl } from '@/platform/links';
import { type CardPayment, cardPaymentMessage } from '@/shared/cardPayment/payment';

type Fields = Record<string, unknown>;

export type DragonpayChannel = {
  procId?: string;
  shortName?: string;
  longName?: string;
  logo?: PictureUrl;
  /** May contain HTML. */
  remarks?: string;
  minAmount?: Amount;
  maxAmount?: Amount;
  category?: string;
  /** The name of one of the app's own cash-in methods; missing for Dragonpay channels. */
  name?: string;
  isActive?: unknown;
};

export type DragonpayTransaction = {
  txnid: string;
  refno?: string;
  amount: Amount;
  ccy?: string;
  charge?: Amount;
  status?: string;
  message?: string;
};

/** Each field that is a record with an `amount` is a payment. */
export type HistoryPage = Fields & { message?: string; total_pages?: Amount };

export type Inquiry = { S?: unknown; M?: unknown; TxnId?: string; Msg?: string };

export type Rates = { amount: Amount; charge?: Amount };

type CardRecord = {
  id: string;
  card?: {
    currency?: string | null;
    card_information?: {
      country?: string | null;
      masked_card_number?: string;
      network?: string | null;
    };
  };
};

type CardRatesBody = { amount: string } & Partial<
  Record<'channel' | 'country' | 'currency', string | null>
>;

type GatewayReply = { response_advise?: string; response_message?: string };

/** The error text if the payment gateway has already refused the payment. */
export const failureOf = ({ response_advise, response_message = '' }: GatewayReply) =>
  response_advise === 'Transaction has failed.' ? (response_message ?? '') : undefined;

export const notPaid = {
  title: 'Cash in not completed',
  message: 'You left before the payment page opened. Please start again.',
};

/** For a bank deposit that the member has reported. */
export const beingProcessed = {
  title: 'Transaction is being processed.',
  message: 'Your fund will be credited once payment is confirmed.',
};

const withIp = { autoFields: ['regcode', 'ip'] } satisfies Parameters<typeof jsonPost>[1];

/** Unless the payment is refused, the reply has the payment page's address in `field`. */
const pageRequest = <Field extends string>(path: string, field: Field) =>
  requireInReply(
    jsonPostForData<Fields, GatewayReply & { [Name in Field]?: string }>(path, withIp),
    ({ data }) => isWebUrl(data[field]) || (field !== 'cc_info' && failureOf(data) !== undefined),
  );

const signedOnline = { sign: 'session', autoFields: ['ip_address', 'ip'] } satisfies Parameters<
  typeof action
>[1];

const startSuffix = 'INPROGRESS';

export const { reducer: cashin, requests } = defineRequests('cashin', {
  uploadDepositSlip: request({
    key: 'depositSlip',
    type: 'UPLOAD_DEPOSIT_SLIP',
    send: upload('/src/upload/fundrequest', {
      name: 'DepositSlip.png',
      requiredInReply: ['filename'],
    }),
  }),
  fundrequest: payment({
    key: 'fundrequest',
    type: 'FUND_REQUEST',
    startSuffix,
    clearOnStart: true,
    send: action<Fields & { refno: string; transpass: string }, { TN?: string }>(
      'kzr_funding_service/fund_request',
      {
        sign: 'transaction',
        autoFields: ['session'],
        // The server expects this branch name and the fixed IP address.
        fixedFields: {
          fundtype: 'WENZO',
          deposittype: 'Bank',
          branchname: 'ass',
          ip: ApiConfig.placeholderIp,
        },
      },
    ),
    successMessage: ({ TN }) =>
      joinWords(beingProcessed.title, beingProcessed.message, TN && `Transaction No. ${TN}`),
    unknownOutcomeMessage:
      'We did not get a clear response, so your deposit may have been submitted. Please contact customer care before you submit it again.',
  }),

  FetchDragonpayServices: query({
    key: 'FetchDragonpayServicesResponse',
    type: 'FETCH_DRAGONPAY_SERVICES',
    startSuffix,
    // This method's name starts with the server's address, so the request's URL has it twice.
    send: mobileAction<undefined, { DATA?: DragonpayChannel[] }>(
      `${ApiConfig.mobile}/kzr_funding_service/fetchServices`,
      { omitDefaultFields: true },
    ),
  }),
  GetTrackingNumber: query({
    key: 'GetTrackingNumberResponse',
    type: 'GET_TRACKING_NUMBER',
    send: requireInReply(
      action<undefined, { TN: string }>(
        'kzr_funding_service/generate_tracking_online_reload_DP',
        signedOnline,
      ),
      ({ TN }) => TN,
    ),
  }),
  FundRequestDP: payment({
    key: 'FundRequestDPResponse',
    type: 'FUND_REQUEST_DP',
    send: {
      ...action<Fields, { charge?: Amount }>('kzr_funding_service/fundrequestdp', signedOnline),
      isSuccessWithoutCode: ({ charge }) => charge !== undefined,
    },
    successMessage: () => notPaid.message,
    unknownOutcomeMessage:
      'We did not get a clear response. This cash in may appear as pending in "Recent Transaction", but you have not paid anything.',
  }),
  FetchTransHistory: query({
    key: 'FetchTransHistoryResponse',
    type: 'FETCH_TRANS_HISTORY',
    startSuffix,
    send: {
      ...action<{ page: number }, HistoryPage>('kzr_fundtransferhistory/fetchHistory', {
        fixedFields: { type: 'dragonpay' },
      }),
      isSuccessWithoutCode: ({ message }) => message === 'No Existing Transaction',
    },
  }),
  DragonpayInquiry: query({
    key: 'DragonpayInquiryResponse',
    type: 'DRAGONPAY_INQUIRY',
    startSuffix,
    send: requireInReply(
      action<{ txnid: string }, Inquiry>('kzr_fundtransferhistory/dragonpayInquiry'),
      ({ S, M, Msg }) => Number(S) === 201 || M || Msg,
    ),
  }),

  CreateCreditCardInfo: request({
    key: 'CreateCreditCardInfoResponse',
    type: 'CREATE_CREDIT_CARD_INFO',
    keepNulls: true,
    send: requireInReply(
      jsonPostForData<Fields, CardRecord>('/cashin-v2/create_credit_card_info_xendit', {
        autoFields: ['regcode', 'email', 'session', 'ip'],
      }),
      ({ data }) => data.id,
    ),
  }),
  FetchServiceCharge: query({
    key: 'FetchServiceChargeResponse',
    type: 'FETCH_SERVICE_CHARGE',
    typePrefix: 'hotel',
    startSuffix,
    send: requireInReply<{ total: Amount; charge?: Amount }, CardRatesBody>(
      jsonPost('/cashin-v2/check_rates_credit_card_xendit', { autoFields: ['regcode'] }),
      ({ total, charge }) => isPositiveAmount(total) && toCentavos(charge) >= 0,
    ),
  }),
  PayViaCreditCard: payment({
    key: 'PayViaCreditCardResponse',
    type: 'PAY_VIA_CREDIT_CARD',
    send: requireInReply(
      jsonPostForData<{ amount: string; payment_method_id: string }, CardPayment>(
        '/cashin-v2/pay_via_credit_card_xendit',
        withIp,
      ),
      ({ data }) => data.id,
    ),
    successMessage: ({ data }) => cardPaymentMessage(data).message,
  }),
  CheckStatusPayment: query({
    key: 'CheckStatusPaymentResponse',
    type: 'CHECK_STATUS_PAYMENT',
    typePrefix: 'hotel',
    startSuffix,
    send: requireInReply(
      jsonPostForData<{ request_payment_id: string }, { status?: string }>(
        '/cashin-v2/check_status_credit_card_xendit',
        { autoFields: ['regcode'] },
      ),
      ({ data }) => data.status,
    ),
  }),
  /** No screen sends this request yet. Its caller names the server method in `actionId`. */
  AddToWallet: request({
    key: 'AddToWalletResponse',
    type: 'ADD_TO_WALLET',
    typePrefix: 'hotel',
    startSuffix,
    send: action<Fields & { actionId: string }, Fields>('', {
      omitDefaultFields: true,
      autoFields: ['ip'],
    }),
  }),

  CreateWalletCharge: request({
    key: 'CreateWalletChargeResponse',
    type: 'CREATE_WALLET_CHARGE',
    startSuffix,
    send: pageRequest('/paynamics/wallet', 'payment_action_info'),
  }),
  CreateCardCharge: request({
    key: 'CreateCardChargeResponse',
    type: 'CREATE_CARD_CHARGE',
    startSuffix,
    send: pageRequest('/paynamics/card', 'cc_info'),
  }),

  WenzopayRates: query({
    key: 'WenzopayRatesResponse',
    type: 'WENZOPAY_RATES_TRANSACTION',
    startSuffix,
    keepNulls: true,
    successAction: ({ data }: JsonReply) => ({ data }),
    send: requireInReply(
      jsonPostForData<{ amount: string; cardType: string }, Rates>(
        '/cashinv2/wenzopay_rates_updated',
        { autoFields: ['regcode', 'session'] },
      ),
      // A missing charge means that there is none, but with an unreadable charge the total is
      // unknown.
      ({ data }) => isPositiveAmount(data.amount) && toCentavos(data.charge) >= 0,
    ),
  }),
  WenzopayCreateTransaction: request({
    key: 'WenzopayCreateTransactionResponse',
    type: 'WENZOPAY_CREATE_TRANSACTION',
    startSuffix,
    send: pageRequest('/cashinv2/create_wenzopay_transaction', 'url'),
  }),
});
