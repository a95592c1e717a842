import type { Amount } from '@/core/money';

export type PropertyImage = { img: string };
export type PropertyStory = { datetime?: string; title?: string; story?: string };

export type PropertyRecord = {
  rowid?: string | number;
  property_name?: string;
  property_address?: string;
  complete_address?: string;
  description?: string;
  total_investment?: Amount;
  /** The amount that is still open for bids. */
  available_investment?: Amount;
  propertyImages?: PropertyImage[];
  propertyStories?: PropertyStory[];
  propertyBids?: unknown[];
};

export type PropertyBidRecord = {
  amount?: Amount;
  trackno?: string;
  ravenholtProperty?: PropertyRecord;
};

/**
 * The member's money for bids, and the total of the member's current bids, as they were when the
 * list of properties was opened.
 */
export type WalletData = { availableRavenholtWallet?: Amount; totalCurrentBid?: Amount };

/** Returns NaN for a missing amount, which fails every comparison. */
const numberOf = (amount?: Amount) => Number.parseFloat(String(amount).replace(/,/g, ''));

/** Only members with enough money or a current bid may see the properties. */
export const mayBid = (wallet: WalletData = {}) =>
  numberOf(wallet.availableRavenholtWallet) >= 50_000 || numberOf(wallet.totalCurrentBid) > 0;

export const isClosed = (property: PropertyRecord) => numberOf(property.available_investment) === 0;
