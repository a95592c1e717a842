/*
 * Defines the requests of the Tolvo cash-out and exports them with the reducer that belongs to
 * them. Lookups are declared as queries, the customer registration as a plain request and the
 * cash-out itself as a payment, so each gets the shared handling of its kind. The screens send
 * through `requests` and rely on the reply types given here.
 */
import { isRecord } from '@/core/api/http';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { unknownRegistration } from '@/shared/remittance/ids';
import { checkReference, type TransferOrder } from '@/shared/tolvo/transfer';

type Id = string | number;

export type CustomerResult = { id?: Id } & Partial<
  Record<'firstname' | 'lastname' | 'birthdate' | 'number', string>
>;

// biome-ignore format: a long list
export type Account = Partial<Record<
  | 'fname' | 'mname' | 'lname' | 'bdate' | 'gender' | 'address' | 'country' | 'email' | 'mobileno'
  | 'country_of_birth' | 'nationality' | 'relation_to_sender',
  string
>>;

/**
 * The template expands to five keys, such as `client_email`, so a payment that leaves one out does
 * not compile.
 */
type Client = Record<`client_${'email' | 'mobile' | 'fname' | 'mname' | 'lname'}`, string>;

/**
 * A details reply counts only if `DATA` is a record with a first or last name: `{ lname: 'A' }`
 * passes, `{}` does not. The customer search relies on this when it passes `DATA` on without a
 * check of its own.
 */
export const { reducer: tolvoRequests, requests } = defineRequests('remittance', {
  TolvoCheckReference: query({
    key: 'TolvoCheckReferenceResponse',
    type: 'TOLVO_CHECK_REFERENCE',
    keepsNulls: true,
    send: checkReference('kzr_tolvo/check_ref_cashout'),
  }),
  TolvoSearchAccount: query({
    key: 'TolvoSearchAccountResponse',
    type: 'TOLVO_SEARCH_ACCOUNT',
    send: action<{ search: string }, { DATA?: CustomerResult[] }>('kzr_tolvo/tolvo_id_details', {
      // This function picks what is signed, here the `regcode`. The payment below names the
      // `transaction` scheme instead.
      sign: ({ regcode }) => regcode,
    }),
  }),
  TolvoFetchAccountDetails: query({
    key: 'TolvoAccountDetailsResponse',
    type: 'TOLVO_ACCOUNT_DETAILS',
    send: requireInReply<{ DATA: Account }, { idID?: Id }>(
      action('kzr_tolvo/tolvo_account_details'),
      ({ DATA }) => isRecord(DATA) && (DATA.fname || DATA.lname),
    ),
  }),
  TolvoSubmitId: request({
    key: 'TolvoSubmitIdResponse',
    type: 'TOLVO_SUBMIT_ID',
    startSuffix: 'INPROGRESS',
    unknownOutcomeMessage: unknownRegistration,
    send: action<Record<string, unknown>, { M?: string }>('kzr_tolvo/upload_id', {
      fixedFields: { transtype: 'TOLVO CASH OUT' },
    }),
  }),
  TolvoSubmitTransaction: payment({
    key: 'TolvoSubmitTransactionResponse',
    type: 'TOLVO_SUBMIT_TRANSACTION',
    send: action<TransferOrder & Client, { T?: string }>('kzr_tolvo/process_tolvo_cashout', {
      sign: 'transaction',
      autoFields: ['ip_address'],
    }),
  }),
});
