import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Colors } from '@/core/colors';
import type { PictureUrl } from '@/core/images';
import { portalPicture } from './products';

type Props = PropsWithChildren<{ code: string; picture?: PictureUrl }>;

export function ProductLine({ code, picture, children }: Props) {
  return (
    <View style={styles.line}>
      <Picture source={picture || portalPicture(code)} size={72} style={styles.picture} />
      <View style={styles.texts}>{children}</View>
    </View>
  );
}

export const SpaceBetween = ({ children }: PropsWithChildren) => (
  <View style={styles.spread}>{children}</View>
);

type CardProps = PropsWithChildren<{
  /** Set these on the rows of a long list that together look like one card. */
  continuesAbove?: boolean;
  continuesBelow?: boolean;
}>;

export const RecordCard = ({ continuesAbove, continuesBelow, children }: CardProps) => (
  <View
    style={[styles.card, continuesAbove && styles.withoutTop, continuesBelow && styles.withoutEnd]}
  >
    {children}
  </View>
);

export const LargePicture = ({ source }: { source?: string }) => (
  <Picture source={source} width="100%" height={220} style={styles.large} />
);

const styles = StyleSheet.create({
  large: { borderRadius: 16, backgroundColor: Colors.bg18 },
  card: {
    gap: 12,
    marginBottom: 12,
    padding: 14,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  withoutTop: {
    paddingTop: 0,
    borderTopWidth: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
  withoutEnd: {
    marginBottom: 0,
    paddingBottom: 12,
    borderBottomWidth: 0,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  line: { flexDirection: 'row', gap: 12 },
  picture: { borderRadius: 12, backgroundColor: Colors.bg18 },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 2 },
  spread: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
});
