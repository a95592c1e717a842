import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  onPress?: () => void;
  /** Given where one entry of several is chosen. */
  chosen?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** An entry of a list as a button, or as one of several choices. */
export function PressableItem({ onPress, chosen, style, children }: Props) {
  return (
    <Pressable
      role={chosen === undefined ? 'button' : 'radio'}
      aria-checked={chosen}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

/** For the frame of the entry that is chosen. */
export const chosenStyle = { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.bg14 };

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
