import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { isReducedMotion } from '@/platform/reducedMotion';
import { Txt } from '../basics/Txt';

type Props<Name extends string> = {
  tabs: readonly Name[];
  active: Name | undefined;
  onChange: (tab: Name, index: number) => void;
  /** A 0 is shown, too: omit a count to hide it. */
  counts?: Partial<Record<Name, number>>;
  /** Makes the tabs smaller, so that two long names fit. */
  compact?: boolean;
};

const gap = 4;
const padding = 3;

export function Tabs<Name extends string>({
  tabs,
  active,
  onChange,
  counts,
  compact,
}: Props<Name>) {
  const strip = useRef<ScrollView>(null);
  const [visibleWidth, setVisibleWidth] = useState(0);
  // Stores widths instead of positions: a browser doesn't report a tab that only moves.
  const [widths, setWidths] = useState<Record<string, number>>({});
  const before = tabs.slice(0, Math.max(tabs.indexOf(active as Name), 0));
  const left = before.reduce((sum, tab) => sum + (widths[tab] ?? 0) + gap, padding);
  const scrollX =
    visibleWidth && Math.max(left + ((widths[active ?? ''] ?? 0) - visibleWidth) / 2, 0);

  useEffect(() => {
    strip.current?.scrollTo({ x: scrollX, animated: !isReducedMotion() });
  }, [scrollX]);

  return (
    <ScrollView
      ref={strip}
      onLayout={({ nativeEvent }) => setVisibleWidth(nativeEvent.layout.width)}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pills}
    >
      {tabs.map((tab, index) => {
        const chosen = tab === active;
        const count = counts?.[tab];
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={chosen}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((known) => ({ ...known, [tab]: layout.width }))
            }
            onPress={() => onChange(tab, index)}
            style={({ pressed }) => [
              styles.pill,
              compact && styles.compact,
              chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <Txt
              size={compact ? 12 : 13}
              weight={chosen ? 'bold' : 'regular'}
              color={chosen ? 'black' : 'text11'}
            >
              {tab}
            </Txt>
            {count === undefined ? null : (
              <View style={[styles.count, chosen && styles.chosenCount]}>
                <Txt size={11} weight="semibold" center>
                  {count}
                </Txt>
              </View>
            )}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    flexShrink: 0,
    minHeight: 48,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.border1,
  },
  pills: { flexGrow: 1, gap, padding },
  pill: {
    flexDirection: 'row',
    gap: 6,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  compact: { paddingHorizontal: 6 },
  chosen: { backgroundColor: Colors.colorPrimary },
  count: {
    minWidth: 20,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: Colors.bg10,
  },
  chosenCount: { backgroundColor: Colors.white },
  pressed: { opacity: 0.6 },
});
