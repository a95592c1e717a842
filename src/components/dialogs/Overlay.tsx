import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { useBackHandler } from '@/platform/backHandler';
import { hideBehindDialogs } from '@/platform/hideBehindDialogs';
import { MotionView } from '@/platform/MotionView';

type Props = {
  /** What a screen reader calls it. */
  label: string;
  /** The back key and Escape; without it neither does anything. */
  onClose?: () => void;
  /** At the bottom it slides in, and a tap beside it closes it. */
  place?: 'center' | 'bottom' | 'whole';
  children: ReactNode;
};

/**
 * Lays something over the whole window, dims what lies behind and takes the focus. While another page
 * covers its screen it waits there: it would lie over that page, too.
 */
export const Overlay = (props: Props) => (useIsFocused() ? <Layer {...props} /> : null);

function Layer({ label, onClose, place = 'center', children }: Props) {
  const atBottom = place === 'bottom';

  // The browser's back key; the phone's own one reaches the modal.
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
          // No button, so that the focus passes it by.
          <View
            onStartShouldSetResponder={() => true}
            onResponderRelease={onClose}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        <AboveKeyboard>
          <View style={[styles.fill, styles[place]]}>
            <MotionView
              from={{ translateY: atBottom ? 300 : 0 }}
              animate={{ translateY: 0 }}
              duration={200}
              style={place === 'whole' ? styles.fill : styles.content}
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
  whole: {},
  bottom: { justifyContent: 'flex-end' },
  content: { width: '100%', flexShrink: 1, pointerEvents: 'box-none' },
});
