import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';

type Props = { isLoading: boolean; color?: string };

/** The busy sign over everything of its parent; touches below it do nothing. */
export function Loading({ isLoading, color = Colors.white }: Props) {
  if (!isLoading) return null;
  return (
    <View style={styles.overlay}>
      <View style={styles.badge}>
        <ActivityIndicator size="large" color={color} accessibilityLabel="Loading" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    zIndex: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white1,
  },
  badge: { top: '-10%', padding: 16, borderRadius: 40, backgroundColor: Colors.colorPrimary },
});
