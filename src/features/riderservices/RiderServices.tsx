import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { withNavigator } from '@/core/serviceCatalogue';
import { Partners } from './Partners';

const services = withNavigator('RiderServicesNavigator', [
  {
    name: 'Courier Service',
    icon: 'courier',
    screen: 'Courier',
    params: { title: 'Courier Service' },
  },
  { name: 'History', icon: 'history', screen: 'History', params: { title: 'History' } },
]);

export function RiderServices() {
  return (
    <Sheet>
      <TileMenu entries={services} place="open" />
      <Partners columns={4} />
    </Sheet>
  );
}
