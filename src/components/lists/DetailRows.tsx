import { StyleSheet, View } from 'react-native';
import { type ColorName, Colors } from '@/core/colors';
import { type DateLike, formatDate } from '@/core/dates';
import { formatMoney } from '@/core/money';
import { Txt } from '../basics/Txt';

const formats = {
  text: (value: Value) => String(value),
  money: (value: Value) => formatMoney(value as string),
  date: (value: Value) => formatDate(value as DateLike, 'MMM DD, YYYY'),
  time: (value: Value) => formatDate(value as DateLike, 'MMM DD, YYYY • hh:mm A'),
};

type Value = string | number | Date | null | undefined;

type Format = keyof typeof formats;

type RowOptions = {
  format?: Format;
  /** Text before the value, including the space: "Php ". The default for money is "PHP ". */
  prefix?: string;
  color?: ColorName;
  /** Replaces the dash if there is no value. */
  emptyText?: string;
  /** A text of several sentences, which is shown below its label at full width. */
  paragraph?: boolean;
};

/** A label with its value. A missing row is left out; a missing value shows a dash. */
export type Row =
  readonly [label: string, value: Value, options?: Format | RowOptions] | false | null | undefined;

type Props = {
  rows: readonly Row[];
  title?: string;
  /** A link on the right of the title, such as "Edit". */
  link?: { label: string; onPress: () => void };
};

const dash = '–';

function textOf(
  value: Value,
  { format = 'text', prefix = format === 'money' ? 'PHP ' : '', emptyText = dash }: RowOptions,
) {
  const text = value === undefined || value === null || value === '' ? '' : formats[format](value);
  return text === '' || text === dash ? emptyText : prefix + text;
}

export function DetailRows({ rows, title, link }: Props) {
  return (
    <View>
      {title || link ? (
        <View style={styles.head}>
          <Txt role="heading" weight="semibold" color="text12" style={styles.title}>
            {title}
          </Txt>
          {link ? (
            <Txt role="link" weight="medium" underlined onPress={link.onPress}>
              {link.label}
            </Txt>
          ) : null}
        </View>
      ) : null}
      {rows
        .filter((row) => !!row)
        .map((row, index) => {
          const [label, value, formatOrOptions = {}] = row;
          const options: RowOptions =
            typeof formatOrOptions === 'string' ? { format: formatOrOptions } : formatOrOptions;
          const text = textOf(value, options);
          const layout = options.paragraph ? styles.paragraph : styles.row;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: two rows can have one label
            <View key={index} style={[layout, index > 0 && styles.line]}>
              <Txt size={13} color="text13" style={styles.label}>
                {label}
              </Txt>
              <Txt {...(!options.paragraph && valueProps(text))} color={options.color ?? 'text12'}>
                {text}
              </Txt>
            </View>
          );
        })}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12, marginBottom: 4 },
  title: { flex: 1 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    paddingVertical: 12,
  },
  paragraph: { gap: 4, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderTopColor: Colors.border1 },
  label: { maxWidth: '45%' },
  value: { flex: 1, minWidth: 0, lineHeight: 20, textAlign: 'right' },
});

/** Smaller text for long words, such as e-mail addresses, which would break on a narrow phone. */
const valueProps = (text: string) =>
  ({
    size: /\S{23}/.test(text) ? 'small' : 'body',
    weight: 'medium',
    style: styles.value,
  }) as const;
