import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { emptyIfNotFound } from '@/shared/remittance/emptyIfNotFound';
import type { WesternTransaction } from '@/shared/remittance/WesternTransactionList';
import type { requestOf } from './rules';

type Names = { fname?: string; lname?: string };
type Pending = WesternTransaction & { sender?: Names; beneficiary?: Names };

const service = 'kzr_wenzo_service_nes';

const list = <Item>(method: string) =>
  emptyIfNotFound(action<{ TYPE: number }, { T_DATA?: Item[] }>(`${service}/${method}`));

export const pendingMessage = 'Transaction is pending for approval!';

export const { reducer: westernRequests, requests } = defineRequests('remittance', {
  WesternUnionPayoutFetchPending: query({
    key: 'WesternUnionFetchPendingResponse',
    type: 'FETCH_WESTERN_PENDING',
    startSuffix: 'INPROGRESS',
    send: list<Pending>('fetch_pending_payout_western_request'),
  }),
  WesternUnionPayoutFetchCompleteCancel: query({
    key: 'WesternUnionFetchCompleteCancelResponse',
    type: 'FETCH_WESTERN_COMPLETE_CANCEL',
    startSuffix: 'INPROGRESS',
    send: list<WesternTransaction>('get_western_union_payout_donecancelled'),
  }),
  WesternUnionCheckStatus: query({
    key: 'WesternUnionCheckStatusResponse',
    type: 'WESTERN_CHECK_STATUS',
    startSuffix: 'INPROGRESS',
    send: {
      ...action<{ trackno?: string }, { M?: string }>(`${service}/get_pending_wu_txn_status`),
      isSuccessWithoutCode: ({ M }) => M,
    },
  }),
  WesternUnionCreatePayoutRequest: payment({
    key: 'WesternUnionCreatePayoutRequestResponse',
    type: 'WESTERN_CREATE_PAYOUT',
    startSuffix: 'INPROGRESS',
    send: action<ReturnType<typeof requestOf> & { transpass: string }, { TN?: string }>(
      `${service}/create_payout_western_request`,
      { sign: 'transaction' },
    ),
    // "Reports" does not list pending payouts, so send the member to "Pending" instead.
    unknownOutcomeMessage:
      'We did not get a clear response, so this request may have been submitted. Before you submit it again, search for "Remittance", open it, press "Western Union" and check "Pending".',
    successMessage: () => pendingMessage,
  }),
});
