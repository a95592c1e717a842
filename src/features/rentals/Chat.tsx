import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useOnePress } from '@/components/basics/useOnePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { errorText, showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { randomUUID } from '@/platform/uuid';
import { chatDocuments } from '@/shared/chat/database';
import { MessageInput } from '@/shared/chat/MessageInput';
import { MessageList } from '@/shared/chat/MessageList';
import { ThreadList } from '@/shared/chat/ThreadList';
import type { RentalChatMessage } from './records';
import { conversationOf, messageTo } from './rules';
import type { RentalViewProps } from './viewProps';

export function Threads() {
  const { navigate } = useStackNavigation();
  return (
    <ScreenLayout scroll={false}>
      <ThreadList
        picture="ostrela"
        unreadColor="text12"
        onOpen={(active) => navigate('MembersNavigator', { screen: 'Chats', params: { active } })}
        onNew={() => navigate('MembersNavigator', { screen: 'NewChat' })}
      />
    </ScreenLayout>
  );
}

export function Conversation({ property }: RentalViewProps) {
  const guest = useSelector(selectSessionCredentials);
  const isMounted = useIsMounted();
  const { press } = useOnePress();
  const [messages, setMessages] = useState<RentalChatMessage[]>();
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const readCount = useRef(0);
  // Retry with the same id, so that a message whose reply was lost is not stored twice.
  const unsent = useRef<RentalChatMessage>(undefined);

  function read(onError?: (error: unknown) => void) {
    readCount.current += 1;
    const readNumber = readCount.current;
    return chatDocuments.readMessages(guest.regcode).then(
      (found) => readNumber === readCount.current && setMessages(found as RentalChatMessage[]),
      (failure) => {
        setMessages((before) => before ?? []);
        if (isMounted()) onError?.(failure);
      },
    );
  }
  const autoRead = useEffectEvent(read);
  useEffect(() => {
    autoRead(showError);
    const timer = setInterval(() => autoRead(), 20_000);
    return () => clearInterval(timer);
  }, []);

  function send() {
    const message =
      unsent.current?.message === text.trim()
        ? unsent.current
        : messageTo(property, guest, randomUUID(), text);
    unsent.current = message;
    setError(undefined);
    return chatDocuments.storeMessage(message).then(
      () => {
        unsent.current = undefined;
        setText((current) => (current.startsWith(text) ? current.slice(text.length) : current));
        read(showError);
      },
      (failure) => (isMounted() ? setError(errorText(failure)) : showError(failure)),
    );
  }

  return (
    <ScreenLayout
      scroll={false}
      footer={
        <MessageInput
          text={text}
          onChangeText={setText}
          onSend={() => press('send', send)}
          error={error}
        />
      }
    >
      <MessageList
        loading={!messages}
        messages={conversationOf(messages ?? [], property, guest.regcode).map((each) => ({
          id: String(each.time),
          text: each.message,
          time: each.date_sent,
          isOwn: each.position === guest.regcode,
          isSeen: each.seen === 'seen',
        }))}
      />
    </ScreenLayout>
  );
}
