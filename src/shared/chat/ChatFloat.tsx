import { useState } from 'react';
import { type DimensionValue, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { CountBadge } from '@/components/basics/CountBadge';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { browserProps } from '@/platform/browserProps';
import { MotionView } from '@/platform/MotionView';
import { useUnreadCount } from './chatHooks';

/**
 * Floating "Chats" button. A route shows it with `overlay: ChatFloat`; `bottom` keeps it clear of
 * the screen's own buttons.
 */
export function ChatFloat({ bottom = 150 }: { bottom?: DimensionValue }) {
  const { navigate } = useStackNavigation();
  const width = useWindowDimensions().width / 2.8;
  const unread = useUnreadCount() ?? 1;
  const [isFolded, setFolded] = useState(true);
  // The button moves this far out of the window, so that only its icon is left.
  const folded = Math.min(110, 20 + 0.68 * width);
  return (
    <MotionView
      animate={{ translateX: isFolded ? folded : 0 }}
      duration={500}
      style={[styles.pill, { bottom, width }]}
    >
      <Pressable
        role="button"
        aria-label={isFolded ? 'Show chats' : 'Hide chats'}
        aria-expanded={!isFolded}
        onPress={() => setFolded(!isFolded)}
        style={styles.fold}
      >
        <Picture name={isFolded ? 'chat' : 'arrow_right2'} size={22} tint={Colors.black} />
      </Pressable>
      <Pressable
        role="button"
        aria-label="Chats"
        // When folded, this button is outside the window, and keyboard focus would scroll the page
        // to it.
        {...browserProps({ inert: isFolded })}
        onPress={() => navigate('MembersNavigator', { router: true })}
        style={styles.open}
      >
        <Txt weight="medium" color="text12" maxFontSizeMultiplier={1.2}>
          Chats
        </Txt>
        <Picture name="chat" size={22} tint={Colors.black} />
      </Pressable>
      <CountBadge count={unread} style={styles.badge} />
    </MotionView>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: 20,
    flexDirection: 'row',
    height: 50,
    borderRadius: 25,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
  fold: { width: '32%', alignItems: 'center', justifyContent: 'center' },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  badge: { left: -6, top: -5 },
});
