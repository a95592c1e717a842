import { StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '@/core/colors';

/** The frame around one past order in a list. */
export const CardFrame = ({ children }: Pick<ViewProps, 'children'>) => (
  <View style={styles.card}>{children}</View>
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
});
