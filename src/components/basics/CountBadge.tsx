/*
 * Draws a small red disc with a number, or nothing when there is nothing to count.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from './Txt';

type Props = { count?: number; style?: StyleProp<ViewStyle> };

/** For the corner of an icon, such as the number of unread messages. */
export function CountBadge({ count = 0, style }: Props) {
  // A missing count defaults to 0 and ends here too.
  if (count === 0) return null;
  return (
    <View style={[styles.disc, style]}>
      <Txt size={11} weight="semibold" color="white" center>
        {count > 99 ? '99+' : count}
      </Txt>
    </View>
  );
}

/**
 * With minWidth equal to height a single digit sits in a circle; wider text such as 99+ stretches
 * it sideways.
 */
const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 23,
    height: 23,
    paddingHorizontal: 4,
    borderWidth: 2,
    borderColor: Colors.white,
    borderRadius: 12,
    backgroundColor: Colors.red1,
  },
});
