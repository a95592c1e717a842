import { ApiConfig } from '@/core/api/config';
import { areOptionalAmounts, isPositiveAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type { Beneficiary, Remittance, Sender } from '@/shared/remittance/cebuana';
import { unknownRegistration } from '@/shared/remittance/ids';
import type { Currency, Rates, Sent } from './records';
import { isOnHold, onHoldMessage } from './rules';

const service = 'kzr_cebuana_service';
const newService = 'kzr_cebuana_service_tavik';

type Fields<Name extends string> = Record<Name, string | number | null | undefined>;
type Password = { transpass: string };
type Person = Password & Fields<'mobile' | 'fname' | 'mname' | 'lname' | 'birthdate'>;
type Price = Fields<'amount' | 'currency_id'>;
type Names = Fields<`${'sender' | 'beneficiary'}_${'fname' | 'mname' | 'lname'}`>;
type Send = Price & Names & Fields<'beneficiary_id'> & Password;
type TransferNumber = { trackno: string };
type Release = TransferNumber & { vcode: string };

const registration = <Body extends Person>(key: string, type: string, method: string) =>
  request<Body, object>({
    key,
    type,
    unknownOutcomeMessage: unknownRegistration,
    send: action<Person, object>(`${service}/${method}`, {
      sign: 'transaction',
      autoFields: ['ip'],
    }),
  });

const returnMoney = (method: string) =>
  payment({
    key: 'CebuanaCancelResponse',
    type: 'CEBUANA_CANCEL_TRANS',
    unknownOutcomeMessage:
      'We did not get a clear response, so your request may have gone through. Please refresh "Reports" to see if your money was returned.',
    send: action<Fields<'ctrl_no'> & Password, { M?: string }>(`${newService}/${method}`, {
      sign: 'transaction',
    }),
  });

/** "Reports" lists a transfer before its release too. */
const unknownRelease =
  'We did not get a clear response, so your transfer may still be on hold. Please verify it again. To do that later, press "Cebuana" under Send Money and then "Check Reference".';

const releaseThrough = (path: string, autoFields: 'ip'[]) => ({
  ...action<Release, Sent>(`${path}/unhold_cebuana_send_service`, { sign: 'session', autoFields }),
  isSuccessWithoutCode: ({ RF }: Sent) => RF,
});

export const { reducer: cebuanaRequests, requests } = defineRequests('sendmoney', {
  SearchSenderCebuana: query({
    key: 'ClientCebuanaResponse',
    type: 'CEBUANA_SEARCH_SENDER',
    keepNulls: true,
    send: action<Fields<'fname' | 'lname' | 'client_no'>, { C_DATA?: Sender[] }>(
      `${service}/search_sender`,
    ),
  }),
  AddSenderCebuana: registration<Person>(
    'SenderCebuanaResponse',
    'CEBUANA_ADD_SENDER',
    'register_sender',
  ),
  SearchBeneficiaryCebuana: query({
    key: 'SearchBeneficiaryCebuanaResponse',
    type: 'CEBUANA_SEARCH_BENEFICIARY',
    keepNulls: true,
    send: action<Fields<'sender_id'>, { B_DATA?: Beneficiary[] }>(`${service}/search_beneficiary`),
  }),
  AddBeneficiaryCebuana: registration<Person & Fields<'sender_id'>>(
    'AddBeneficiaryCebuanaResponse',
    'CEBUANA_ADD_BENEFICIARY',
    'register_beneficiary',
  ),

  FetchCebuanaCurrency: query({
    key: 'CurrencyCebuanaResponse',
    type: 'FETCH_CEBUANA_CURRENCY',
    send: action<undefined, { C_DATA?: Currency[] }>(`${newService}/fetch_available_currency`),
  }),
  FetchCebuanaDomesticRates: query({
    key: 'CebuanaDomesticRatesResponse',
    type: 'FETCH_CEBUANA_RATES',
    send: requireInReply<Rates, Price>(
      action(`${service}/get_domestic_rates`),
      ({ SF, TA }) => isPositiveAmount(TA) && areOptionalAmounts(SF),
    ),
  }),
  SendCebuanaDomesticRemittance: payment({
    key: 'CebuanaSendRemittanceResponse',
    type: 'SEND_CEBUANA_REMITTANCE',
    send: requireInReply<Sent, Send>(
      action(`${service}/send_domestic_remittance`, {
        sign: 'transaction',
        fixedFields: { ip: ApiConfig.placeholderIp },
      }),
      (sent) => Number(sent.S) === 1 || (isOnHold(sent) && sent.TN),
    ),
    successMessage: (sent) => (isOnHold(sent) ? onHoldMessage(sent) : undefined),
  }),

  CebuanaResendVerification: request({
    key: 'CebuanaResendVerificationResponse',
    type: 'CEBUANA_RESEND_VERIFICATION',
    send: action<TransferNumber, object>(`${service}/resend_cebuana_OTP`, { sign: 'session' }),
  }),
  CebuanaSendVerification: payment({
    key: 'CebuanaSendVerificationResponse',
    type: 'CEBUANA_SEND_VERIFICATION',
    unknownOutcomeMessage: unknownRelease,
    send: releaseThrough(service, []),
  }),
  CheckReferenceResend: request({
    key: 'CebuanaResendOtpResponse',
    type: 'CHECK_REFERENCE_RESEND',
    send: action<TransferNumber, object>(`${newService}/resend_cebuana_OTP`, {
      sign: 'session',
      autoFields: ['ip'],
    }),
  }),
  CheckReferenceVerify: payment({
    key: 'CebuanaVerifyResponse',
    type: 'CHECK_REFERENCE_VERIFY',
    unknownOutcomeMessage: unknownRelease,
    send: releaseThrough(newService, ['ip']),
  }),

  CebuanaAmendmentReference: query({
    key: 'CebuanaSearchAmendResponse',
    type: 'CEBUANA_AMENDMENT_REFERENCE',
    keepNulls: true,
    send: requireInReply<{ T_DATA?: Remittance }, { ctrl_no: string }>(
      action(`${newService}/get_domestic_remittance_details_new_latest`, { sign: 'control' }),
      ({ T_DATA }) => isPositiveAmount(T_DATA?.Rates?.PA) && areOptionalAmounts(T_DATA?.Rates?.SF),
    ),
  }),
  ProceedCebuanaAmmend: query({
    key: 'ProceedCebuanaAmmendResponse',
    type: 'PROCEED_CEBUANA_AMMEND',
    send: {
      ...action<Fields<'cur_id' | 'amount'>, { M?: string }>(`${newService}/fetch_ammendment_fee`, {
        sign: 'session',
      }),
      isSuccessWithoutCode: ({ M }: { M?: string }) => M,
    },
  }),
  CebuanaCancelTransaction: returnMoney('cancel_remittance_transaction'),
  CebuanaRefundTransaction: returnMoney('refund_remittance_transaction'),
});
