import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { browserProps, type KeyPress } from '@/platform/browserProps';
import { Txt } from '../basics/Txt';

const rowHeight = 44;

type Props = {
  label: string;
  values: number[];
  value: number;
  text?: (value: number) => string;
  onChange: (value: number) => void;
};

/** Joins letters that are typed quickly, so that "jul" finds July. */
function useTypeAhead() {
  const typed = useRef({ keys: '', at: 0 });
  return ({ key, timeStamp }: KeyPress) => {
    const isNew = timeStamp - typed.current.at > 1000;
    typed.current = {
      keys: (isNew ? '' : typed.current.keys) + key.toLowerCase(),
      at: timeStamp,
    };
    return typed.current.keys;
  };
}

export function Wheel({ label, values, value, text = String, onChange }: Props) {
  const column = useRef<ScrollView>(null);
  const top = useRef(0);
  const addKey = useTypeAhead();
  const index = values.indexOf(value);

  useEffect(() => {
    const isAtIndex = Math.round(top.current / rowHeight) === index;
    if (!isAtIndex) column.current?.scrollTo({ y: index * rowHeight, animated: false });
  }, [index]);

  const pick = (next: number) => onChange(values[Math.min(Math.max(next, 0), values.length - 1)]);
  const steps: Record<string, number> = {
    ArrowUp: -1,
    ArrowDown: 1,
    PageUp: -10,
    PageDown: 10,
    Home: -999,
    End: 999,
  };
  const onKeyDown = (event: KeyPress) => {
    if (steps[event.key]) {
      event.preventDefault();
      pick(index + steps[event.key]);
    } else if (event.key.length === 1) {
      const keys = addKey(event);
      const match = values.find((item) => text(item).toLowerCase().startsWith(keys));
      if (match !== undefined) onChange(match);
    }
  };

  return (
    <View
      aria-label={label}
      tabIndex={0}
      style={styles.wheel}
      {...browserProps({ role: 'listbox', onKeyDown })}
    >
      <ScrollView
        ref={column}
        role="group"
        tabIndex={-1}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          top.current = nativeEvent.contentOffset.y;
          const next = Math.round(top.current / rowHeight);
          if (next !== index) pick(next);
        }}
        style={{ scrollSnapType: 'y mandatory' } as ViewStyle}
        contentContainerStyle={styles.rows}
      >
        {values.map((item) => (
          <Pressable
            key={item}
            role="option"
            aria-selected={item === value}
            tabIndex={-1}
            onPress={() => onChange(item)}
            style={[styles.row, { scrollSnapAlign: 'center' } as ViewStyle]}
          >
            <Txt
              size="lead"
              weight={item === value ? 'semibold' : 'regular'}
              color={item === value ? 'text7' : 'text10'}
              numberOfLines={1}
            >
              {text(item)}
            </Txt>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  rows: { paddingVertical: rowHeight * 2 },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
});
