import { type Amount, isAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { listOrNone } from '@/shared/remittance/listOrNone';
import type { WesternTransaction } from '@/shared/remittance/RefreshList';
import type { sendOf } from './rules';

const list = (key: string, type: string, method: string) =>
  query({
    key,
    type,
    starts: 'INPROGRESS',
    send: listOrNone(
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
    starts: 'INPROGRESS',
    send: requireInReply<{ C: Amount }, { amount: string; country: string }>(
      action('kzr_wenzo_service_nes/get_western_union_charge', {
        adds: ['ip_address'],
        always: { currency: 'PHP', bb_country: 'DOMESTIC' },
      }),
      ({ C }) => isAmount(C),
    ),
  }),
  WesternUnionSendConfirm: payment({
    key: 'WesternUnionSendConfirmResponse',
    type: 'WESTERN_UNION_SEND_CONFIRM',
    starts: 'INPROGRESS',
    send: action<ReturnType<typeof sendOf> & { transpass: string }, { M?: string; TN?: string }>(
      'kzr_wenzo_service_nes/wenzo_to_western',
      { sign: 'transaction', adds: ['ip'] },
    ),
  }),
});
