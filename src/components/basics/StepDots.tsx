import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from './Txt';

type Props = { /** The current step, counted from 0. */ step: number; of: number };

export function StepDots({ step, of }: Props) {
  return (
    <View style={styles.steps}>
      <Txt size="small" center>
        {`Step ${step + 1} of ${of}`}
      </Txt>
      <View style={styles.dots}>
        {Array.from({ length: of }, (_, index) => index).map((index) => (
          <View key={index} style={[styles.dot, index === step && styles.active]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { height: 56, alignItems: 'center', justifyContent: 'center', gap: 6 },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 14, height: 6, borderRadius: 3, backgroundColor: Colors.bg7 },
  active: { width: 22, backgroundColor: Colors.colorPrimary },
});
