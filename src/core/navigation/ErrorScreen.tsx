import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/core/colors';

type Props = { title: string; message: string; onRetry: () => void };

/** Uses no shared components, because one of them may have caused the error. */
export function ErrorScreen({ title, message, onRetry }: Props) {
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.message}>{message}</Text>
      <Pressable accessibilityRole="button" onPress={onRetry} style={styles.button}>
        <Text style={styles.label}>Try Again</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: Colors.white,
  },
  title: {
    fontFamily: 'Poppins-SemiBold',
    fontSize: 20,
    color: Colors.text12,
    textAlign: 'center',
  },
  message: { fontFamily: 'Poppins', fontSize: 14, color: Colors.text11, textAlign: 'center' },
  button: {
    marginTop: 12,
    paddingHorizontal: 32,
    paddingVertical: 14,
    borderRadius: 28,
    backgroundColor: Colors.colorPrimary2,
  },
  label: { fontFamily: 'Poppins-SemiBold', fontSize: 14, color: Colors.text12 },
});
