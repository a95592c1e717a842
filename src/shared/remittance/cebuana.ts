import type { Amount, MaybeAmount } from '@/core/money';
import { joinTrimmed } from './people';

type Id = string | number;

export type Sender = { C_ID?: Id; C_NO?: Id | null } & Partial<
  Record<'C_FN' | 'C_MN' | 'C_LN' | 'C_BD', string | null>
>;

export type Beneficiary = { B_ID?: Id } & Partial<
  Record<'B_FN' | 'B_MN' | 'B_LN' | 'B_BD', string | null>
>;

/** A remittance as the look-up returns it; `F` is a remark for the agent who pays out the money. */
export type Remittance = {
  F?: string | null;
  Sender?: Sender | null;
  Beneficiary?: Beneficiary | null;
  Rates?: { CUR_ID?: Id | null; CUR_CODE?: string | null; PA?: Amount; SF?: MaybeAmount };
};

/** Cuts off the time as text, so that no time zone can change the day. */
export const birthDay = (dateTime?: string | null) => (dateTime ?? '').split(/[T ]/)[0];

export const senderName = ({ C_FN, C_LN }: Sender) => joinTrimmed(C_FN, C_LN);
export const beneficiaryName = ({ B_FN, B_LN }: Beneficiary) => joinTrimmed(B_FN, B_LN);
