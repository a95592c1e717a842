/*
 * Draws a text box with a send button beside it and keeps no text of its own. Typing goes out
 * through `onChangeText` and comes back as `text`, and `onSend` carries no text, so the parent
 * holds the draft and the box empties only when the parent passes an empty `text`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { TextField } from '@/components/form/TextField';
import { browserProps } from '@/platform/browserProps';

type Props = {
  text: string;
  onChangeText: (text: string) => void;
  /**
   * The button isn't disabled for an empty `text`, so this can be called with nothing typed.
   */
  onSend: () => void;
  error?: string;
};

export function MessageInput({ text, onChangeText, onSend, error }: Props) {
  return (
    <View style={styles.row}>
      <TextField
        variant="hint"
        label="Enter message"
        value={text}
        onChangeText={onChangeText}
        error={error}
        grows
        style={styles.box}
      />
      {/* In a browser, pressing "Send" must not close the keyboard. */}
      <View {...browserProps({ onMouseDown: (event) => event.preventDefault() })}>
        <Pressable
          role="button"
          aria-label="Send"
          onPress={onSend}
          style={({ pressed }) => [styles.send, pressed && styles.pressed]}
        >
          <Picture name="sendChat" size={44} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  box: { flex: 1 },
  send: { width: 48, height: 56, alignItems: 'flex-end', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
