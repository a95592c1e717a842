import { messageIn } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { type Amount, isAmount } from '@/core/money';
import { isEmpty } from '@/core/requests/checkReply';
import { jsonPost, jsonPostForData } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';

export type XenditChannel = {
  channel_code?: string;
  /** Anything but "BANK" means an e-wallet. */
  channel_category?: string | null;
  channel_name?: string | null;
};

export type XenditCashoutForm = {
  channel_code?: string;
  account_holder_name: string;
  account_number: string;
  amount: string;
  trans_type?: string | null;
};

/** The fees of a cash-out. Only the charge is shown, but all are sent back with the cash-out. */
export type XenditRates = {
  serviceCharge: Amount;
  unilevel_allocation?: unknown;
  net_revenue?: unknown;
  gross_per_unilevel?: unknown;
};

type XenditRateQuery = { amount: string; category: string; channel?: string };
type XenditCashoutBody = XenditCashoutForm &
  Record<'transpass' | 'charge' | 'income' | 'compincome' | 'unilvl', unknown>;

const postedMessage = 'Transaction has been posted.';

type CashoutReply = JsonReply<{ reference_id?: string }>;

/**
 * Only `postedMessage` means success. With code 200, any other message is a refusal, unless it
 * begins in the same way or the reply has `data`: then the outcome is unknown.
 */
const cashout = {
  ...requireInReply<CashoutReply, XenditCashoutBody>(
    jsonPost('/cashoutv2/create_xendit_cashout', {
      autoFields: ['regcode', 'session', 'ip'],
      fixedFields: { currency: 'PHP' },
    }),
    ({ message }) => message === postedMessage,
  ),
  refusal({ code, message = '', data }: CashoutReply) {
    const isPending = !isEmpty(data) || message.startsWith(postedMessage.slice(0, -1));
    return code === 200 && !isPending && messageIn({ message }) ? { code, message } : undefined;
  },
};

const sharedOptions = {
  startSuffix: 'INPROGRESS',
  clearOnStart: true,
  successAction: ({ data = {} }: JsonReply) => ({ data }),
} as const;

export const { reducer: creditRequests, requests } = defineRequests('remittance', {
  searchXenditChannel: query({
    ...sharedOptions,
    key: 'searchXenditChannelResponse',
    type: 'SEARCH_XENDIT_CHANNEL',
    keepNulls: true,
    send: jsonPostForData<{ channel_category: string }, XenditChannel[]>(
      '/cashoutv2/get_xendit_payment_channel',
      { fixedFields: { currency: 'PHP' } },
    ),
  }),
  getXenditCashoutRates: query({
    ...sharedOptions,
    key: 'getXenditCashoutRatesResponse',
    type: 'XENDIT_CASHOUT_RATES',
    keepNulls: true,
    send: requireInReply(
      jsonPostForData<XenditRateQuery, XenditRates>('/cashoutv2/get_xendit_cashout_rates', {
        autoFields: ['regcode', 'session', 'ip'],
      }),
      ({ data }) => isAmount(data.serviceCharge),
    ),
  }),
  proceedXenditCashout: payment({
    ...sharedOptions,
    key: 'proceedXenditCashoutResponse',
    type: 'XENDIT_CASHOUT_PROCESS',
    send: cashout,
  }),
});
