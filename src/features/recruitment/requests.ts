import { jsonPost } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';

type Referral = { referral_code?: string | number; registered_user?: string | number };

export const { reducer: recruitment, requests } = defineRequests('referral', {
  GetReferralCode: query({
    key: 'GetReferralCodeResponse',
    type: 'GET_REFERRAL_CODE',
    keepOnError: true,
    persist: true,
    send: requireInReply(
      jsonPost<undefined, Referral>('/v2-curl-pubsub/get_referral_code', {
        autoFields: ['regcode'],
      }),
      ({ data }) => joinWords(data?.referral_code),
    ),
  }),
});
