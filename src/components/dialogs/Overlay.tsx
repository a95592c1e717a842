import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { useBackHandler } from '@/platform/backHandler';
import { hideBehindDialogs } from '@/platform/hideBehindDialogs';
import { MotionView } from '@/platform/MotionView';

type Props = {
  label: string;
  /** Called by the back key and Escape, which otherwise do nothing. */
  onClose?: () => void;
  /** 'bottom' slides in, and closes when the member taps beside the content. */
  position?: 'center' | 'bottom' | 'full';
  children: ReactNode;
};

/**
 * Covers the whole window. Hidden while another screen is open above its own, because it would
 * cover that one, too.
 */
export const Overlay = (props: Props) => (useIsFocused() ? <Layer {...props} /> : null);

function Layer({ label, onClose, position = 'center', children }: Props) {
  const atBottom = position === 'bottom';

  // Handles the browser's back button; on phones, `Modal` handles the back key.
  useBackHandler(() => {
    onClose?.();
    return true;
  });
  useEffect(() => {
    hideBehindDialogs();
    return hideBehindDialogs;
  }, []);

  return (
    <Modal transparent aria-label={label} onRequestClose={onClose}>
      <MotionView
        from={{ opacity: 0 }}
        animate={{ opacity: 1 }}
        duration={200}
        style={styles.backdrop}
      >
        {atBottom ? (
          // The backdrop is not a button, so that the focus skips it.
          <View
            onStartShouldSetResponder={() => true}
            onResponderRelease={onClose}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        <AboveKeyboard>
          <View style={[styles.fill, styles[position]]}>
            <MotionView
              from={{ translateY: atBottom ? 300 : 0 }}
              animate={{ translateY: 0 }}
              duration={200}
              style={position === 'full' ? styles.fill : styles.content}
            >
              {children}
            </MotionView>
          </View>
        </AboveKeyboard>
      </MotionView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: Colors.bg13 },
  fill: { flex: 1, pointerEvents: 'box-none' },
  center: { justifyContent: 'center', alignItems: 'center', padding: 20 },
  full: {},
  bottom: { justifyContent: 'flex-end' },
  content: { width: '100%', flexShrink: 1, pointerEvents: 'box-none' },
});
