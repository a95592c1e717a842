import { ageOn } from '@/core/dates';
import type { Amount, MaybeAmount } from '@/core/money';
import type { IdHolder } from '@/shared/remittance/idServices';

export type Id = string | number;

export type PadalaFound = Partial<
  Record<'sender' | 'bene_name' | 'bene_fname' | 'bene_lname' | 'bene_mname', string | null> &
    Record<'principal_amount' | 'Amount', Amount> &
    Record<'sender_id' | 'bene_id', Id | null>
> & { TN?: Id; payout_charge?: MaybeAmount };

export type IRemitFound = Partial<Record<'Address' | 'Sender' | 'Beneficiary', string>> & {
  ReferenceID?: Id;
  Amount?: Amount;
};

/** A remittance that is waiting to be paid out, by Corvane Padala or iRemit. */
export type Claim = {
  number?: Id;
  address?: string;
  sender?: string | null;
  beneficiary?: string | null;
  names: IdHolder;
  principal?: Amount;
  charge?: MaybeAmount;
  total?: Amount;
  /** The server's ids of sender and beneficiary, which are sent back with the payout. */
  parties?: { sender_id?: Id | null; bene_id?: Id | null };
};

export const padalaClaim = (found: PadalaFound): Claim => ({
  number: found.TN,
  sender: found.sender,
  beneficiary: found.bene_name,
  names: { fname: found.bene_fname, lname: found.bene_lname, mname: found.bene_mname ?? '' },
  principal: found.principal_amount,
  charge: found.payout_charge,
  total: found.Amount,
  parties: { sender_id: found.sender_id, bene_id: found.bene_id },
});

export function iRemitClaim(found: IRemitFound): Claim {
  // Don't trim the names: the server stores a person's IDs under these exact parts, including
  // blanks.
  const [lname, fname] = found.Beneficiary?.split(',') ?? [];
  return {
    number: found.ReferenceID,
    address: found.Address ?? '',
    sender: found.Sender,
    beneficiary: found.Beneficiary,
    names: { fname, lname, mname: '' },
    principal: found.Amount,
    total: found.Amount,
  };
}

export const underAge = (birthdate: string) =>
  ageOn(birthdate) < 18 && 'You must be 18 years old or above.';
