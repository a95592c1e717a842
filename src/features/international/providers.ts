import type { InternationalFarePricing } from './records';

type Provider = {
  flightFieldCount: number;
  /** Whether the request's `onwardPricing` must end with the validating airline. */
  needsAirline?: boolean;
  /** The provider wants each passenger's passport and visa. */
  needsDocuments?: boolean;
  gender?: boolean;
};

const providers = new Map<unknown, Provider>([
  ['via', { flightFieldCount: 8 }],
  ['quillon', { flightFieldCount: 8 }],
  ['abacus', { flightFieldCount: 11, needsAirline: true, needsDocuments: true }],
  ['scoot', { flightFieldCount: 13, needsDocuments: true, gender: true }],
  ['amadeus', { flightFieldCount: 14, needsAirline: true, needsDocuments: true }],
]);

export const providerOf = ({ provider }: InternationalFarePricing): Provider =>
  providers.get(provider) ?? { flightFieldCount: 0 };
