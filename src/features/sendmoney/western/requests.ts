import { type Amount, isAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { emptyIfNotFound } from '@/shared/remittance/emptyIfNotFound';
import type { WesternTransaction } from '@/shared/remittance/WesternTransactionList';
import type { sendBody } from './rules';

const list = (key: string, type: string, method: string) =>
  query({
    key,
    type,
    startSuffix: 'INPROGRESS',
    send: emptyIfNotFound(
      action<{ TYPE: number }, { T_DATA?: WesternTransaction[] }>(
        `kzr_wenzo_service_nes/${method}`,
      ),
    ),
  });

export const { reducer: westernRequests, requests } = defineRequests('sendmoney', {
  WesternUnionFetchPending: list(
    'WesternUnionFetchPendingResponse',
    'FETCH_WESTERN_PENDING',
    'get_western_union_pending',
  ),
  WesternUnionFetchCompleteCancel: list(
    'WesternUnionFetchCompleteCancelResponse',
    'FETCH_WESTERN_COMPLETE_CANCEL',
    'get_western_union_donecancelled',
  ),
  WesternUnionCheckRates: query({
    key: 'WesternUnionCheckRatesResponse',
    type: 'WESTERN_UNION_CHECK_RATES',
    startSuffix: 'INPROGRESS',
    send: requireInReply<{ C: Amount }, { amount: string; country: string }>(
      action('kzr_wenzo_service_nes/get_western_union_charge', {
        autoFields: ['ip_address'],
        fixedFields: { currency: 'PHP', bb_country: 'DOMESTIC' },
      }),
      ({ C }) => isAmount(C),
    ),
  }),
  WesternUnionSendConfirm: payment({
    key: 'WesternUnionSendConfirmResponse',
    type: 'WESTERN_UNION_SEND_CONFIRM',
    startSuffix: 'INPROGRESS',
    send: action<ReturnType<typeof sendBody> & { transpass: string }, { M?: string; TN?: string }>(
      'kzr_wenzo_service_nes/wenzo_to_western',
      { sign: 'transaction', autoFields: ['ip'] },
    ),
  }),
});
