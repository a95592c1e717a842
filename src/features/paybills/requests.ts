import { transactionOtp } from '@/components/otp/requests';
import type { JsonReply } from '@/core/api/jsonApi';
import { jsonGet, jsonPost, upload } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { createReducer, joinReducers, LOGOUT } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';
import { type Biller, billersReducer } from '@/shared/billers/billers';
import { type Order, type PaymentReply, paidBill } from './payment';
import type { BillerField, Entries, PaidBill } from './records';

const transact = jsonPost<Entries, PaymentReply>('/v2-billspayment/billers/process', {
  autoFields: ['regcode'],
});

const { reducer, requests } = defineRequests('bills', {
  getBillerFields: query({
    key: 'billerFields',
    type: 'GET_BILLERS_FIELDS',
    initial: [],
    clearOnStart: true,
    send: jsonGet<Biller['billerCode'], BillerField[]>(
      (code) => `/v2-billspayment/billers/fields/${encodeURIComponent(code)}`,
    ),
  }),
  uploadBillAttachment: request({
    key: 'attachment',
    type: 'UPLOAD_BILL_ATTACHMENT',
    send: upload('/src/upload/cagelco', { name: 'DepositSlip.png', requiredInReply: ['filename'] }),
  }),
  billsTransact: payment({
    key: 'transaction',
    type: 'BILLS_TRANSACTION',
    clearOnStart: true,
    keepOnLogout: true,
    send: {
      ...transact,
      send: ({ sent }: Order) => transact.send(sent),
      isSuccessWithoutCode: ({ data }) => data?.EC !== undefined,
    },
    successAction: ({ data }: JsonReply<PaymentReply>, { bill }) => ({
      data: paidBill(bill, data),
    }),
  }),
});

export { requests };

type Lists = { saveBiller: PaidBill[]; recentTransaction: PaidBill[] };

/**
 * Saved billers and recent payments, newest first. Both lists belong to the phone, not to an
 * account, so a logout keeps them.
 */
const lists = createReducer<Lists>(
  { saveBiller: [], recentTransaction: [] },
  {
    'bills/types/BILLS_TRANSACTION_SUCCESS': ({ saveBiller, recentTransaction }, { data }) => {
      const bill = data as PaidBill;
      return {
        saveBiller: bill.isForSave ? [bill, ...saveBiller] : saveBiller,
        recentTransaction: [bill, ...recentTransaction],
      };
    },
    [LOGOUT]: () => ({}),
  },
);

export const paybills = joinReducers(reducer, lists, billersReducer, transactionOtp);

export const selectSavedBillers = (state: AppState) => (state.bills as unknown as Lists).saveBiller;
export const selectRecentBills = (state: AppState) =>
  (state.bills as unknown as Lists).recentTransaction;
