import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { Partners } from './Partners';

const tile = (name: string, icon: CatalogueEntry['icon'], screen: string): CatalogueEntry => ({
  name,
  icon,
  navigator: 'RiderServicesNavigator',
  screen,
  params: { title: name },
});

const services = [
  tile('Courier Service', 'courier', 'Courier'),
  tile('History', 'history', 'History'),
];

export function RiderServices() {
  return (
    <Sheet>
      <TileMenu entries={services} place="open" />
      <Partners columns={4} />
    </Sheet>
  );
}
