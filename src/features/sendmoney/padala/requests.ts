import { type Amount, areOptionalAmounts, isPositiveAmount, type MaybeAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { check, defineRequests, payment } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';

/** `C` is the charge, `CM` the commission, `T` the total. */
export type Quote = { C?: Amount; CM?: Amount; T?: Amount };

type QuoteBody = { amount: string; transpass: string };
type People = Record<'sender_id' | 'bene_id' | 'sender_mobile' | 'bene_name', MaybeAmount>;

export const { reducer: padalaRequests, requests } = defineRequests('sendmoney', {
  /** Fetches the charge; no money moves yet. */
  sendWenzoPadala: check({
    key: 'SendWenzoPadalaResponse',
    type: 'SEND_WENZO_PADALA',
    startSuffix: 'INPROGRESS',
    send: requireInReply<Quote, QuoteBody>(
      action('kzr_wenzo_service/remittance_send_wenzo_padala', { sign: 'transaction' }),
      ({ C, CM, T }) => isPositiveAmount(T) && areOptionalAmounts(C, CM),
    ),
  }),
  sendWenzoPadalaConfirm: payment({
    key: 'SendWenzoPadalaConfirmResponse',
    type: 'SEND_WENZO_PADALA_CONFIRM',
    startSuffix: 'INPROGRESS',
    send: action<QuoteBody & People, { TN?: string }>(
      'kzr_wenzo_service/remittance_send_wenzo_padala_confirm',
      { sign: 'transaction', autoFields: ['ip_address'] },
    ),
  }),
});
