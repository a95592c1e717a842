import { ageOn } from '@/core/dates';
import { type Amount, sumAmounts, toCentavos } from '@/core/money';
import { joinTrimmed } from '@/shared/remittance/people';
import type { InternationalPayoutRecord, PartnerRecord } from './records';

export const required = 'This Field is Required!';

/** The remittance menu leaves out the partners with these codes or names. */
const hiddenPartners = [
  'P0146',
  'P0236',
  'P0272',
  'P0346',
  'P0027',
  'P0314',
  'BM Express',
  'OURYES Corporation',
  'Unilink Express Payment Phils.',
];

export const isInMenu = ({ Name, PartnerCode }: PartnerRecord) =>
  hiddenPartners.every((text) => text !== Name && text !== PartnerCode);

export const senderOf = (found: InternationalPayoutRecord) =>
  joinTrimmed(found.SenderFirstName, found.SenderLastName);

export const beneficiaryOf = (found: InternationalPayoutRecord) =>
  joinTrimmed(found.BeneficiaryFirstName, found.BeneficiaryLastName);

/** The total on the summary: the principal less the service charge; 0 if either is missing. */
export const minusCharge = (principal?: Amount, charge?: Amount | null) =>
  principal == null || charge == null ? 0 : (toCentavos(principal) - toCentavos(charge)) / 100;

/**
 * The total on the receipt: the principal plus the `fee` in the payout's reply. This fee is not the
 * summary's service charge.
 */
export const plusFee = (principal?: Amount, fee?: Amount) => sumAmounts(principal, fee);

export const underAge = (birthdate: string) =>
  ageOn(birthdate) < 18 && 'You must be 18 years old or above';

/** Only numbers that begin like a Philippine one must have a fixed length. */
export const invalidMobile = (number: string) =>
  /^(09|639)/.test(number) && !/^(09|639)\d{9}$/.test(number) && 'Invalid Phone number';
