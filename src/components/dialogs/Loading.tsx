import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  isLoading: boolean;
  color?: string;
  /** Places the spinner near the top, for parents that may be taller than the window. */
  nearTop?: boolean;
};

/** Covers its parent with a spinner and blocks touches. */
export function Loading({ isLoading, color = Colors.white, nearTop }: Props) {
  if (!isLoading) return null;
  return (
    <View style={[styles.overlay, nearTop && styles.nearTop]}>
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
  nearTop: { justifyContent: 'flex-start', paddingTop: 32 },
  badge: { top: '-10%', padding: 16, borderRadius: 40, backgroundColor: Colors.colorPrimary },
});
