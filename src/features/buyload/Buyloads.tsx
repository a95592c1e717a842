import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { BuyloadServices } from '@/core/serviceCatalogue';

export function Buyloads() {
  return (
    <ScreenLayout>
      <TileMenu entries={BuyloadServices} />
    </ScreenLayout>
  );
}
