import { ThreadList } from '@/components/chat/ThreadList';
import { Sheet } from '@/components/Sheet';
import { useStack } from '@/core/navigation/hooks';

/** The member's conversations. */
export function OnlineChat() {
  const { navigate } = useStack();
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
