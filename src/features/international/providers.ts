import type { InternationalFarePricing } from './records';

type Provider = {
  /** How many fields of a flight the provider expects. */
  fields: number;
  /** The provider wants the validating airline at the end of the pricing text. */
  validates?: boolean;
  /** The provider wants each passenger's passport and visa. */
  needsDocuments?: boolean;
  gender?: boolean;
};

const providers = new Map<unknown, Provider>([
  ['via', { fields: 8 }],
  ['quillon', { fields: 8 }],
  ['abacus', { fields: 11, validates: true, needsDocuments: true }],
  ['scoot', { fields: 13, needsDocuments: true, gender: true }],
  ['amadeus', { fields: 14, validates: true, needsDocuments: true }],
]);

export const providerOf = ({ provider }: InternationalFarePricing): Provider =>
  providers.get(provider) ?? { fields: 0 };
