import { holding } from '@/core/requests/holding';
import { jsonPost } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { words } from '@/core/text';

type Referral = { referral_code?: string | number; registered_user?: string | number };

export const { reducer: referral, requests } = defineRequests('referral', {
  GetReferralCode: query({
    key: 'GetReferralCodeResponse',
    type: 'GET_REFERRAL_CODE',
    keeps: true,
    saved: true,
    send: holding(
      jsonPost<undefined, Referral>('/v2-curl-pubsub/get_referral_code', { adds: ['regcode'] }),
      ({ data }) => words(data?.referral_code),
    ),
  }),
});
