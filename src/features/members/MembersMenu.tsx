import { Sheet } from '@/components/Sheet';
import { TileMenu } from '@/components/TileMenu';
import { useUnread } from '@/core/chat/live';
import { MembersServices } from '@/core/serviceCatalogue';

export function MembersMenu() {
  return (
    <Sheet>
      <TileMenu entries={MembersServices} counts={{ Chat: useUnread() }} />
    </Sheet>
  );
}
