import { recordsIn } from '@/core/api/recordsIn';
import type { PictureNameOrUrl } from '@/core/images';
import { jsonGet } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { capitalized } from '@/core/text';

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
  icon?: PictureNameOrUrl;
};

/** Bills payment offers the billers, and the search finds them; the last list stays. */
export const { reducer: billersReducer, requests: billerRequests } = defineRequests('bills', {
  billers: query({
    key: 'billers',
    type: 'GET_BILLERS',
    keepOnError: true,
    keepOnLogout: true,
    persist: true,
    send: jsonGet<undefined, Biller[]>('/v2-billspayment/billers'),
  }),
});

const unnamed = { billerName: '', billerDesc: '', billerCategory: '', billerGroup: '' };

/** The billers of a reply; a text that the server left out is empty. */
export const billersOf = (reply?: { data?: Biller[] }): Biller[] =>
  recordsIn(reply?.data).map((biller) => ({ ...unnamed, ...biller }));

/** "CREDIT_CARDS" is "Credit cards"; a second underscore stays. */
export const categoryOf = ({ billerCategory }: Biller) =>
  capitalized(billerCategory.replace('_', ' '));

/** Those whose description begins with the text. */
export const findBillers = (billers: readonly Biller[], text: string) =>
  billers.filter(({ billerDesc }) => billerDesc.toLowerCase().startsWith(text.toLowerCase()));
