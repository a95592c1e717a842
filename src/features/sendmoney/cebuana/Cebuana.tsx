import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import type { CatalogueEntry } from '@/core/serviceCatalogue';

const tile = (name: string, screen?: string): CatalogueEntry => ({
  name,
  icon: 'cebuana',
  navigator: 'SendMoneyNavigator',
  screen,
});

const tiles = [
  tile('Cebuana Send', 'CebuanaClientList'),
  tile('Check Reference', 'CebuanaCheckReference'),
  // The server has no request yet that carries the change itself.
  tile('Amendment'),
  tile('Cancellation', 'CebuanaCancellation'),
  tile('Cebuana Refund', 'CebuanaRefund'),
];

export function Cebuana() {
  return (
    <Sheet>
      <TileMenu entries={tiles} place="open" />
    </Sheet>
  );
}
