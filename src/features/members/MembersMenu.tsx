import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { MembersServices } from '@/core/serviceCatalogue';
import { useUnread } from '@/shared/chat/live';

export function MembersMenu() {
  return (
    <Sheet>
      <TileMenu entries={MembersServices} counts={{ Chat: useUnread() }} />
    </Sheet>
  );
}
