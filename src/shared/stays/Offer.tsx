/*
 * Draws one offer as a framed picture with an optional badge, followed by its texts. The name's
 * line is always present, while the place, price and detail lines disappear when their value is
 * missing or empty. The component keeps no state and handles no presses, so a caller that wants it
 * pressable has to wrap it.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import type { PictureUrl } from '@/core/images';
import { StarRating } from './CardCarousel';

type Props = {
  /**
   * Without a picture the bundled `hotel_img` is drawn, the same one that is named as the
   * fallback.
   */
  picture?: PictureUrl;
  /**
   * Sets the height of the picture frame alone; the texts below add their own.
   */
  height?: number;
  badge?: string;
  name?: string;
  place?: string;
  /**
   * An already formatted text, printed as it is. `note` is nested inside the price line, so a note
   * without a price is not shown.
   */
  price?: string;
  /** Says what the price is for, such as "Price for 2 night(s)". */
  note?: string;
  detail?: string;
  /**
   * Only undefined hides the stars: a rating of 0 is shown, unlike the other optional texts, which
   * are tested for truthiness.
   */
  rating?: string | number;
};

/** A home, a hotel or a room, on a card or at the top of its page. */
export function Offer({
  picture,
  height = 190,
  badge,
  name,
  place,
  price,
  note,
  detail,
  rating,
}: Props) {
  return (
    <View style={styles.offer}>
      <View style={[styles.frame, { height }]}>
        <Picture
          {...(picture ? { source: picture } : { name: 'hotel_img' })}
          fallback="hotel_img"
          width="100%"
          height="100%"
          fit="cover"
        />
        {badge ? (
          <Txt size="small" weight="medium" color="text12" style={styles.badge}>
            {badge}
          </Txt>
        ) : null}
      </View>
      <View style={styles.texts}>
        <SideBySide>
          <Txt size="lead" weight="semibold" color="text12" style={styles.fill}>
            {name}
          </Txt>
          {rating === undefined ? null : <StarRating text={rating} />}
        </SideBySide>
        {place ? (
          <SideBySide gap={6}>
            <Picture name="location" size={16} tint={Colors.text14} />
            <Txt size={13} color="text9" style={styles.fill}>
              {place}
            </Txt>
          </SideBySide>
        ) : null}
        {price ? (
          <View style={styles.price}>
            <Picture name="pricehotel" size={18} />
            <Txt weight="semibold" color="text12">
              {price}
            </Txt>
            {note ? (
              <Txt size={11} color="red1">
                {note}
              </Txt>
            ) : null}
          </View>
        ) : null}
        {detail ? (
          <Txt size="small" color="text13">
            {detail}
          </Txt>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `frame` clips its content so that the picture follows the rounded corners. `badge` is positioned
 * against that frame, 10 from its left and bottom edges, and so stays on the picture at any
 * `height`.
 */
const styles = StyleSheet.create({
  offer: { gap: 10 },
  fill: { flex: 1 },
  frame: { overflow: 'hidden', borderRadius: 16, backgroundColor: Colors.bg9 },
  badge: {
    position: 'absolute',
    left: 10,
    bottom: 10,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: Colors.bg16,
  },
  texts: { gap: 2, paddingHorizontal: 4, paddingBottom: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
});
