import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { useCardPicture } from '@/components/basics/useCardPicture';
import { SuccessCard } from '@/components/page/SuccessCard';
import { Colors } from '@/core/colors';
import { today } from '@/core/dates';
import { useScreenBackKey } from '@/core/navigation/hooks';
import type { Booked, BookingConfig } from './booking';
import { useReturn } from './useReturn';

export const hooray = ['Hooray!', 'Transaction completed!'] as const;

type Props = Pick<BookingConfig, 'routes'> & {
  response?: Booked;
  /** The card can be saved and shared. */
  canKeep?: boolean;
};

const look = { fill: Colors.white, ink: Colors.text12, height: 44, fontSize: 14 };

export function BookingSuccess({ routes, response, canKeep }: Props) {
  const { toLanding } = useReturn(routes);
  const { card, busy, save, share } = useCardPicture(`Corvane flight ${today()}`);
  useScreenBackKey(toLanding);
  return (
    <SuccessCard
      title={hooray}
      message={response?.M}
      picture="success_domestic"
      action="Tap here to continue"
      onPress={toLanding}
      face={card}
    >
      {canKeep ? (
        <View style={styles.buttons}>
          <Button
            {...look}
            label="Save"
            isLoad={busy === 'save'}
            onPress={save}
            style={styles.button}
          />
          <Button
            {...look}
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
