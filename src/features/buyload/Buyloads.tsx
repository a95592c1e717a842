import { Sheet } from '@/components/Sheet';
import { TileMenu } from '@/components/TileMenu';
import { BuyloadServices } from '@/core/serviceCatalogue';

export function Buyloads() {
  return (
    <Sheet>
      <TileMenu entries={BuyloadServices} />
    </Sheet>
  );
}
