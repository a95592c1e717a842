import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { TextField } from '@/components/form/TextField';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { Validators } from '@/core/validators';
import { isBetween, newMessage, sendToMember } from '@/shared/chat/chatActions';
import { useMessages, useThreads } from '@/shared/chat/chatHooks';
import { withTimeout } from '@/shared/chat/database';
import { MessageInput } from '@/shared/chat/MessageInput';
import { MessageList } from '@/shared/chat/MessageList';
import { useOutbox } from '@/shared/chat/outbox';
import type { ChatMessageRecord } from '@/shared/chat/records';
import { bubbles, textError } from './conversation';
import { requests } from './requests';

type Errors = { regcode?: string; msg?: string };

export function NewChat() {
  const sender = useSelector(selectSessionCredentials);
  const own = sender.regcode;
  const threads = useThreads() ?? [];
  const { draft, setDraft, send, sent } = useOutbox('NewChat');
  const { regcode, text } = draft;
  const thread = threads.find((each) => regcode !== own && isBetween(each, own, regcode));
  const loadedMessages = useMessages(thread?.threadId);
  const messages = loadedMessages ?? [];
  const check = useRequest(requests.RegcodeValidation);
  const [errors, setErrors] = useState<Errors>({});

  async function deliver(receiver: string, message: ChatMessageRecord) {
    const { reply, error } = await withTimeout(check.attempt({ regcode: receiver }));
    if (!reply) throw error;
    await sendToMember(sender, receiver, message, threads);
  }

  function submit() {
    const problems: Errors = { regcode: codeError(regcode, own), msg: textError(text) };
    setErrors(problems);
    if (problems.regcode || problems.msg) return;
    const message = newMessage(text.trim(), own, messages);
    send({ receiver: regcode, message, deliver: (each) => deliver(regcode, each) });
  }

  return (
    <ScreenLayout
      scroll={false}
      noAnimation
      footer={
        <MessageInput
          text={text}
          onChangeText={(value) => {
            setDraft({ text: value });
            setErrors({ ...errors, msg: undefined });
          }}
          onSend={submit}
          error={errors.msg}
        />
      }
    >
      <TextField
        label="Send to: Enter Regcode"
        icon="code"
        value={regcode}
        filter={Validators.numberWithLetters}
        autoCapitalize="characters"
        onChangeText={(value) => {
          setDraft({ regcode: value });
          setErrors({ ...errors, regcode: undefined });
        }}
        error={errors.regcode}
      />
      <MessageList
        messages={bubbles(
          messages,
          sent.filter(({ receiver }) => receiver === regcode),
          own,
        )}
        loading={thread && !loadedMessages}
        empty={<Notice />}
      />
    </ScreenLayout>
  );
}

function codeError(regcode: string, own: string) {
  if (regcode === '') return 'This field is required.';
  return regcode === own ? 'You cannot send message to your regcode.' : undefined;
}

const Notice = () => (
  <ScrollView contentContainerStyle={styles.notice}>
    <Picture name="newmessage" width={272} height={170} />
    <Txt color="text13" center>
      You’re about to create a new conversation.
    </Txt>
  </ScrollView>
);

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 20 },
});
