import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  onPress?: () => void;
  /**
   * Even false makes screen readers call the item a radio button: omit this if the item can't be
   * selected.
   */
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function PressableItem({ onPress, selected, style, children }: Props) {
  return (
    <Pressable
      role={selected === undefined ? 'button' : 'radio'}
      aria-checked={selected}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

export const selectedStyle = { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.bg14 };

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
