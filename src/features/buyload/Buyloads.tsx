import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { BuyloadServices } from '@/core/serviceCatalogue';

export function Buyloads() {
  return (
    <Sheet>
      <TileMenu entries={BuyloadServices} />
    </Sheet>
  );
}
