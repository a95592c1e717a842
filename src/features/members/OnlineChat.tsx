import { Sheet } from '@/components/page/Sheet';
import { useStack } from '@/core/navigation/hooks';
import { ThreadList } from '@/shared/chat/ThreadList';

/** The member's conversations. */
export function OnlineChat() {
  const { navigate } = useStack<'MembersNavigator'>();
  return (
    <Sheet scroll={false} still>
      <ThreadList
        picture="kzr"
        onOpen={(thread) => navigate('Chats', { active: thread })}
        onNew={() => navigate('NewChat')}
      />
    </Sheet>
  );
}
