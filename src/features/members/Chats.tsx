import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackArrow } from '@/components/basics/BackArrow';
import { Txt } from '@/components/basics/Txt';
import { MenuDialog, type MenuEntry } from '@/components/dialogs/MenuDialog';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import {
  newMessage,
  refreshThreadSummary,
  removeMessage,
  sendToThread,
} from '@/shared/chat/chatActions';
import { useIsSynced, useMessages, useThreads } from '@/shared/chat/chatHooks';
import { MessageInput } from '@/shared/chat/MessageInput';
import { MessageList } from '@/shared/chat/MessageList';
import { useOutbox } from '@/shared/chat/outbox';
import type { ChatMessageRecord, ChatThreadRecord } from '@/shared/chat/records';
import { otherMember } from '@/shared/chat/rules';
import { bubbles, textError } from './conversation';

export function Chats({ active }: { active: ChatThreadRecord }) {
  const { threadId } = active;
  const { regcode } = useSelector(selectSessionCredentials);
  const thread = useThreads()?.find((each) => each.threadId === threadId) ?? active;
  const other = otherMember(thread, regcode);
  const loadedMessages = useMessages(threadId);
  const messages = loadedMessages ?? [];
  // Messages saved on the phone may be outdated, so they must not change the thread's last message
  // in the list of conversations.
  const current = useIsSynced(threadId) ? messages : [];
  const { draft, setDraft, send, sent } = useOutbox(threadId);
  const [error, setError] = useState<string>();
  const [selected, setSelected] = useState<ChatMessageRecord>();

  useEffect(() => {
    refreshThreadSummary(thread, current, regcode);
  }, [thread, current, regcode]);

  function submit() {
    const problem = textError(draft.text);
    setError(problem);
    if (problem) return;
    const message = {
      ...newMessage(draft.text.trim(), regcode, messages),
      receiver_regcode: other.regcode,
    };
    send({ receiver: other.regcode, message, deliver: (each) => sendToThread(threadId, each) });
  }

  return (
    <View style={styles.page}>
      <ChatHeader {...other} />
      <ScreenLayout
        scroll={false}
        noAnimation
        footer={
          <MessageInput
            text={draft.text}
            onChangeText={(text) => {
              setDraft({ regcode: other.regcode, text });
              setError(undefined);
            }}
            onSend={submit}
            error={error}
          />
        }
      >
        <MessageList
          messages={bubbles(messages, sent, regcode)}
          loading={!loadedMessages}
          onLongPress={(id) => setSelected(messages.find(({ messageId }) => messageId === id))}
        />
      </ScreenLayout>
      {selected ? (
        <MessageMenu
          message={selected}
          isOwn={selected.sender_regcode === regcode}
          onRemove={() =>
            removeMessage(thread, current, selected).catch(() =>
              alert('Error', 'This item cannot be remove.'),
            )
          }
          onClose={() => setSelected(undefined)}
        />
      ) : null}
    </View>
  );
}

function ChatHeader({ name, regcode }: { name: string; regcode: string }) {
  const { goBack } = useStackNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <BackArrow tint={Colors.black} onPress={goBack} />
      <View style={styles.names}>
        <Txt role="heading" size="lead" weight="bold" color="text12" numberOfLines={1}>
          {name}
        </Txt>
        <Txt size="small">Regcode: {regcode}</Txt>
      </View>
    </View>
  );
}

type MenuProps = {
  message: ChatMessageRecord;
  isOwn: boolean;
  onRemove: () => void;
  onClose: () => void;
};

function MessageMenu({ message, isOwn, onRemove, onClose }: MenuProps) {
  const closeThen = (step: () => unknown) => () => {
    onClose();
    step();
  };
  const entries: MenuEntry[] = [
    { label: 'Copy', onPress: closeThen(() => copyText(message.message)) },
    { label: 'Cancel', onPress: onClose },
  ];
  if (isOwn)
    entries.unshift({ label: 'Delete Chat', onPress: closeThen(onRemove), destructive: true });
  return <MenuDialog title="Message" entries={entries} onClose={onClose} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.colorPrimary },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 64,
    paddingHorizontal: 10,
  },
  names: { flex: 1, minWidth: 0 },
});
