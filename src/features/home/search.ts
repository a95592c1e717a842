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

/** A biller as a service: its access is that of "Bills". */
const asService = (biller: Biller): CatalogueEntry => ({
  name: 'Bills',
  label: capitalized(biller.billerDesc),
  ...billerLogo(biller),
  category: biller.billerGroup,
  navigator: 'BillsPaymentNavigator',
  screen: 'InputDetails',
  params: { title: 'Bills Payment', biller },
});

/** Services and billers whose name begins with the text; without a text what the home screen has. */
export function findServices(text: string, billers: readonly Biller[]): CatalogueSection[] {
  if (text === '') return DefaultService;
  return sectionsOf([
    ...SearchableServices.filter(({ name }) => name.toLowerCase().startsWith(text.toLowerCase())),
    ...findBillers(billers, text).map(asService),
  ]);
}
