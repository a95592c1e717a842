import { ApiConfig } from '@/core/api/config';
import { areOptionalAmounts } from '@/core/money';
import { action } from '@/core/requests/senders';
import { check, defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type { ActiveBank, confirmationOf, Quote } from './rules';

type QuoteBody = { transpass: string } & Record<
  'amount' | 'bank_id' | 'bank_type' | 'accountno' | 'bene_name',
  string | number | null | undefined
>;

/** Fetches the charge and the transaction number; no money moves yet. */
const quote = (method: string) =>
  check({
    key: 'sendCTBResponse',
    type: 'SEND_CREDIT_TO_BANK',
    startSuffix: 'INPROGRESS',
    send: requireInReply<Quote, QuoteBody>(
      action(`kzr_wenzo_service/${method}`, { sign: 'transaction', autoFields: ['ip'] }),
      ({ TN, C, I }) => TN && areOptionalAmounts(C, I),
    ),
  });

const confirmation = (method: string) =>
  payment({
    key: 'confirmCTB',
    type: 'SEND_CONFIRM_CTB',
    startSuffix: 'INPROGRESS',
    send: action<ReturnType<typeof confirmationOf> & { transpass: string }, object>(
      `kzr_wenzo_service/${method}`,
      { sign: 'transaction', fixedFields: { ip_address: ApiConfig.placeholderIp } },
    ),
  });

export const { reducer: creditToBankRequests, requests } = defineRequests('sendmoney', {
  getBank: query({
    key: 'getBankResponse',
    type: 'GET_ACTIVE_BANK',
    startSuffix: 'INPROGRESS',
    send: action<undefined, { B_DATA?: ActiveBank[] }>('kzr_wenzo_service/get_active_bank'),
  }),
  sendCTB: quote('remittance_send_credit_bank'),
  sendSpecialCTB: quote('remittance_send_sec_bank'),
  sendConfirmCTB: confirmation('remittance_send_credit_bank_confirm_new'),
  sendConfirmSpecialCTB: confirmation('remittance_send_sec_bank_confirm'),
});
