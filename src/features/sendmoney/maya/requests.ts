import { type Amount, isAmount } from '@/core/money';
import { action, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { unknownRegistration } from '@/shared/remittance/ids';
import {
  checkTransferLog,
  type MayaBeneficiary,
  type MayaSender,
  messageOf,
  type TransferLogReply,
  type transferBody,
} from './rules';

const channel = 'v2-smartmoney-paymaya';

/** Option 0 finds senders, 1 beneficiaries, 2 a single transfer. */
type Search = { option: '0' | '1'; name: string } | { option: '2'; trackno: string };

type SearchReply = TransferLogReply & {
  smartpaymayaCustomerSenders?: { rows?: MayaSender[] };
  smartpaymayaCustomerBeneficiaries?: { rows?: MayaBeneficiary[] };
};

const registration = (key: string, type: string, method: string) =>
  request({
    key,
    type,
    startSuffix: 'INPROGRESS',
    unknownOutcomeMessage: unknownRegistration,
    send: jsonPost<Record<string, unknown>, unknown>(`/${channel}/${method}`, {
      fixedFields: { actionId: `${channel}/${method}` },
      autoFields: ['session', 'regcode', 'dev_id'],
    }),
  });

export const describeTransfer = ({ trackno }: { trackno: string }) => `Maya transfer ${trackno}`;

export const { reducer: mayaRequests, requests } = defineRequests('sendmoney', {
  corvaneToMayaSearchClient: query({
    key: 'CorvaneToMayaSearchClientResponse',
    type: 'CORVANE_TO_MAYA_SEARCH_CLIENT',
    startSuffix: 'INPROGRESS',
    keepNulls: true,
    send: jsonPost<Search, { data?: SearchReply }>(`/${channel}/searchSmartpaymaya`, {
      autoFields: ['dev_id', 'regcode'],
    }),
  }),
  corvaneToMayaAddClient: registration(
    'CorvaneToMayaAddClientResponse',
    'CORVANE_TO_MAYA_ADD_CLIENT',
    'createSmartmoneySender',
  ),
  corvaneToMayaAddBeneficiary: registration(
    'corvaneToMayaAddBeneficiaryResponse',
    'CP_CREATE_BENEFICIARY',
    'createSmartmoneyBeneficiary',
  ),
  corvaneToMayaFetchRates: query({
    key: 'CorvaneToMayaFetchRatesResponse',
    type: 'CORVANE_TO_MAYA_FETCH_RATES',
    startSuffix: 'INPROGRESS',
    send: requireInReply<{ data: { service_charge: Amount }[] }, { amount: string }>(
      jsonPost(`/${channel}/smartpayamayaRates`, {
        autoFields: ['dev_id', 'regcode'],
        sign: 'session',
      }),
      ({ data }) => isAmount(data[0].service_charge),
    ),
  }),
  corvaneToMayaSubmit: payment({
    key: 'CorvaneToMayaConfirmResponse',
    type: 'CORVANE_TO_MAYA_SUBMIT_TRANSACTION',
    startSuffix: 'INPROGRESS',
    send: checkTransferLog(
      jsonPost<
        ReturnType<typeof transferBody> & { transactionPassword: string },
        { data?: TransferLogReply }
      >(`/${channel}/submitSmartpaymaya`, {
        autoFields: ['dev_id', 'regcode', 'session'],
        sign: 'transaction',
        passwordKey: 'transactionPassword',
      }),
    ),
    successMessage: messageOf,
  }),
  corvaneToMayaOTPSubmit: payment({
    key: 'CorvaneToMayaOTPSubmitResponse',
    type: 'CORVANE_TO_MAYA_OTP_SUBMIT',
    startSuffix: 'INPROGRESS',
    description: describeTransfer,
    send: checkTransferLog(
      jsonPost<{ verificationCode: string; trackno: string }, { data?: TransferLogReply }>(
        `/${channel}/smartpayamayaUnhold`,
        { autoFields: ['session', 'regcode'] },
      ),
    ),
    successMessage: messageOf,
  }),
  corvaneToMayaResendVerification: request({
    key: 'MayaResendVerificationResponse',
    type: 'MAYA_RESEND_OTP',
    send: action<{ trackno: string }, object>(
      'kzr_paymaya_service_rev2/wenzo_to_paymaya_otp_resend',
      { sign: 'session' },
    ),
  }),
});
