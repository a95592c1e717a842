/*
 * Lists the member's chat threads, with a button for a new message and a menu to archive a thread.
 * The threads come from the live query behind `useThreads`, and archived ones are filtered out on
 * each render. A press hands the thread to the parent through `onOpen`, while a long press stores
 * it in `selected`, which opens the menu. Archiving only updates the database; the row goes when
 * the query delivers the changed thread.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { MenuDialog } from '@/components/dialogs/MenuDialog';
import { List } from '@/components/lists/List';
import { type ColorName, Colors } from '@/core/colors';
import { timeAgo } from '@/core/dates';
import type { PictureName } from '@/core/images';
import { selectSessionCredentials } from '@/core/session';
import { useSpinDelay } from '@/core/useSpinDelay';
import { alert } from '@/platform/alert';
import { menuKeyProps } from '@/platform/browserProps';
import { archiveThread } from './chatActions';
import { useThreads } from './chatHooks';
import type { ChatThreadRecord } from './records';
import { isArchived, isThreadUnread, otherMember } from './rules';

type Props = {
  /** The picture beside every name. */
  picture: PictureName;
  /**
   * Colours the last message of an unread thread. The number in the disc beside it stays `blue1`.
   */
  unreadColor?: ColorName;
  onOpen: (thread: ChatThreadRecord) => void;
  onNew: () => void;
};

export function ThreadList({ picture, unreadColor = 'blue1', onOpen, onNew }: Props) {
  // Both members share one thread record, so the other member's name, the unread state and the
  // archived state are all worked out from the viewer's `regcode`.
  const { regcode } = useSelector(selectSessionCredentials);
  const threads = useThreads();
  const isSlow = useSpinDelay(!threads);
  // Threads that haven't loaded become an empty list too, so `empty` below checks `threads`
  // itself: the picture shows only after loading, also when every thread is archived.
  const shown = threads?.filter((thread) => !isArchived(thread, regcode)) ?? [];
  // The record as it was at the long press; later data from the query doesn't change it. Undefined
  // means that the menu is closed.
  const [selected, setSelected] = useState<ChatThreadRecord>();

  function archive() {
    // Closes the menu without waiting for the database. `selected` still holds the thread below,
    // because the setter changes the value only for the next render.
    setSelected(undefined);
    if (!selected) return;
    // The row was not taken out beforehand, so a failure needs no undo.
    archiveThread(selected, regcode).catch(() => alert('Error', 'This item cannot be remove.'));
  }

  return (
    <View style={styles.place}>
      <List
        items={shown}
        query={{ busy: isSlow }}
        empty={threads ? <Picture name="newmessage" width={272} height={170} /> : ''}
        footer={<View style={styles.end} />}
        renderRow={(thread) => (
          <ThreadRow
            thread={thread}
            regcode={regcode}
            picture={picture}
            unreadColor={unreadColor}
            onPress={() => onOpen(thread)}
            onLongPress={() => setSelected(thread)}
          />
        )}
      />
      <Pressable
        role="button"
        onPress={onNew}
        style={({ pressed }) => [styles.new, pressed && styles.pressed]}
      >
        <Txt weight="medium" color="text12">
          {'New message '}
        </Txt>
        <Picture name="chat" size={24} tint={Colors.text12} />
      </Pressable>
      {selected === undefined ? null : (
        <MenuDialog
          title="Conversation"
          onClose={() => setSelected(undefined)}
          entries={[
            { label: 'Archive Conversation', onPress: archive, destructive: true },
            { label: 'Cancel', onPress: () => setSelected(undefined) },
          ]}
        />
      )}
    </View>
  );
}

type ThreadProps = {
  thread: ChatThreadRecord;
  regcode: string;
  picture: PictureName;
  unreadColor: ColorName;
  onPress: () => void;
  onLongPress: () => void;
};

function ThreadRow({ thread, regcode, picture, unreadColor, ...presses }: ThreadProps) {
  const { last_message, last_message_by, last_chat_date, count } = thread;
  // `count` alone can't tell who has something to read: `createThread` stores 1 in the record that
  // both members load. The disc and the bold text therefore depend on this check for the viewer.
  const isUnread = isThreadUnread(thread, regcode);
  return (
    <View {...menuKeyProps(presses.onLongPress)}>
      <Pressable
        role="button"
        {...presses}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Picture name={picture} size={45} />
        <View style={styles.texts}>
          <SideBySide gap={10}>
            <Txt weight="bold" color="text12" numberOfLines={1} style={styles.long}>
              {otherMember(thread, regcode).name}
            </Txt>
            <Txt size={11} color="text13">
              {timeAgo(last_chat_date)}
            </Txt>
          </SideBySide>
          <SideBySide gap={10}>
            <Txt
              size={13}
              weight={isUnread ? 'bold' : 'regular'}
              color={isUnread ? unreadColor : 'text13'}
              numberOfLines={1}
              style={styles.long}
            >
              {last_message_by === regcode ? 'You: ' : ''}
              {last_message}
            </Txt>
            {isUnread ? (
              <View style={styles.disc}>
                <Txt size="small" weight="semibold" color="blue1">
                  {count}
                </Txt>
              </View>
            ) : null}
          </SideBySide>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The footer `end` is 116 high, while the button `new` reaches 30 + 50 = 80 from the bottom, so
 * the last row can scroll clear of it. `minWidth: 0` lets `texts` shrink in a browser, so that a
 * long name is cut off instead of widening the row.
 */
const styles = StyleSheet.create({
  place: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: Colors.border1,
    userSelect: 'none',
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  long: { flex: 1 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 23,
    height: 23,
    paddingHorizontal: 5,
    borderRadius: 12,
    backgroundColor: Colors.blue3,
  },
  end: { height: 116 },
  new: {
    position: 'absolute',
    right: 10,
    bottom: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 50,
    paddingHorizontal: 18,
    borderRadius: 25,
    backgroundColor: Colors.gray08,
  },
});
