import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { CountBadge } from '../basics/CountBadge';
import { Picture } from '../basics/Picture';
import { maxFontScale, Txt } from '../basics/Txt';
import { ServiceIcons } from './serviceIcons';

type Props<Entry> = {
  entries: readonly Entry[];
  onPress: (entry: Entry) => void;
  columns?: number;
  framed?: boolean;
  counts?: Record<string, number | undefined>;
  /** Shows one row that scrolls sideways, with the tile of this name selected; '' selects none. */
  selectedName?: string;
};

/** Allows a line break after a slash in a long name. */
const breakable = (name: string) => name.replaceAll('/', '/\u200b');

/** The approximate width of a letter, as a multiple of the text size. */
const letterWidth = (letter: string) =>
  /[mw]/i.test(letter) ? 1.05 : /[fijlrtI/]/.test(letter) ? 0.35 : 0.7;

const wordWidth = (word: string) =>
  [...word].reduce((width, letter) => width + letterWidth(letter), 0);

/** Fits the longest word on one line, even in enlarged text, unless that needs a size below 8. */
function textSize(name: string, room: number) {
  const largest = room / Math.max(...name.split(/[\s\u200b]/).map(wordWidth));
  return {
    size: Math.min(Math.max(largest, 8), 10.5),
    maxFontSizeMultiplier: Math.min(Math.max(largest / 10.5, 1), maxFontScale),
  };
}

export function Tiles<Entry extends CatalogueEntry>(props: Props<Entry>) {
  const { entries, onPress, columns = 4, framed = false, counts = {}, selectedName } = props;
  const isRow = selectedName !== undefined;
  const { width } = useWindowDimensions();
  // The width for a name, without the margins of the page and of the tile.
  const room = isRow ? 98 : (width - 36) / columns - 8;
  const tiles = entries.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: several services share a name
    <View key={index} style={isRow ? styles.inRow : [styles.place, { width: `${100 / columns}%` }]}>
      <Pressable
        role={isRow ? 'tab' : 'button'}
        aria-selected={isRow ? entry.name === selectedName : undefined}
        onPress={() => onPress(entry)}
        android_ripple={{ color: Colors.colorPrimary2 }}
        style={({ pressed }) => [
          styles.tile,
          framed && styles.framed,
          entry.name === selectedName && styles.selected,
          pressed && styles.pressed,
        ]}
      >
        <Picture
          source={ServiceIcons.AllService(entry.icon)}
          fallback={entry.fallback}
          height={44}
          width={entry.icon.startsWith('http') ? '86%' : 44}
        />
        <Txt
          {...textSize(breakable(entry.label ?? entry.name), room)}
          color="text12"
          center
          style={styles.name}
        >
          {breakable(entry.label ?? entry.name)}
        </Txt>
      </Pressable>
      <CountBadge count={counts[entry.name]} style={styles.count} />
    </View>
  ));
  if (!isRow) return <View style={styles.grid}>{tiles}</View>;
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {tiles}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  place: { padding: 2 },
  row: { gap: 7 },
  inRow: { width: 102 },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 6,
    minHeight: 90,
    paddingVertical: 10,
    borderRadius: 16,
  },
  framed: { paddingHorizontal: 1, borderWidth: 1, borderColor: Colors.border1 },
  selected: {
    borderColor: Colors.yellow1,
    backgroundColor: Colors.bg14,
    boxShadow: `inset 0 0 0 0.5px ${Colors.yellow1}`,
  },
  pressed: { backgroundColor: Colors.bg14 },
  name: { alignSelf: 'stretch' },
  count: { top: 0, right: 0 },
});
