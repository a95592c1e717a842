import type { Amount } from '@/core/money';
import type { Beneficiary, Sender } from '@/shared/remittance/cebuana';

type Id = string | number;

export type Parties = { senderDetails: Sender; beneficiaryDetails: Beneficiary };

export type Currency = { CUR_ID: Id; CUR_DESC?: string };

/** The charge, and the total with it. */
export type Rates = { SF?: Amount; TA?: Amount };

/** A send as it is reviewed, before and after it went out. */
export type Order = Parties & {
  amountParam: { amount: string; currencyID: Id; newCurrency: string };
  rateResponse: Rates;
};

/** `S` 2 means held; `TN` is the tracking number, `RF` the reference number. */
export type Sent = { S?: Id; M?: string; TN?: Id; RF?: Id };
