import { type Amount, areOptionalAmounts, isAmount } from '@/core/money';
import { action, jsonPost } from '@/core/requests/senders';
import { check, defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { withFees } from '@/shared/remittance/fees';
import { checkReference, type TransferOrder } from '@/shared/tolvo/transfer';

type Password = { transpass: string };

/**
 * The server's reply to the check before a transfer; most of its fields are sent back with the
 * transfer.
 */
export type CheckedTransfer = {
  trackingNo: string;
  /** The receiver's account code. */
  regcode: string;
  username?: string | null;
  charge?: Amount | null;
  total?: Amount | null;
};

type Transfer = { receiverRegcode: string; transPass: string };

/** The meaning of the two fields depends on the e-wallet. */
export type EWalletOrder = { first_field: string; second_field: string; amount: number };

const toEWallet = (service: string) =>
  action<EWalletOrder & Password & { total: number }, { TN?: string }>(
    'kzr_wenzo_ecpay/transact_wenzo',
    { sign: 'transaction', autoFields: ['ip_address'], fixedFields: { service } },
  );

export const { reducer: ownRequests, requests } = defineRequests('sendmoney', {
  checkingRegcode: check({
    key: 'validateRegcode',
    type: 'SEND_MONEY_CHECKING',
    keepNulls: true,
    send: requireInReply<CheckedTransfer, Transfer & { amount: number }>(
      jsonPost('/v2-service/WenzoToWenzo-create', { autoFields: ['session', 'regcode'] }),
      ({ trackingNo, regcode, charge, total }) =>
        trackingNo && regcode && areOptionalAmounts(charge, total),
    ),
  }),
  sendmoney: payment({
    key: 'wenzo2wenzo',
    type: 'SEND_MONEY',
    successAction: (reply: object, { receiverRegcode }) => ({
      data: { ...reply, receiverRegcode },
    }),
    send: {
      ...jsonPost<Transfer & { trackingno: string; amount: string }, unknown>(
        '/v2-service/WenzoToWenzo-execute',
        { autoFields: ['session', 'regcode'] },
      ),
      isSuccessWithoutCode: (reply) =>
        isAmount((reply as { balanceAfterSender?: Amount }).balanceAfterSender),
    },
  }),

  rates: query({
    key: 'rates',
    type: 'GCASH_RATES',
    send: withFees(
      action<EWalletOrder & { service: string; nextScreen: string }, { R?: { charge?: Amount } }>(
        'kzr_wenzo_ecpay/wenzo_get_charges',
        {
          sign: 'session',
          autoFields: ['ip_address', 'session', 'mobile'],
        },
      ),
      ({ R }) => [R?.charge],
    ),
  }),
  sendtogcash: payment({
    key: 'gcash',
    type: 'SEND_GCASH',
    successAction: (reply: object, { first_field }) => ({ data: { ...reply, first_field } }),
    send: toEWallet('GCASH'),
  }),
  sendtopaymaya: payment({ key: 'paymaya', type: 'SEND_PAYMAYA', send: toEWallet('PAYMAYA') }),

  converttoloadwallet: payment({
    key: 'converttoloadwallet',
    type: 'CONVERT_TO_LOADWALLET',
    send: action<Password & { amount: string }, { TN?: string }>(
      'kzr_wenzo_service/wenzo_to_loadfund',
      { sign: 'transaction', autoFields: ['ip'] },
    ),
  }),

  TolvoCashInCheckReferenceNumber: query({
    key: 'TolvoCashInCheckReferenceNumberResponse',
    type: 'TOLVO_CHECK_REFERENCE',
    startSuffix: 'INPROGRESS',
    clearOnStart: true,
    keepNulls: true,
    send: checkReference('kzr_tolvo/check_ref_cashin'),
  }),
  TolvoCashInSubmitTransaction: payment({
    key: 'TolvoCashInSubmitTransactionResponse',
    type: 'TOLVO_CASH_IN_SUBMIT_TRANSACTION',
    clearOnStart: true,
    send: action<TransferOrder, { T?: string }>('kzr_tolvo/process_tolvo_cashin', {
      sign: 'transaction',
      autoFields: ['ip_address'],
    }),
  }),
});
