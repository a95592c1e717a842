import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from '../basics/Txt';

type Props<Name extends string> = {
  tabs: readonly Name[];
  active: Name | undefined;
  onChange: (tab: Name, index: number) => void;
};

/** A strip of pills, one of them chosen; it scrolls where they do not fit. */
export function Tabs<Name extends string>({ tabs, active, onChange }: Props<Name>) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pills}
    >
      {tabs.map((tab, index) => {
        const chosen = tab === active;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={chosen}
            onPress={() => onChange(tab, index)}
            style={({ pressed }) => [
              styles.pill,
              chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <Txt size={13} weight={chosen ? 'bold' : 'regular'} color={chosen ? 'black' : 'text11'}>
              {tab}
            </Txt>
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
  pills: { flexGrow: 1, gap: 4, padding: 3 },
  pill: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  chosen: { backgroundColor: Colors.colorPrimary },
  pressed: { opacity: 0.6 },
});
