/*
 * Draws one row of a list, with a title and optional parts on both sides of it. Parts without a
 * value are left out, and the title with its detail takes the remaining width. The whole row is a
 * single `PressableItem`, and `selected` changes both its style and the radio picture.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { isPictureUrl, type PictureName, type PictureNameOrUrl } from '@/core/images';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { PressableItem, selectedStyle } from './PressableItem';

/**
 * What a caller of `List` may return for an item; `List` itself adds the press and the selection.
 */
export type ListRowContent = {
  title: string;
  detail?: string;
  rightText?: string;
  showArrow?: boolean;
  /**
   * Either a picture's name or a URL; `isPictureUrl` decides which way it goes to `Picture`.
   */
  icon?: PictureNameOrUrl;
  fallback?: PictureName;
  /** A circle with two short words, one above the other, such as "PHP 100". */
  badge?: string;
};

type Props = ListRowContent & {
  onPress?: () => void;
  /**
   * Even false makes screen readers call the row a radio button: omit this if the row can't be
   * selected.
   */
  selected?: boolean;
  /**
   * Only adds the picture: a row can be selectable without it.
   */
  showRadioButton?: boolean;
};

/**
 * Only the first space of `badge` becomes a line break, so "PHP 1 000" would show "PHP" above "1
 * 000".
 */
export function ListRow(props: Props) {
  const { title, detail, rightText, icon, fallback, badge, onPress, selected, showRadioButton } =
    props;
  return (
    <PressableItem
      selected={selected}
      onPress={onPress}
      style={[styles.row, selected && selectedStyle]}
    >
      {showRadioButton ? <Picture name={selected ? 'shaded' : 'unshaded'} size={22} /> : null}
      {badge ? (
        <View style={styles.badge}>
          <Txt size={11} weight="semibold" color="text12" center>
            {badge.replace(' ', '\n')}
          </Txt>
        </View>
      ) : null}
      {icon ? (
        <Picture
          {...(isPictureUrl(icon) ? { source: icon } : { name: icon })}
          fallback={fallback}
          size={40}
        />
      ) : null}
      <View style={styles.texts}>
        <Txt weight="medium" color="text12">
          {title}
        </Txt>
        {detail ? (
          <Txt size="small" color="text13">
            {detail}
          </Txt>
        ) : null}
      </View>
      {rightText ? (
        <Txt weight="medium" color="text12">
          {rightText}
        </Txt>
      ) : null}
      {props.showArrow ? <Picture name="chevron-right" size={24} tint={Colors.text13} /> : null}
    </PressableItem>
  );
}

/**
 * The row has its transparent border at all times, so a style that merely colours it does not move
 * the content. The gap between rows is the row's own bottom margin.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: Colors.transparent,
    borderRadius: 12,
    backgroundColor: Colors.bg12,
  },
  badge: {
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: Colors.colorPrimary2,
  },
  texts: { flex: 1, gap: 2 },
});
