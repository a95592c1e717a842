import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { FieldError, type FieldProps } from './FieldFrame';

type Props = Pick<FieldProps, 'error' | 'disabled' | 'style'> & {
  /** What is counted; its buttons are called "Fewer …" and "More …". */
  label: string;
  detail?: string;
  /** Buttons and number alone, as in a cart's row. */
  bare?: boolean;
  value: number;
  onChange: (value: number) => void;
  least?: number;
  most?: number;
  ref?: Ref<View>;
};

/** A whole number between a minus and a plus. */
export function Counter(props: Props) {
  const { label, detail, bare, value, onChange, error, disabled, style, ref } = props;
  const { least = 0, most = Number.POSITIVE_INFINITY } = props;
  return (
    <View ref={ref} role="group" aria-label={label} tabIndex={-1} style={style}>
      <View style={styles.row}>
        {bare ? null : (
          <View style={styles.texts}>
            <Txt weight="medium" color={error ? 'red' : 'text12'}>
              {label}
            </Txt>
            {detail ? (
              <Txt size="small" color="text13">
                {detail}
              </Txt>
            ) : null}
          </View>
        )}
        <Step
          icon="minus"
          name={`Fewer ${label}`}
          disabled={disabled || value <= least}
          onPress={() => onChange(value - 1)}
        />
        <Txt aria-live="polite" size="lead" weight="semibold" center style={styles.number}>
          {value}
        </Txt>
        <Step
          icon="plus"
          name={`More ${label}`}
          disabled={disabled || value >= most}
          onPress={() => onChange(value + 1)}
        />
      </View>
      <FieldError error={error} />
    </View>
  );
}

type StepProps = { icon: string; name: string; disabled: boolean; onPress: () => void };

const Step = ({ icon, name, disabled, onPress }: StepProps) => (
  <Pressable
    role="button"
    aria-label={name}
    disabled={disabled}
    onPress={onPress}
    hitSlop={6}
    style={({ pressed }) => [styles.step, disabled && styles.spent, pressed && styles.pressed]}
  >
    <Picture name={icon} size={16} tint={disabled ? Colors.text19 : Colors.text12} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  texts: { flex: 1 },
  number: { minWidth: 36 },
  step: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: Colors.colorPrimary,
  },
  spent: { backgroundColor: Colors.bg9 },
  pressed: { opacity: 0.6 },
});
