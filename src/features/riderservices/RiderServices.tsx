import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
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
    <ScreenLayout>
      <TileMenu entries={services} kind="open" />
      <Partners columns={4} />
    </ScreenLayout>
  );
}
