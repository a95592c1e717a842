import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { MembersServices } from '@/core/serviceCatalogue';
import { useUnreadCount } from '@/shared/chat/chatHooks';

export function MembersMenu() {
  return (
    <ScreenLayout>
      <TileMenu entries={MembersServices} counts={{ Chat: useUnreadCount() }} />
    </ScreenLayout>
  );
}
