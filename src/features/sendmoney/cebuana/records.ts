import type { Amount } from '@/core/money';
import type { Beneficiary, Sender } from '@/shared/remittance/cebuana';

type Id = string | number;

export type Parties = { senderDetails: Sender; beneficiaryDetails: Beneficiary };

export type Currency = { CUR_ID: Id; CUR_DESC?: string };

/** `SF` is the charge, `TA` the total including the charge. */
export type Rates = { SF?: Amount; TA?: Amount };

export type Order = Parties & {
  amountParam: { amount: string; currencyID: Id; newCurrency: string };
  rateResponse: Rates;
};

/** `S` 2 means on hold; `TN` is the tracking number, `RF` the reference number. */
export type Sent = { S?: Id; M?: string; TN?: Id; RF?: Id };
