type Pesos = string | number;

export type PropertyImage = { img: string };
export type PropertyStory = { datetime?: string; title?: string; story?: string };

export type PropertyRecord = {
  rowid?: string | number;
  property_name?: string;
  property_address?: string;
  complete_address?: string;
  description?: string;
  total_investment?: Pesos;
  /** What is still open for bids. */
  available_investment?: Pesos;
  propertyImages?: PropertyImage[];
  propertyStories?: PropertyStory[];
  propertyBids?: unknown[];
};

export type PropertyBidRecord = {
  amount?: Pesos;
  trackno?: string;
  ravenholtProperty?: PropertyRecord;
};

/** As it stood when the member entered the listing. */
export type WalletData = { availableRavenholtWallet?: Pesos; totalCurrentBid?: Pesos };

/** NaN for what is missing, which so meets no condition. */
const numberOf = (amount?: Pesos) => Number.parseFloat(String(amount).replace(/,/g, ''));

/** The gate to the properties. */
export const mayBid = (wallet: WalletData = {}) =>
  numberOf(wallet.availableRavenholtWallet) >= 50_000 || numberOf(wallet.totalCurrentBid) > 0;

export const isClosed = (property: PropertyRecord) => numberOf(property.available_investment) === 0;
