import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { useViewCapture } from '@/components/basics/useViewCapture';
import { SuccessCard } from '@/components/page/SuccessCard';
import { Colors } from '@/core/colors';
import { today } from '@/core/dates';
import { useScreenBackHandler } from '@/core/navigation/hooks';
import type { BookingConfig, BookingReply } from './booking';
import { useLeaveBooking } from './useLeaveBooking';

export const successTitle = ['Hooray!', 'Transaction completed!'] as const;

type Props = Pick<BookingConfig, 'routes'> & {
  response?: BookingReply;
  /** If set, the page has buttons that save and share a picture of its card. */
  canSave?: boolean;
};

const buttonProps = {
  backgroundColor: Colors.white,
  textColor: Colors.text12,
  height: 44,
  fontSize: 14,
};

export function BookingSuccess({ routes, response, canSave }: Props) {
  const { goToLanding } = useLeaveBooking(routes);
  const { card, busy, save, share } = useViewCapture(`Corvane flight ${today()}`);
  useScreenBackHandler(goToLanding);
  return (
    <SuccessCard
      title={successTitle}
      message={response?.M}
      picture="success_domestic"
      actionLabel="Tap here to continue"
      onPress={goToLanding}
      cardRef={card}
    >
      {canSave ? (
        <View style={styles.buttons}>
          <Button
            {...buttonProps}
            label="Save"
            isLoad={busy === 'save'}
            onPress={save}
            style={styles.button}
          />
          <Button
            {...buttonProps}
            label="Share"
            isLoad={busy === 'share'}
            onPress={() => share()}
            style={styles.button}
          />
        </View>
      ) : null}
    </SuccessCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, width: '76%', marginTop: 20 },
  button: { flex: 1 },
});
