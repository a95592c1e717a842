import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { MotionView } from '@/platform/MotionView';
import { Button } from '../basics/Button';
import { Txt } from '../basics/Txt';
import { useOnePress } from '../basics/useOnePress';
import { ScrollArea } from '../page/ScrollArea';
import { HEADER_HEIGHT } from './WizardHeader';

type Props = {
  title: readonly [plain: string, bright: string, plain?: string];
  button?: string;
  /** The button shows a spinner until the returned promise settles. */
  onContinue: () => unknown;
  /**
   * Shows the spinner without a press, for a request that an earlier visit to this step has sent.
   */
  isLoad?: boolean;
  footer?: ReactNode;
  /**
   * A function receives `submit`, for the keyboard's "done" key, and `isBusy`, to lock the fields
   * until `onContinue` has finished.
   */
  children: ReactNode | ((submit: () => void, isBusy: boolean) => ReactNode);
};

export function StepPage({
  title,
  button = 'Continue',
  onContinue,
  isLoad,
  footer,
  children,
}: Props) {
  const { busy, press } = useOnePress();
  const { top, bottom } = useSafeAreaInsets();
  const [before, bright, after] = title;
  const submit = () => press(button, onContinue);
  return (
    <AboveKeyboard>
      <ScrollArea
        showsVerticalScrollIndicator={false}
        style={{ marginTop: top + HEADER_HEIGHT }}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}
      >
        <Txt role="heading" size={32} weight="bold" center style={styles.title}>
          {before}
          <Txt size={32} weight="bold" color="yellow1">
            {bright}
          </Txt>
          {after}
        </Txt>
        <MotionView
          from={{ translateY: 150 }}
          animate={{ translateY: 0 }}
          duration={500}
          style={styles.content}
        >
          {typeof children === 'function' ? children(submit, busy !== undefined) : children}
          <View style={styles.foot}>
            <Button label={button} isLoad={isLoad || busy !== undefined} onPress={submit} />
            {footer}
          </View>
        </MotionView>
      </ScrollArea>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 24, paddingTop: 16, paddingHorizontal: 20 },
  title: { lineHeight: 40 },
  content: { flexGrow: 1, gap: 16 },
  foot: { marginTop: 'auto', paddingTop: 16, gap: 8 },
});
