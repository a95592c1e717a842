import { ApiConfig } from '@/core/api/config';
import { type Amount, isAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { withFees } from '@/shared/remittance/fees';
import { isRate } from './rules';

type Password = { transpass: string };
export type TransactionReply = { M?: string; TN?: string };

export type Currency = 'SGD' | 'AED' | 'QAR' | 'HKD' | 'MYR';

export type Rate = { currency?: string; rate?: Amount; datetime?: string };

/** The service charge for a range of amounts, all in pesos. */
export type Bracket = Partial<Record<'start_amount' | 'end_amount' | 'service_charge', Amount>>;

/** The amount and its fees are in the foreign currency. */
export type Transfer = { amount: string; currency: string; sourcetype: string };
export type TransferFees = { sysfee?: Amount; charge?: Amount };

/** The amount is in pesos. */
export type Conversion = { amount: string; currency: string };
/**
 * `C` is the currency, `R` the pesos for one unit; `WZ` and `FA` are what wallet and fund will have
 * after the conversion.
 */
export type Quote = { M?: string; C?: string; R: Amount; WZ?: Amount; FA?: Amount };

type FundOrder = Password & { d_regcode: string; amount: string };
type FundReply = TransactionReply & Partial<Record<Currency, Amount>>;

/** The reply has the fund's new balance in a field named after its currency. */
const fundRequest = (currency: Currency, key: string, type: string, method: string) =>
  payment({
    key,
    type,
    startSuffix: 'INPROGRESS',
    clearOnStart: true,
    send: {
      ...action<FundOrder, FundReply>(method, {
        sign: 'transaction',
        autoFields: ['session', 'ip'],
      }),
      isSuccessWithoutCode: (reply: FundReply) => isAmount(reply[currency]),
    },
  });

export const { reducer: forexRequests, requests } = defineRequests('sendmoney', {
  FetchForexRates: query({
    key: 'FetchForexRatesResponse',
    type: 'FETCH_FOREX_RATES',
    startSuffix: 'INPROGRESS',
    persist: true,
    send: action<undefined, { T_DATA?: Rate[] }>('kzr_wenzo_service/get_foreign_exchange_rate'),
  }),

  SgdFundRequest: fundRequest(
    'SGD',
    'SgdFundRequestResponse',
    'SGD_FUND_REQUEST',
    'kzr_funding_service/sgd_fundrequest',
  ),
  AedFundRequest: fundRequest(
    'AED',
    'AedFundRequestResponse',
    'AED_FUND_REQUEST',
    ApiConfig.aedFundMethod,
  ),
  QatarFundRequest: fundRequest(
    'QAR',
    'QatarFundRequestResponse',
    'QATAR_FUND_REQUEST',
    'kzr_funding_service/qatar_fundrequest',
  ),
  HkdFundRequest: fundRequest(
    'HKD',
    'HkdFundRequestResponse',
    'HKD_FUND_REQUEST',
    'kzr_funding_service/hkd_fundrequest',
  ),
  MyrFundRequest: fundRequest(
    'MYR',
    'MyrFundRequestResponse',
    'MYR_FUND_REQUEST',
    'kzr_funding_service/myr_fundrequest',
  ),

  ForexWenzoCheckBalance: query({
    key: 'ForexWenzoCheckBalanceResponse',
    type: 'FOREX_WENZO_CHECK_BALANCE',
    clearOnStart: true,
    send: requireInReply<{ R: Amount; INFO?: Bracket[] }, { amount: Amount; currency: string }>(
      action('kzr_wenzo_service/forexwenzo_currencyrates', {
        sign: 'session',
        autoFields: ['session'],
      }),
      ({ R, INFO = [] }) => isRate(R) && Array.isArray(INFO),
    ),
  }),
  ForexWenzoCheckRates: query({
    key: 'ForexWenzoCheckRatesResponse',
    type: 'FOREX_WENZO_CHECK_RATES',
    clearOnStart: true,
    send: withFees(
      action<Transfer, TransferFees>('kzr_wenzo_service/forexwenzo_rates', { sign: 'session' }),
      ({ sysfee, charge }) => [sysfee, charge],
    ),
  }),
  ForexWenzoTransactionConfirm: payment({
    key: 'ForexWenzoTransactionResponse',
    type: 'FOREX_WENZO_CHECK_TRANSACTION',
    clearOnStart: true,
    send: action<Transfer & Password & { clientregcode: string }, TransactionReply>(
      'kzr_wenzo_service/forextransfer_to_wenzo_confirm_latest',
      { sign: 'transaction', autoFields: ['ip'] },
    ),
  }),

  WenzoConversionVerifyRates: query({
    key: 'WenzoConversionRatesResponse',
    type: 'CONVERSION_VERIFY_RATES',
    clearOnStart: true,
    send: requireInReply<Quote, Conversion>(
      action('kzr_wenzo_service/wenzo_to_forextrade_new', { sign: 'session' }),
      ({ R }) => isRate(R),
    ),
  }),
  WenzoConversionSubmit: payment({
    key: 'WenzoConversionSubmitResponse',
    type: 'WENZO_CONVERSION_SUBMIT',
    clearOnStart: true,
    send: action<Conversion & Password, TransactionReply>(
      'kzr_wenzo_service/wenzo_to_forextrade_confirm_new',
      {
        sign: 'transaction',
        autoFields: ['ip'],
      },
    ),
  }),
});
