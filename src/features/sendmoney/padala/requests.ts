import type { Amount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';

/** Charge, commission and total. */
export type Quote = { C?: Amount; CM?: Amount; T?: Amount };

type Asked = { amount: string; transpass: string };
type People = Record<'sender_id' | 'bene_id' | 'sender_mobile' | 'bene_name', Amount | undefined>;

export const { reducer: padalaRequests, requests } = defineRequests('sendmoney', {
  /** Prices the send; no money moves yet. */
  sendWenzoPadala: query({
    key: 'SendWenzoPadalaResponse',
    type: 'SEND_WENZO_PADALA',
    starts: 'INPROGRESS',
    send: action<Asked, Quote>('kzr_wenzo_service/remittance_send_wenzo_padala', {
      sign: 'transaction',
    }),
  }),
  sendWenzoPadalaConfirm: payment({
    key: 'SendWenzoPadalaConfirmResponse',
    type: 'SEND_WENZO_PADALA_CONFIRM',
    starts: 'INPROGRESS',
    send: action<Asked & People, { TN?: string }>(
      'kzr_wenzo_service/remittance_send_wenzo_padala_confirm',
      { sign: 'transaction', adds: ['ip_address'] },
    ),
  }),
});
