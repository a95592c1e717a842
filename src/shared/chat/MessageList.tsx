/*
 * Shows a conversation as bubbles and keeps its newest message in view. The parent passes the
 * messages, each becomes one `Message` row, and a long press goes back to the parent with the
 * message's id. The list is scrolled to its end through a ref, both when the id of the last
 * message changes and when the list's layout changes. With no messages, a spinner or the parent's
 * `empty` takes the list's place.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Loading } from '@/components/dialogs/Loading';
import { Colors } from '@/core/colors';
import type { PictureUrl } from '@/core/images';
import { useSpinDelay } from '@/core/useSpinDelay';
import { menuKeyProps } from '@/platform/browserProps';

export type Bubble = {
  id: string;
  text: string;
  time: string;
  isOwn: boolean;
  /**
   * Shows the seen mark beside the time. `isOwn` isn't checked for it, so the mark appears on a
   * received message too if this is true.
   */
  isSeen?: boolean;
  picture?: PictureUrl;
  /** True if the message was removed; `text` is then a note that says so. */
  isRemoved?: boolean;
  /**
   * Fades the bubble and turns off its long press until the parent clears it.
   */
  isSending?: boolean;
};

type Props = {
  /** The messages, oldest first. */
  messages: readonly Bubble[];
  onLongPress?: (id: string) => void;
  loading?: boolean;
  empty?: ReactNode;
};

export function MessageList({ messages, onLongPress, loading = false, empty }: Props) {
  const list = useRef<FlashListRef<Bubble>>(null);
  // Only the spinner follows `isSlow`. `empty` follows `loading` itself, so a note about an empty
  // conversation can't show before the load ends.
  const isSlow = useSpinDelay(loading);
  // Undefined for an empty list. A change to an older message, such as its removal, keeps this id,
  // so it doesn't pull the reader down to the end.
  const newest = messages.at(-1)?.id;
  // Does nothing while the ref is null, as when the effect below runs with no messages and the
  // `FlashList` isn't mounted.
  const toEnd = () => list.current?.scrollToEnd({ animated: false });

  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to each new message
  useEffect(() => void toEnd(), [newest]);

  if (messages.length === 0) {
    return (
      <View style={styles.fill}>
        {loading ? null : empty}
        <Loading isLoading={isSlow} />
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <FlashList
        ref={list}
        data={messages}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
        maintainVisibleContentPosition={{
          startRenderingFromBottom: true,
          autoscrollToBottomThreshold: 0.1,
          animateAutoScrollToBottom: false,
        }}
        onLayout={toEnd}
        renderItem={({ item }) => (
          <Message
            {...item}
            onLongPress={onLongPress && !item.isRemoved ? () => onLongPress(item.id) : undefined}
          />
        )}
      />
    </View>
  );
}

/**
 * Later styles win: a removed message of the member's own takes its gray background from
 * `removed`, not the primary colour of `own`, but keeps the corners of `own`. Its time then uses
 * `text13`, as on the other gray bubbles.
 */
function Message({ onLongPress, ...bubble }: Bubble & { onLongPress?: () => void }) {
  const { text, time, isOwn, isSeen, isRemoved, isSending, picture } = bubble;
  return (
    <View {...menuKeyProps(onLongPress)} style={[styles.row, isOwn && styles.ownRow]}>
      {picture ? <Picture source={picture} size={32} fit="cover" style={styles.author} /> : null}
      <Pressable
        disabled={!onLongPress || isSending}
        onLongPress={onLongPress}
        aria-busy={isSending}
        style={({ pressed }) => [
          styles.bubble,
          isOwn && styles.own,
          isRemoved && styles.removed,
          (pressed || isSending) && styles.faint,
        ]}
      >
        <Txt color={isRemoved ? 'text13' : 'text12'} style={isRemoved ? styles.italic : undefined}>
          {text}
        </Txt>
        <View style={[styles.foot, isOwn && styles.right]}>
          {isSeen ? <Picture name="seen" size={10} label="Seen" /> : null}
          <Txt size={10} color={isOwn && !isRemoved ? 'text9' : 'text13'}>
            {time}
          </Txt>
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  rows: { paddingBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, marginVertical: 5 },
  ownRow: { flexDirection: 'row-reverse' },
  author: { borderRadius: 16 },
  bubble: {
    maxWidth: '80%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: Colors.transparent,
    borderRadius: 18,
    borderBottomLeftRadius: 4,
    backgroundColor: Colors.gray07,
    userSelect: 'none',
  },
  own: {
    borderBottomLeftRadius: 18,
    borderBottomRightRadius: 4,
    backgroundColor: Colors.colorPrimary,
  },
  removed: { borderStyle: 'dashed', borderColor: Colors.text10, backgroundColor: Colors.gray07 },
  faint: { opacity: 0.55 },
  italic: { fontStyle: 'italic' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
  right: { justifyContent: 'flex-end' },
});
