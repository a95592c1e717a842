import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { isPictureUrl, type PictureNameOrUrl } from '@/core/images';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { List, type ListProps } from './List';

export type PictureTile = {
  picture?: PictureNameOrUrl;
  /** The price with its currency: "PHP 250.00". */
  price: string;
  name: string;
  soldOut?: boolean;
};

type Props<Item> = Omit<ListProps<Item>, 'renderRow' | 'isSelected'> & {
  tile: (item: Item) => PictureTile;
};

export function PictureGrid<Item>({ tile, onPress, columns = 2, ...list }: Props<Item>) {
  return (
    <List
      {...list}
      columns={columns}
      renderRow={(item) => <Tile {...tile(item)} onPress={onPress && (() => onPress(item))} />}
    />
  );
}

function Tile({
  picture = 'unknown',
  price,
  name,
  soldOut,
  onPress,
}: PictureTile & { onPress?: () => void }) {
  return (
    <Pressable
      role="button"
      disabled={soldOut || !onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.frame}>
        <View style={[styles.layer, soldOut && styles.pale]}>
          <Picture
            {...(isPictureUrl(picture) ? { source: picture } : { name: picture })}
            width="100%"
            height="100%"
          />
        </View>
        {soldOut ? (
          <View style={styles.layer}>
            <Picture name="soldout" label="Sold out" width="100%" height="100%" />
          </View>
        ) : null}
      </View>
      <Txt size={13} weight="semibold" color={soldOut ? 'text13' : 'text12'}>
        {price}
      </Txt>
      <Txt size="small" color="text13" numberOfLines={2}>
        {name}
      </Txt>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { marginBottom: 16 },
  pressed: { opacity: 0.7 },
  frame: {
    aspectRatio: 1,
    marginBottom: 8,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: Colors.bg18,
  },
  layer: { position: 'absolute', inset: 0 },
  pale: { opacity: 0.5 },
});
