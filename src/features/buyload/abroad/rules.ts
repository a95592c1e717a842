import type { Country } from '@/core/countries';
import { type Amount, centavos, formatMoney, plainMoney } from '@/core/money';
import type { DingCountry, DingPlan, MyrProduct } from './requests';

/** A price in whole units, "1,000". */
export const badgeOf = (amount?: Amount) =>
  formatMoney(Math.round(centavos(amount) / 100)).replace('.00', '');

export type DialledCountry = Omit<Country, 'flag'>;

/** Of several records with one name the first counts. */
export const countriesOf = (records: DingCountry[]): DialledCountry[] =>
  records
    .flatMap(({ CountryName: name, Prefix, CountryIso: code }) =>
      name && Prefix && code ? [{ name, code, prefix: `+${Prefix}` }] : [],
    )
    .filter(({ name }, place, all) => all.findIndex((each) => each.name === name) === place);

export const needsEmail = (countryName: string) => countryName === 'United Arab Emirates';

export const dingTabs = {
  'Top-Up': ['Mobile', 'Minutes'],
  Data: ['Mobile', 'Data'],
  Bundle: ['Mobile', 'Minutes', 'Data'],
};

export type DingTab = keyof typeof dingTabs;

/** This operator sells television, and has no tabs. */
export const isTelevision = (providerCode?: string) => providerCode === '1KPH';

export function dingPlans(plans: DingPlan[], tab: DingTab, providerCode?: string) {
  const wanted = JSON.stringify(isTelevision(providerCode) ? ['TV', 'Utility'] : dingTabs[tab]);
  return plans.filter(({ Benefits }) => JSON.stringify(Benefits) === wanted);
}

/** "95" or "76.50"; empty where the product's figures are no numbers. */
export const myrDebit = ({ amount, discount }: MyrProduct) =>
  plainMoney((centavos(amount) - centavos(discount)) / 100).replace('.00', '');
