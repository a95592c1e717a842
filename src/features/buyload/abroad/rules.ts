import type { Country } from '@/core/countries';
import { type Amount, formatMoney, toCentavos, toFixedAmount, toNumber } from '@/core/money';
import type { DingCountry, DingPlan, MyrProduct } from './requests';

/** Rounds a price to whole units: 999.60 becomes "1,000". */
export const badgeOf = (amount?: Amount) =>
  formatMoney(Math.round(toCentavos(amount) / 100)).replace('.00', '');

export type DialledCountry = Omit<Country, 'flag'>;

/** Keeps the first of several records with the same name. */
export const countriesOf = (records: DingCountry[]): DialledCountry[] =>
  records
    .flatMap(({ CountryName: name, Prefix, CountryIso: code }) =>
      name && Prefix && code ? [{ name, code, prefix: `+${Prefix}` }] : [],
    )
    .filter(({ name }, index, all) => all.findIndex((each) => each.name === name) === index);

export const needsEmail = (countryName: string) => countryName === 'United Arab Emirates';

export const dingTabs = {
  'Top-Up': ['Mobile', 'Minutes'],
  Data: ['Mobile', 'Data'],
  Bundle: ['Mobile', 'Minutes', 'Data'],
};

export type DingTab = keyof typeof dingTabs;

/** Provider 1KPH sells television, and its plans have no tabs. */
export const isTelevision = (providerCode?: string) => providerCode === '1KPH';

export function dingPlans(plans: DingPlan[], tab: DingTab, providerCode?: string) {
  const benefits = JSON.stringify(isTelevision(providerCode) ? ['TV', 'Utility'] : dingTabs[tab]);
  return plans.filter(({ Benefits }) => JSON.stringify(Benefits) === benefits);
}

/** Rounds half up, without floating-point errors: 1.0005 becomes 1.001. */
function round(value: number, places = 3) {
  const [digits, power] = value.toExponential().split('e');
  return Math.round(Number(`${digits}e${Number(power) + places}`)) / 10 ** places;
}

function levelRate(level: number) {
  if ([2, 4, 5, 13].includes(level)) return 0;
  return [1, 3, 6, 14, 15].includes(level) ? 0.02 : 0.03;
}

/** The price and the discounted total on Ding's summary. The member is charged `SendValue`. */
export function dingPrice(receiveValue: Amount = 0, userLevel?: string | number) {
  const received = round(toNumber(receiveValue));
  const markup = round(received * 0.15);
  const amount = round(received + markup, 2);
  const baseShare = round(amount * 0.01);
  const tax = round((markup / 1.12) * 0.12);
  const levelShare = round(round(markup - tax) * levelRate(Number(userLevel)));
  const gross = round(levelShare + baseShare);
  const discount = round(gross - round(gross * 0.1));
  return { amount, total: round(amount - discount, 2) };
}

/** The discounted price, as "95" or "76.50". Empty if the product's amounts are not numbers. */
export const myrDebit = ({ amount, discount }: MyrProduct) =>
  toFixedAmount((toCentavos(amount) - toCentavos(discount)) / 100).replace('.00', '');
