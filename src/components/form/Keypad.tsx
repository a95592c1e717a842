import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from '../basics/Txt';

type KeyProps = {
  label: string;
  /** The name for screen readers, if the label is only a symbol. */
  name?: string;
  onPress: () => void;
};

type Props = {
  onDigit: (digit: string) => void;
  /** The keys beside the 0; a missing one leaves its place empty. */
  left?: KeyProps;
  right?: KeyProps;
  disabled?: boolean;
};

export function Keypad({ onDigit, left, right, disabled }: Props) {
  const digits = [...'1234567890'].map((label) => ({ label, onPress: () => onDigit(label) }));
  const keys = [...digits.slice(0, 9), left, digits[9], right];
  // On a short phone, higher keys would push the last row off the screen.
  const height = useWindowDimensions().height < 700 ? 50 : 64;
  return (
    <View role="group" aria-label="Keypad" style={[styles.pad, disabled && styles.disabled]}>
      {keys.map((key, index) => (
        <View key={key?.label ?? `none ${index}`} style={[styles.place, { height }]}>
          {key ? <Key {...key} disabled={disabled} /> : null}
        </View>
      ))}
    </View>
  );
}

const Key = ({ label, name = label, onPress, disabled }: KeyProps & { disabled?: boolean }) => (
  <Pressable
    role="button"
    aria-label={name}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.key, pressed && styles.pressed]}
  >
    {({ pressed }) => (
      <Txt size={22} weight="medium" color={pressed ? 'white' : 'text12'}>
        {label}
      </Txt>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  pad: { flexDirection: 'row', flexWrap: 'wrap', margin: -4, userSelect: 'none' },
  disabled: { opacity: 0.5 },
  place: { width: '33.33%', padding: 4 },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    flex: 1,
    borderRadius: 12,
    backgroundColor: Colors.bg18,
  },
  pressed: { backgroundColor: Colors.colorPrimaryDark },
});
