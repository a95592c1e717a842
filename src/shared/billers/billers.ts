import { ApiConfig } from '@/core/api/config';
import { jsonGet } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';

/** A company whose bills can be paid. */
export type Biller = {
  billerCode: string | number;
  billerName: string;
  billerDesc: string;
  billerCategory: string;
  billerGroup: string;
  transFee?: string | number;
  provider?: string;
  billerProvider?: string;
  /** In place of the stored logo. */
  icon?: string;
};

/** Bills payment offers the billers, and the search finds them; the last list stays. */
export const { reducer: billersReducer, requests: billerRequests } = defineRequests('bills', {
  billers: query({
    key: 'billers',
    type: 'GET_BILLERS',
    keeps: true,
    stays: true,
    saved: true,
    clears: ['RESET_ERROR'],
    send: jsonGet<undefined, Biller[]>('/v2-billspayment/billers'),
  }),
});

export const billerLogo = ({ billerName }: Biller) =>
  `${ApiConfig.urlv2}/src/files/bills/${encodeURIComponent(billerName.trim())}.png`;
