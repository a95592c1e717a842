import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { useScreenBackHandler } from '@/core/navigation/hooks';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { MotionView } from '@/platform/MotionView';
import { WizardHeader } from './WizardHeader';

export type StepProps<Values> = {
  values: Values;
  set: (changes: Partial<Values>) => void;
  /** Goes to the next step, unless the member has left this one in the meantime. */
  next: () => void;
  goToStep: (name: string) => void;
  /**
   * Registers a handler for going back, and returns a function that removes it. If the handler
   * returns true, the wizard stays on this step.
   */
  onBackPress: (handler: () => boolean) => () => void;
};

export type Step<Values> = {
  name: string;
  screen: ComponentType<StepProps<Values>>;
  title?: string;
  /** 'arrow' shows only the back arrow in the header; 'none' hides the whole header. */
  header?: 'arrow' | 'none';
  /** Name of the step to go back to, if not the previous one. */
  back?: string;
};

type Props<Values> = {
  steps: (values: Values) => readonly Step<Values>[];
  initialValues: Values;
  /** Name of the step to start with, if not the first. */
  start?: string;
  /** The number that the header shows for the first step. */
  number: number;
  totalSteps: number;
  /** Going back from one of the first `stepsThatExit` steps closes the wizard. */
  stepsThatExit?: number;
};

/** What was typed is lost when the wizard closes. */
export function Wizard<Values>({
  steps,
  initialValues,
  start,
  number,
  totalSteps,
  stepsThatExit = 0,
}: Props<Values>) {
  const [values, setValues] = useState(initialValues);
  const currentSteps = steps(values);
  const indexOfStep = (name?: string) => currentSteps.findIndex((step) => step.name === name);
  const [index, setIndex] = useState(() => Math.max(indexOfStep(start), 0));
  const stack = useUntypedNavigation();
  const { screen: Screen, title, header, back: backTo } = currentSteps[index];

  const backHandler = useRef<() => boolean>(undefined);

  function setBackHandler(handler: () => boolean) {
    backHandler.current = handler;
    return () => {
      backHandler.current = undefined;
    };
  }

  function back() {
    if (backHandler.current?.()) return;
    if (index < stepsThatExit) stack.goBack();
    else setIndex(backTo ? indexOfStep(backTo) : Math.max(index - 1, 0));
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
          goToStep={(name) => setIndex(indexOfStep(name))}
          onBackPress={setBackHandler}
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
