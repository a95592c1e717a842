import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { FieldError, type FieldProps } from './FieldFrame';

type Props = Pick<FieldProps, 'label' | 'error' | 'disabled' | 'style'> & {
  checked: boolean;
  onChange?: (checked: boolean) => void;
  ref?: Ref<View>;
};

export function Checkbox({ label, checked, onChange, error, disabled, style, ref }: Props) {
  return (
    <View style={style}>
      <Pressable
        ref={ref}
        role="checkbox"
        aria-checked={checked}
        aria-label={label}
        disabled={disabled}
        onPress={() => onChange?.(!checked)}
        style={styles.row}
      >
        <View style={[styles.box, checked && styles.checked, error ? styles.wrong : null]}>
          {checked && <Picture name="check" size={14} tint={Colors.text12} />}
        </View>
        <Txt size={13} style={styles.text}>
          {label}
        </Txt>
      </Pressable>
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  box: {
    width: 20,
    height: 20,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: Colors.border3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.colorPrimaryDark },
  wrong: { borderColor: Colors.red },
  text: { flex: 1 },
});
