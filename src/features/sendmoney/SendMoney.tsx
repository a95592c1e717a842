import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { SendMoneyServices } from '@/core/serviceCatalogue';

export function SendMoney() {
  return (
    <Sheet>
      <TileMenu entries={SendMoneyServices} />
    </Sheet>
  );
}
