/*
 * Draws a bordered card and a head line for it, with a coloured dot, a title and room for content
 * on the right. The frame pads its sides and top but not its bottom, so space below the last child
 * has to come from that child.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from '../basics/Txt';

export const CardFrame = ({ children }: Pick<ViewProps, 'children'>) => (
  <View style={styles.card}>{children}</View>
);

type HeadProps = {
  title?: string;
  /** Colour of the dot before the title. */
  dot: string;
  /** Content on the right, such as a status. */
  children?: ReactNode;
};

/**
 * The title takes the width that the dot and `children` leave, which puts `children` at the right
 * edge.
 */
export const CardHead = ({ title, dot, children }: HeadProps) => (
  <View style={styles.head}>
    <View style={[styles.dot, { backgroundColor: dot }]} />
    <Txt weight="semibold" color="text12" selectable style={styles.title}>
      {title}
    </Txt>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingTop: 4,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Colors.border1,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  title: { flex: 1, minWidth: 0 },
});
