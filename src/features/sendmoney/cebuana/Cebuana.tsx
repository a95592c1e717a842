import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { withNavigator } from '@/core/serviceCatalogue';

const tile = <Screen extends string | undefined = undefined>(name: string, screen?: Screen) =>
  ({ name, icon: 'cebuana', screen }) as const;

const tiles = withNavigator('SendMoneyNavigator', [
  tile('Cebuana Send', 'CebuanaClientList'),
  tile('Check Reference', 'CebuanaCheckReference'),
  // Not available yet: the server has no request that makes the amendment.
  tile('Amendment'),
  tile('Cancellation', 'CebuanaCancellation'),
  tile('Cebuana Refund', 'CebuanaRefund'),
]);

export function Cebuana() {
  return (
    <ScreenLayout>
      <TileMenu entries={tiles} kind="open" />
    </ScreenLayout>
  );
}
