import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { RemittanceServices } from '@/core/serviceCatalogue';

export function Remittance() {
  return (
    <Sheet>
      <TileMenu entries={RemittanceServices} />
    </Sheet>
  );
}
