import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';

const titles = ['Insurance\nPlan', 'Personal\nInformation', 'Beneficiary\nDetails'];

export const StepMarks = ({ active }: { active: number }) => (
  <View role="tablist" style={styles.strip}>
    {titles.map((title, page) => (
      <View key={title} accessible role="tab" aria-selected={page === active} style={styles.step}>
        <Txt
          size={11}
          weight={page === active ? 'bold' : 'medium'}
          color={page > active ? 'text13' : 'text12'}
          center
        >
          {title}
        </Txt>
        <View
          style={[styles.dot, page <= active && styles.reached, page === active && styles.bar]}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'center' },
  step: { width: '28%', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 6, backgroundColor: Colors.bg15 },
  reached: { backgroundColor: Colors.colorPrimary },
  bar: { width: 60 },
});
