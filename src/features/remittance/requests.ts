import { ApiConfig } from '@/core/api/config';
import { isPositiveAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { check, defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinReducers } from '@/core/store/reducers';
import type { Remittance } from '@/shared/remittance/cebuana';
import { creditRequests } from './credit/requests';
import { errorCount } from './international/errorCount';
import { internationalRequests } from './international/requests';
import type { IRemitFound, PadalaFound } from './padala/rules';
import { tolvoRequests } from './tolvo/requests';
import { westernRequests } from './western/requests';

type Id = string | number | undefined;
type Lookup = { reference_no: string; transpass: string };
type Payout = { idone: Id; idtwo: Id; transpass: string };
type PadalaPayout = Payout & { reference_no: Id; sender_id?: Id | null; bene_id?: Id | null };

const { placeholderIp } = ApiConfig;

const padalaPayout = (key: string, type: string, method: string, startSuffix?: 'INPROGRESS') =>
  payment({
    key,
    type,
    startSuffix,
    send: action<PadalaPayout, { TN?: Id }>(`kzr_wenzo_payout/${method}`, {
      sign: 'transaction',
      fixedFields: { ip: placeholderIp },
    }),
  });

const memberStatus = (method: string) =>
  action<undefined, object>(`kzr_login/${method}`, {
    sign: 'session',
    fixedFields: { ip_address: placeholderIp, task: 'Get' },
  });

const domestic = defineRequests('remittance', {
  searchReferenceNumber: check({
    key: 'SearchReferenceNumberResponse',
    type: 'SEARCH_REF_NO',
    startSuffix: 'INPROGRESS',
    keepNulls: true,
    send: requireInReply<PadalaFound, Lookup>(
      action('kzr_wenzo_payout/remittance_wenzo_padala_payout_checkref', { sign: 'transaction' }),
      (found) =>
        found.TN && isPositiveAmount(found.principal_amount) && isPositiveAmount(found.Amount),
    ),
  }),
  payoutCorvanePadalaConfirm: padalaPayout(
    'PayoutCorvanePadaConfirmResponse',
    'PAYOUT_CORVANE_PADALA_CONFIRM',
    'remittance_wenzo_padala_payout_confirm_latest',
    'INPROGRESS',
  ),

  IRemitCheckReference: check({
    key: 'IRemitCheckReferenceResponse',
    type: 'IREMIT_CHECK_REFERENCE',
    send: requireInReply<IRemitFound, Lookup>(
      action('kzr_wenzo_payout_own_payout/remittance_iremit_payout_checkref2', {
        sign: 'transaction',
        fixedFields: { ip_address: placeholderIp },
      }),
      (found) => found.ReferenceID && isPositiveAmount(found.Amount),
    ),
  }),
  IRemitSubmit: padalaPayout(
    'IRemitSubmitResponse',
    'IREMIT_SUBMIT',
    'remittance_iremit_payout_confirm_latest',
  ),

  CebuanaUserAgreement: query({
    key: 'CebuanaUserAgreementResponse',
    type: 'CEBUANA_USER_AGREEMENT',
    send: action<undefined, object>('kzr_cebuana_service_tavik/check_user_agreement', {
      sign: 'session',
    }),
  }),
  SearchCebuanaReferenceNumber: query({
    key: 'SearchCebuanaReferenceResponse',
    type: 'SEARCH_CEBUANA_REFERENCE',
    keepNulls: true,
    send: requireInReply<{ T_DATA?: Remittance }, { ctrl_no: string }>(
      action('kzr_cebuana_service_tavik_own_payout/get_domestic_remittance_details_new_latest', {
        sign: 'control',
        fixedFields: { mode_mp: 'payout', type: 'payout' },
      }),
      // A reply without the payout's amount is an error: the agent must know how much cash to pay.
      ({ T_DATA }) => isPositiveAmount(T_DATA?.Rates?.PA),
    ),
  }),
  SubmitCebuanaRemittancePayout: payment({
    key: 'SubmitCebuanaPayoutResponse',
    type: 'SUBMIT_CEBUANA_PAYOUT',
    send: action<Payout & { ctrl_no: string }, object>(
      'kzr_cebuana_service_tavik/payout_domestic_new_latest_loan',
      { sign: 'transaction' },
    ),
  }),
  ActivateCebuanaPod: query({
    key: 'ActivateCebuanaPodResponse',
    type: 'ACTIVATE_CEBUANA_POD',
    send: action<undefined, object>('kzr_wenzo_payout/check_payout_activation', {
      sign: 'session',
    }),
  }),
  SearchCebuanaPod: query({
    key: 'SearchTrackingNumberResponse',
    type: 'SEARCH_CEBUANA_POD',
    send: {
      ...action<{ trackno: string }, { M?: string }>('kzr_cebuana_service/gettrno', {
        sign: 'tracking',
        fixedFields: { ip_address: placeholderIp },
      }),
      isSuccessWithoutCode: ({ M }) => M,
    },
  }),

  // No screen sends the three requests below yet.
  SucessCebuanaRemittancePayout: query({
    key: 'SucessCebuanaPayoutResponse',
    type: 'SUCCESS_CEBUANA_PAYOUT',
    send: memberStatus('auto_quota'),
  }),
  SucessCebuanaRemittancePayout2: query({
    key: 'SucessCebuanaPayoutResponse2',
    type: 'SUCCESS_CEBUANA_PAYOUT2',
    send: memberStatus('lupexDiamond'),
  }),
  SucessCebuanaPayoutHistory: query({
    key: 'CebuanaPayoutHistoryResponse',
    type: 'CEBUANA_PAYOUT_HISTORY',
    send: action<{ username: string }, object>('new_login/get_history', {
      sign: ({ regcode }) => regcode,
    }),
  }),
});

export const { requests } = domestic;

export const remittance = joinReducers(
  domestic.reducer,
  creditRequests,
  internationalRequests,
  errorCount,
  tolvoRequests,
  westernRequests,
);
