/** What one unit of each currency costs in pesos. */
export const forexRates = {
  SGD: 43.2175,
  AED: 15.3,
  QAR: 15.4362,
  HKD: 7.25,
  USD: 56.184,
  MYR: 12.6409,
};
