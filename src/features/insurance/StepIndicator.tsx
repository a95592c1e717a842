import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { type ColorName, Colors } from '@/core/colors';

type Props<Step> = { steps: readonly Step[]; active: NoInfer<Step>; mark?: ColorName };

export function StepIndicator<Step extends string>({
  steps,
  active,
  mark = 'colorPrimary',
}: Props<Step>) {
  return (
    <View role="tablist" style={styles.strip}>
      {steps.map((step) => (
        <View
          key={step}
          accessible
          role="tab"
          aria-selected={step === active}
          style={[styles.step, step === active && { backgroundColor: Colors[mark] }]}
        >
          <Txt size={11} weight={step === active ? 'semibold' : 'regular'} center>
            {step}
          </Txt>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', borderWidth: 1, borderColor: Colors.border1, borderRadius: 12 },
  step: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 6,
    borderRadius: 11,
  },
});
