import type { Amount } from '../fees';

type Id = string | number;

export type Sender = { C_ID?: Id; C_NO?: Id } & Partial<
  Record<'C_FN' | 'C_MN' | 'C_LN' | 'C_BD', string>
>;

export type Beneficiary = { B_ID?: Id } & Partial<
  Record<'B_FN' | 'B_MN' | 'B_LN' | 'B_BD', string>
>;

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

/** A past send, as the look-up finds it. */
export type Remittance = {
  Sender?: Sender;
  Beneficiary?: Beneficiary;
  Rates?: { CUR_ID?: Id; CUR_CODE?: string; PA?: Amount; SF?: Amount };
};
