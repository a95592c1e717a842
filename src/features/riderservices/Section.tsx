/*
 * Lays out a titled block: a heading, centred on request, above its children, with the spacing
 * between them set once here instead of by each child.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';

type Props = { title: string; center?: boolean; children: ReactNode };

export function Section({ title, center, children }: Props) {
  return (
    <View style={styles.section}>
      <Txt role="heading" size="lead" weight="semibold" color="text12" center={center}>
        {title}
      </Txt>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12, marginBottom: 8 } });
