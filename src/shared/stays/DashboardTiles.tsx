/*
 * Lays out label and figure pairs as equally wide tiles over a faded background picture. A tile
 * with a handler gets a border and the button role; one without is a disabled `Pressable`, so both
 * kinds share the same layout.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';

/**
 * The label is also the React key, so labels must be unique within a row.
 */
type Figure = readonly [label: string, figure: string | number, onPress?: () => void];

/** One row of an owner's dashboard. */
export const DashboardTiles = ({ row }: { row: readonly Figure[] }) => (
  <View style={styles.row}>
    {row.map(([label, figure, onPress]) => (
      <Pressable
        key={label}
        role={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        style={[styles.tile, onPress && styles.leadsOn]}
      >
        <Picture name="dashboard" width="100%" height="100%" fit="cover" style={styles.behind} />
        <Txt size={22} weight="semibold" color="text12" numberOfLines={1}>
          {figure}
        </Txt>
        <Txt size={10.5} color="text9">
          {label}
        </Txt>
      </Pressable>
    ))}
  </View>
);

/**
 * `behind` takes the picture out of the layout, so that only the figure and the label are centred
 * in the tile.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    height: 80,
    borderRadius: 16,
    backgroundColor: Colors.colorPrimary2,
  },
  leadsOn: { borderWidth: 1.5, borderColor: Colors.colorPrimaryDark },
  behind: { position: 'absolute', opacity: 0.3 },
});
