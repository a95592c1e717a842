/*
 * Draws a pressable row of a box and its label, used both as a checkbox and as a radio button. It
 * keeps no state: the caller owns `checked`, a press only reports the opposite value through
 * `onChange`, and the mark changes once the caller passes the new value back.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';
import { Picture } from './Picture';
import { Txt } from './Txt';

type Props = {
  label: string;
  checked: boolean;
  /**
   * Gets the negated `checked`, so pressing a radio button that is already chosen reports false.
   */
  onChange: (checked: boolean) => void;
  /** A radio button is one of several and round. */
  role?: 'checkbox' | 'radio';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function CheckBox({ label, checked, onChange, role = 'checkbox', disabled, style }: Props) {
  const isRadio = role === 'radio';
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <View style={[styles.box, isRadio && styles.round, checked && styles.checked]}>
        {checked &&
          (isRadio ? (
            <View style={styles.dot} />
          ) : (
            <Picture name="check" size={16} tint={Colors.white} />
          ))}
      </View>
      <Txt size={13} style={styles.label}>
        {label}
      </Txt>
    </Pressable>
  );
}

/**
 * A radius of half the side makes a circle: 11 for the 22 wide box of a radio button, 4 for its 8
 * wide dot.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  disabled: { opacity: 0.45 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 6,
    borderColor: Colors.border3,
    backgroundColor: Colors.white,
  },
  round: { borderRadius: 11 },
  checked: { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.colorPrimaryDark },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.white },
  label: { flexShrink: 1 },
});
