import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { useNavigator } from '@/core/navigation/hooks';
import { useBackKey } from '@/platform/backKey';
import { WizardHeader } from './WizardHeader';

/** What each step gets. */
export type StepProps<Values> = {
  /** What was typed so far, for as long as the wizard is open. */
  values: Values;
  set: (changes: Partial<Values>) => void;
  /** Moves on, unless the step was left in the meantime. */
  next: () => void;
  go: (index: number) => void;
  back: () => void;
};

export type Step<Values> = {
  screen: ComponentType<StepProps<Values>>;
  /** Only the arrow, without bar and number; or no header at all. */
  header?: 'arrow' | 'none';
  /** Where the arrow and the back key lead, when not to the step before. */
  back?: number;
};

type Props<Values> = {
  /** The steps in order; what is typed can change those that follow. */
  steps: (values: Values) => readonly Step<Values>[];
  first: Values;
  start?: number;
  /** The header counts from here: the number of step 0. */
  number: number;
  of: number;
  /** From so many of the first steps, back leaves the wizard. */
  leaves?: number;
};

/** Several steps in one screen that fill one form, which no one else keeps. */
export function Wizard<Values>({ steps, first, start = 0, number, of, leaves = 0 }: Props<Values>) {
  const [index, go] = useState(start);
  const [values, setValues] = useState(first);
  const { goBack } = useNavigator();
  const isFocused = useIsFocused();
  const top = useSafeAreaInsets().top;
  const { screen: Screen, header, back: backTo } = steps(values)[index];

  function back() {
    if (index < leaves) goBack();
    else go(backTo ?? Math.max(index - 1, 0));
  }

  useBackKey(() => {
    if (isFocused) back();
    return isFocused;
  });

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.fill}>
        <Screen
          key={index}
          values={values}
          set={(changes) => setValues((before) => ({ ...before, ...changes }))}
          next={() => go((shown) => (shown === index ? index + 1 : shown))}
          go={go}
          back={back}
        />
        {header !== 'none' && (
          <WizardHeader
            number={header === 'arrow' ? undefined : index + number}
            of={of}
            onBack={back}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  fill: { flex: 1 },
});
