import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  /** Content side by side on a golden strip at the top. */
  head?: ReactNode;
  children: ReactNode;
};

export function Card({ head, children }: Props) {
  return (
    <View style={styles.card}>
      {head ? <View style={styles.head}>{head}</View> : null}
      <View style={styles.body}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    marginBottom: 12,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    backgroundColor: Colors.colorPrimary2,
  },
  body: { paddingHorizontal: 16, paddingVertical: 2 },
});
