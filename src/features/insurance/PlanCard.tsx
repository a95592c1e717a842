import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';

export type Card = { picture?: PictureName; label: string; detail?: string };

type Props = Card & {
  /** Enlarges the text and picture, for a card that fills a whole row. */
  large: boolean;
  chosen: boolean;
  onPress: () => void;
  link?: { label: string; onPress: () => void };
};

export function PlanCard({ picture, label, detail, large, chosen, onPress, link }: Props) {
  const size = large ? 13 : 11;
  return (
    <View style={[styles.card, chosen && styles.chosen]}>
      <Pressable role="radio" aria-checked={chosen} onPress={onPress} style={styles.plan}>
        {picture ? <Picture name={picture} width="100%" height={large ? 80 : 56} /> : null}
        <Txt size={large ? 15 : 13} weight="medium" color="text12" center>
          {label}
        </Txt>
        {detail ? (
          <Txt size={size} color="text13" center>
            {detail}
          </Txt>
        ) : null}
      </Pressable>
      <View style={styles.foot}>
        <Pressable tabIndex={-1} onPress={onPress} style={[styles.part, styles.mark]}>
          <Picture name={chosen ? 'check' : 'uncheck'} size={size + 5} />
          <Txt size={size}>{chosen ? 'Selected' : 'Select'}</Txt>
        </Pressable>
        {link ? (
          <Pressable role="link" onPress={link.onPress} style={styles.part}>
            <Txt size={size} weight="medium">
              {link.label}
            </Txt>
            <Picture name="arrow_right" size={size} />
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    marginBottom: 12,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  chosen: { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.colorPrimary2 },
  plan: { flexGrow: 1, justifyContent: 'center', gap: 8, padding: 12 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.border1,
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  mark: { flexGrow: 1 },
});
