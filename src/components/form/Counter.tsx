import { type Ref, useId, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Validators } from '@/core/validators';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { FieldError, type FieldProps, maxFieldFontScale } from './FieldFrame';

type Props = Pick<FieldProps, 'error' | 'disabled' | 'style'> & {
  /** What is counted. Screen readers call the buttons "Fewer …" and "More …". */
  label: string;
  detail?: string;
  hideLabel?: boolean;
  /** The number can also be typed, with as many digits as `max` has. An empty box counts as 0. */
  editable?: boolean;
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  ref?: Ref<View>;
};

export function Counter(props: Props) {
  const { label, detail, hideLabel, value, onChange, error, disabled, style, ref } = props;
  const { min = 0, max = Number.POSITIVE_INFINITY } = props;
  const labelId = useId();
  return (
    <View
      ref={ref}
      role="group"
      aria-label={props.editable ? undefined : label}
      tabIndex={-1}
      style={style}
    >
      <View style={styles.row}>
        {hideLabel ? null : (
          <View style={styles.texts}>
            <Txt id={labelId} weight="medium" color={error ? 'red' : 'text12'}>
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
          disabled={disabled || value <= min}
          onPress={() => onChange(value - 1)}
        />
        {props.editable ? (
          <Box {...props} labelId={labelId} />
        ) : (
          <Txt aria-live="polite" size="lead" weight="semibold" center style={styles.number}>
            {value}
          </Txt>
        )}
        <Step
          icon="plus"
          name={`More ${label}`}
          disabled={disabled || value >= max}
          onPress={() => onChange(value + 1)}
        />
      </View>
      <FieldError error={error} />
    </View>
  );
}

function Box({ labelId, value, onChange, max, disabled }: Props & { labelId: string }) {
  const [text, setText] = useState(String(value));
  function change(typed: string) {
    const digits = Validators.numberOnly(typed).slice(0, max && String(max).length);
    setText(digits);
    onChange(Number(digits));
  }
  return (
    <TextInput
      aria-labelledby={labelId}
      value={Number(text) === value ? text : String(value)}
      onChangeText={change}
      editable={!disabled}
      keyboardType="number-pad"
      selectTextOnFocus
      maxFontSizeMultiplier={maxFieldFontScale}
      style={styles.box}
    />
  );
}

type StepProps = { icon: PictureName; name: string; disabled: boolean; onPress: () => void };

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
  box: {
    width: 72,
    height: 48,
    marginHorizontal: 6,
    padding: 0,
    borderWidth: 1.5,
    borderColor: Colors.border3,
    borderRadius: 12,
    textAlign: 'center',
    fontFamily: 'Poppins-SemiBold',
    fontSize: 16,
    color: Colors.text12,
  },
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
