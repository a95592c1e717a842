import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { FieldError, type FieldProps } from './FieldFrame';

type Props<Key extends string> = FieldProps & {
  /** The label of each value. */
  options: Readonly<Record<Key, string>>;
  pictures?: Readonly<Record<Key, readonly PictureName[]>>;
  value?: Key;
  onChange?: (value: Key) => void;
  ref?: Ref<View>;
};

export function RadioGroup<Key extends string>(props: Props<Key>) {
  const { label, options, pictures, value, onChange, error, disabled, style, ref } = props;
  return (
    <View ref={ref} role="radiogroup" aria-label={label} tabIndex={-1} style={style}>
      {label ? (
        <Txt size={13} weight="medium" color={error ? 'red' : 'text11'}>
          {label}
        </Txt>
      ) : null}
      <View style={styles.row}>
        {(Object.keys(options) as Key[]).map((key) => {
          const chosen = key === value;
          return (
            <Pressable
              key={key}
              role="radio"
              aria-checked={chosen}
              aria-label={options[key]}
              disabled={disabled}
              onPress={() => onChange?.(key)}
              style={styles.answer}
            >
              <View style={[styles.ring, chosen && styles.chosen, error ? styles.wrong : null]}>
                {chosen && <View style={styles.dot} />}
              </View>
              {pictures?.[key].map((name) => (
                <Picture key={name} name={name} width={40} height={28} />
              ))}
              <Txt>{options[key]}</Txt>
            </Pressable>
          );
        })}
      </View>
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 32 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: Colors.border3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: Colors.colorPrimaryDark },
  wrong: { borderColor: Colors.red },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.colorPrimaryDark },
});
