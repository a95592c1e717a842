import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { ThreadList } from '@/shared/chat/ThreadList';

export function OnlineChat() {
  const { navigate } = useStackNavigation<'MembersNavigator'>();
  return (
    <ScreenLayout scroll={false} noAnimation>
      <ThreadList
        picture="kzr"
        onOpen={(thread) => navigate('Chats', { active: thread })}
        onNew={() => navigate('NewChat')}
      />
    </ScreenLayout>
  );
}
