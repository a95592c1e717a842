import {
  type CatalogueEntry,
  type CatalogueSection,
  DefaultService,
  SearchableServices,
  sectionsOf,
} from '@/core/serviceCatalogue';
import { capitalized } from '@/core/text';
import { type Biller, billerLogo } from '@/shared/billers/billers';

/** A biller as a service: its access is that of "Bills". */
const asService = (biller: Biller): CatalogueEntry => ({
  name: 'Bills',
  label: capitalized(biller.billerDesc),
  icon: (biller.icon || billerLogo(biller)) as CatalogueEntry['icon'],
  category: biller.billerGroup,
  navigator: 'BillsPaymentNavigator',
  screen: 'InputDetails',
  params: { title: 'Bills Payment', biller },
});

/** Services and billers whose name begins with the text; without a text what the home screen has. */
export function findServices(text: string, billers: readonly Biller[]): CatalogueSection[] {
  if (text === '') return DefaultService;
  const begins = (name?: string) => name?.toLowerCase().startsWith(text.toLowerCase());
  return sectionsOf([
    ...SearchableServices.filter(({ name }) => begins(name)),
    ...billers.filter(({ billerDesc }) => begins(billerDesc)).map(asService),
  ]);
}
