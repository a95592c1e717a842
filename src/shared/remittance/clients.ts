import type { Row } from '@/components/lists/DetailRows';
import { action } from '@/core/requests/senders';
import { defineRequests, query, request } from '@/core/requests/table';
import { unknownRegistration } from './ids';

/**
 * A person registered as a sender or a beneficiary, also for Western Union. Some partners, such as
 * Cebuana, have records of their own.
 */
export type RemittanceClient = {
  /** The client's id in search results; missing for a client who was just registered. */
  ids?: string | number;
  /** The number by which remittances identify the client. */
  loyaltycardno?: string | number;
  fullname?: string | null;
  fname?: string | null;
  mname?: string | null;
  lname?: string | null;
  bdate?: string | null;
  address?: string | null;
  email?: string | null;
  mobileno?: string | null;
  sex?: string | null;
  nationality?: string | null;
};

export type NewClient = Record<
  | 'transpass'
  | 'firstname'
  | 'middlename'
  | 'lastname'
  | 'mobileno'
  | 'gender'
  | 'address'
  | 'country'
  | 'birthday'
  | 'email',
  string
>;

/** `LC` is the new client's `loyaltycardno`. */
type Registered = { LC?: string | number };

export const { reducer: remittanceClientReducer, requests: remittanceClientRequests } =
  defineRequests('sendmoney', {
    searchClient: query({
      key: 'SearchClientResponse',
      type: 'SEARCH_CLIENT',
      startSuffix: 'INPROGRESS',
      keepNulls: true,
      send: action<{ search_key: string }, { result?: RemittanceClient[] }>(
        'kzr_wenzo_service/remittance_search_user',
      ),
    }),
    addClient: request({
      key: 'AddClientResponse',
      type: 'ADD_CLIENT',
      startSuffix: 'INPROGRESS',
      unknownOutcomeMessage: unknownRegistration,
      send: {
        ...action<NewClient, Registered>('kzr_wenzo_service/remittance_add_user', {
          sign: 'transaction',
        }),
        isSuccessWithoutCode: ({ LC }: Registered) => LC,
      },
    }),
  });

export const clientRows = (client: RemittanceClient = {}): Row[] => [
  ['First Name', client.fname],
  ['Last Name', client.lname],
  ['Birth Date', client.bdate],
  ['Address', client.address],
  ['Email Address', client.email],
  ['Mobile Number', client.mobileno],
];
