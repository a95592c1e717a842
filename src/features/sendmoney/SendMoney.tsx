import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { SendMoneyServices } from '@/core/serviceCatalogue';

export function SendMoney() {
  return (
    <ScreenLayout>
      <TileMenu entries={SendMoneyServices} />
    </ScreenLayout>
  );
}
