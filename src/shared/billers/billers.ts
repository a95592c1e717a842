import { recordsIn } from '@/core/api/recordsIn';
import { withoutNulls } from '@/core/api/withoutNulls';
import type { PictureNameOrUrl } from '@/core/images';
import { jsonGet } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { capitalized } from '@/core/text';

export type Biller = {
  billerCode: string | number;
  billerName: string;
  billerDesc: string;
  billerCategory: string;
  billerGroup: string;
  transFee?: string | number;
  /** `null` is sent back with a payment. */
  provider?: string | null;
  billerProvider?: string;
  /** Shown instead of the biller's logo from the server. */
  icon?: PictureNameOrUrl;
};

export const { reducer: billersReducer, requests: billerRequests } = defineRequests('bills', {
  billers: query({
    key: 'billers',
    type: 'GET_BILLERS',
    keepOnError: true,
    keepOnLogout: true,
    persist: true,
    keepNulls: true,
    send: jsonGet<undefined, Biller[]>('/v2-billspayment/billers'),
  }),
});

const emptyTexts = { billerName: '', billerDesc: '', billerCategory: '', billerGroup: '' };

/** A biller's missing name, description, category or group becomes ''. */
export const billersOf = (reply?: { data?: Biller[] }): Biller[] =>
  recordsIn(reply?.data).map((biller) => ({
    ...emptyTexts,
    ...withoutNulls(biller),
    provider: biller.provider,
  }));

/** "CREDIT_CARDS" becomes "Credit cards". Only the first underscore is replaced. */
export const categoryOf = ({ billerCategory }: Biller) =>
  capitalized(billerCategory.replace('_', ' '));

export const findBillers = (billers: readonly Biller[], text: string) =>
  billers.filter(({ billerDesc }) => billerDesc.toLowerCase().startsWith(text.toLowerCase()));
