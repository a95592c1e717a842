/*
 * Draws one flight offer as a pressable card. From top to bottom it has the airline, the legs
 * passed as children, the chips, the price with its note, and a warning. Except for the children,
 * a part without content is left out together with its row, so the card shrinks to what the caller
 * provides. The card keeps no state: the parent decides about the selection and handles the press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from '@/components/basics/DashedLine';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { PressableItem, selectedStyle } from '@/components/lists/PressableItem';
import { AirlineLogos } from '@/components/menu/serviceIcons';
import { Colors } from '@/core/colors';
import { Images, type PictureName } from '@/core/images';
import type { Airline } from './airlines';

type Props = {
  /**
   * Without it the whole top row is left out, even if `logo` is set. A partial airline is enough:
   * with a name but no known code, the name can stand alone.
   */
  airline?: Partial<Airline>;
  /** Replaces the logo that belongs to the airline's code. */
  logo?: PictureName;
  /** The flight's legs. */
  children: ReactNode;
  /** Short facts, such as the travel time. */
  chips?: readonly { text: string; label?: string }[];
  /** Text left of the price; hidden without a price. */
  note?: string;
  /**
   * Already formatted text. An empty string counts as no price and also hides the dashed line and
   * the note.
   */
  price?: string;
  /**
   * Shown below the price with an icon, and independent of it.
   */
  warning?: string;
  onPress?: () => void;
  /** Set this only for cards that a tap selects. */
  selected?: boolean;
};

export function FareCard(props: Props) {
  // The empty default lets the length check work for cards without chips. Chips are keyed by their
  // position, so two with the same text do not clash.
  const { airline, children, chips = [], note, price, warning, onPress, selected } = props;
  // The caller's picture wins over the airline's. An airline without a code is looked up with an
  // empty string, and if no logo is found the name moves to the left edge.
  const logo = props.logo ? Images.find(props.logo) : AirlineLogos(airline?.code ?? '');
  return (
    <PressableItem
      selected={selected}
      onPress={onPress}
      style={[styles.card, selected && selectedStyle]}
    >
      {airline ? (
        <View style={styles.line}>
          {logo ? <Picture source={logo} size={28} /> : null}
          <Txt weight="medium" color="text12" style={styles.wide}>
            {airline.name}
          </Txt>
        </View>
      ) : null}
      {children}
      {chips.length > 0 ? (
        <View style={styles.chips}>
          {chips.map(({ text, label }, index) => (
            <View key={String(index)} style={styles.chip}>
              <Txt size="small" weight="medium" center>
                {text}
              </Txt>
              {label ? (
                <Txt size={11} color="text13" center>
                  {label}
                </Txt>
              ) : null}
            </View>
          ))}
        </View>
      ) : null}
      {price ? (
        <>
          <DashedLine />
          <View style={styles.line}>
            <Txt size="small" color="text13" style={styles.wide}>
              {note}
            </Txt>
            <Txt size="lead" weight="semibold" color="text12">
              {price}
            </Txt>
          </View>
        </>
      ) : null}
      {warning ? (
        <View style={styles.line}>
          <Picture name="note_international" size={18} />
          <Txt size="small" style={styles.wide}>
            {warning}
          </Txt>
        </View>
      ) : null}
    </PressableItem>
  );
}

/**
 * `wide` takes the space that the logo, price or icon leaves in its row. Its `minWidth` of 0 lets
 * a long text wrap instead of pushing its neighbour out of the card.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginBottom: 12,
    padding: 14,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1, minWidth: 0 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  chip: {
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary2,
  },
});
