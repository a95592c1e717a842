import { type Amount, areAmounts, isPrice } from '@/core/money';
import { action } from '@/core/requests/senders';
import { check, defineRequests, payment } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';

/** Charge, commission and total. */
export type Quote = { C?: Amount; CM?: Amount; T?: Amount };

type Asked = { amount: string; transpass: string };
type People = Record<'sender_id' | 'bene_id' | 'sender_mobile' | 'bene_name', Amount | undefined>;

export const { reducer: padalaRequests, requests } = defineRequests('sendmoney', {
  /** Prices the send; no money moves yet. */
  sendWenzoPadala: check({
    key: 'SendWenzoPadalaResponse',
    type: 'SEND_WENZO_PADALA',
    starts: 'INPROGRESS',
    send: requireInReply<Quote, Asked>(
      action('kzr_wenzo_service/remittance_send_wenzo_padala', { sign: 'transaction' }),
      ({ C, CM, T }) => isPrice(T) && areAmounts(C, CM),
    ),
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
