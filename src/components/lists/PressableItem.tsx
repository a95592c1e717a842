import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  onPress?: () => void;
  /** Set this only if one of several items can be selected. */
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A list item as a button, or as a radio button if `selected` is set. */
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
