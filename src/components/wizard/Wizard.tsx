import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { useScreenBackHandler } from '@/core/navigation/hooks';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { MotionView } from '@/platform/MotionView';
import { WizardHeader } from './WizardHeader';

/** What each step gets. */
export type StepProps<Values> = {
  /** What was typed so far, for as long as the wizard is open. */
  values: Values;
  set: (changes: Partial<Values>) => void;
  /** Moves on, unless the step was left in the meantime. */
  next: () => void;
  /** Opens the step of this name. */
  goToStep: (name: string) => void;
  /** For an effect: this is asked first when the member goes back, and true ends the matter. */
  onBackPress: (handler: () => boolean) => () => void;
};

export type Step<Values> = {
  name: string;
  screen: ComponentType<StepProps<Values>>;
  /** Stands above the header's bar. */
  title?: string;
  /** Only the arrow, without bar and number; or no header at all. */
  header?: 'arrow' | 'none';
  /** Where the arrow and the back key lead, when not to the step before. */
  back?: string;
};

type Props<Values> = {
  /** The steps in order; what is typed can change those that follow. */
  steps: (values: Values) => readonly Step<Values>[];
  initialValues: Values;
  /** The step to begin with, when not the first. */
  start?: string;
  /** The header counts from here: the number of step 0. */
  number: number;
  totalSteps: number;
  /** From so many of the first steps, back leaves the wizard. */
  stepsThatExit?: number;
};

/** Several steps in one screen that fill one form, which no one else keeps. */
export function Wizard<Values>({
  steps,
  initialValues,
  start,
  number,
  totalSteps,
  stepsThatExit = 0,
}: Props<Values>) {
  const [values, setValues] = useState(initialValues);
  const plan = steps(values);
  const place = (name?: string) => plan.findIndex((step) => step.name === name);
  const [index, setIndex] = useState(() => Math.max(place(start), 0));
  const stack = useUntypedNavigation();
  const { screen: Screen, title, header, back: backTo } = plan[index];

  const stepBack = useRef<() => boolean>(undefined);

  function answerBack(handler: () => boolean) {
    stepBack.current = handler;
    return () => {
      stepBack.current = undefined;
    };
  }

  function back() {
    if (stepBack.current?.()) return;
    if (index < stepsThatExit) stack.goBack();
    else setIndex(backTo ? place(backTo) : Math.max(index - 1, 0));
  }

  useScreenBackHandler(back);

  return (
    <View style={styles.page}>
      <MotionView
        key={index}
        from={{ opacity: 0 }}
        animate={{ opacity: 1 }}
        duration={500}
        style={styles.step}
      >
        <Screen
          values={values}
          set={(changes) => setValues((before) => ({ ...before, ...changes }))}
          next={() => setIndex((shown) => (shown === index ? index + 1 : shown))}
          goToStep={(name) => setIndex(place(name))}
          onBackPress={answerBack}
        />
      </MotionView>
      {header !== 'none' && (
        <WizardHeader
          number={header === 'arrow' ? undefined : index + number}
          of={totalSteps}
          title={title}
          onBack={back}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  step: { flex: 1 },
});
