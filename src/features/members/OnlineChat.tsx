import { ThreadList } from '@/components/chat/ThreadList';
import { useStack } from '@/core/navigation/hooks';

/** The member's conversations. */
export function OnlineChat() {
  const { navigate } = useStack();
  return (
    <ThreadList
      picture="kzr"
      onOpen={(thread) => navigate('Chats', { active: thread })}
      onNew={() => navigate('NewChat')}
    />
  );
}
