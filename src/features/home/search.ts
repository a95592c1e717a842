import {
  type CatalogueEntry,
  type CatalogueSection,
  DefaultService,
  SearchableServices,
  sectionsOf,
} from '@/core/serviceCatalogue';
import { capitalized } from '@/core/text';
import { type Biller, findBillers } from '@/shared/billers/billers';
import { billerLogo } from '@/shared/billers/logo';

/** The name "Bills" gives the biller the access rules of that service. */
const asService = (biller: Biller): CatalogueEntry => ({
  name: 'Bills',
  label: capitalized(biller.billerDesc),
  ...billerLogo(biller),
  category: biller.billerGroup,
  navigator: 'BillsPaymentNavigator',
  screen: 'InputDetails',
  params: { title: 'Bills Payment', biller },
});

export function findServices(text: string, billers: readonly Biller[]): CatalogueSection[] {
  if (text === '') return DefaultService;
  return sectionsOf([
    ...SearchableServices.filter(({ name }) => name.toLowerCase().startsWith(text.toLowerCase())),
    ...findBillers(billers, text).map(asService),
  ]);
}
