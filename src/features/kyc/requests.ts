import { jsonGet } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';

/** The member's application for verification, as far as it has come. */
export type KycRecord = { status?: string; kycLevel?: string; remarks?: string };

export const { reducer: kyc, requests } = defineRequests('kyc', {
  kycdetails: query({
    key: 'kycdetails',
    type: 'GET_USER_DETAILS',
    starts: 'LOAD',
    forgets: true,
    // The session takes the status from the same action.
    tells: ({ data = {} }: { data?: KycRecord }) => ({ data }),
    send: jsonGet<undefined, KycRecord>((_, { regcode }) => `/users/kyc/${regcode}`),
  }),
});
