import type { RemittanceClient } from '@/shared/remittance/clients';
import {
  type IdTypeOption,
  issuingCountryField,
  payoutIdFields,
} from '@/shared/remittance/idFields';
import type { ApprovedId } from '@/shared/remittance/idServices';

// biome-ignore format: a long list
export type Details = { countrycode?: string | null } & Record<
  | 'refno' | 'occupation' | 'relationbene' | 'empname' | 'fundsrc' | 'countrybirth' | 'nationality'
  | 'country' | 'amount',
  string
>;

/** Route parameters: each screen adds its part and passes everything on to the next. */
export type WithSender = { sender: RemittanceClient };
export type Parties = WithSender & { beneficiary: RemittanceClient };
export type WithDetails = Parties & { transactionDetails: Details };
export type Order = WithDetails & Record<'idTypeSelected' | 'idTypeSelectedSecondary', ApprovedId>;

export function requestOf(order: Order) {
  const { countrycode, ...details } = order.transactionDetails;
  return {
    ...details,
    sender_id: order.sender.loyaltycardno,
    beneficiary_id: order.beneficiary.loyaltycardno,
    currency: 'PHP',
    primaryId: order.idTypeSelected.id,
    secondaryId: order.idTypeSelectedSecondary.id,
    tertiaryId: '',
    country: countrycode,
    branch_location: '',
  };
}

const isValid = ({ is_expired }: ApprovedId) => is_expired === 'VALID';

export const usable = <Id extends ApprovedId>(ids: readonly Id[], kind: string) =>
  ids.filter((id) => isValid(id) && id.idtype === kind);

type Lists = {
  types: readonly IdTypeOption[];
  approved: readonly ApprovedId[];
  countries: readonly { name: string }[];
};

/** `kind` is "PRIMARY" or "SECONDARY". */
export function newIdFields(kind: string, { types, approved, countries }: Lists) {
  const { type, number, expiry, photo } = payoutIdFields(
    types.filter(({ idtype }) => idtype === kind),
  );
  const isNew = (chosen: unknown) =>
    approved.some((id) => isValid(id) && id.description === (chosen as IdTypeOption).description) &&
    'Already registered.';
  return [
    { ...type, label: `${kind} ID`, placeholder: `Please select ${kind} ID`, rules: [isNew] },
    number,
    expiry,
    issuingCountryField(countries),
    photo,
  ] as const;
}
