import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { useIsEmailVerified } from '@/shared/activation/useIsEmailVerified';
import { requests } from './requests';

const knownStatuses = ['PENDING', 'APPROVED', 'REJECTED'];

export default function Validation() {
  const { isDormant } = useSelector(selectSession);
  const navigation = useStackNavigation();
  const details = useRequest(requests.kycdetails);
  const isEmailVerified = useIsEmailVerified();

  async function verify() {
    const { reply, error } = await details.attempt();
    if (!reply && !error) return;
    const { status, remarks } = reply?.data ?? {};
    const next = knownStatuses.includes(status ?? '')
      ? ({ screen: 'Processing', params: { status, remarks } } as const)
      : ({ screen: isEmailVerified ? 'Activation' : 'EmailValidation' } as const);
    // If the status could not be fetched, open the next page above this one, so that the member can
    // come back and try again.
    if (reply) navigation.replace('KYCNavigator', next);
    else navigation.navigate('KYCNavigator', next);
  }

  return (
    <View style={styles.page}>
      <View role="dialog" aria-label="Verify your account" style={styles.card}>
        <Txt role="heading" size={20} weight="bold" color="black" center style={styles.title}>
          {isDormant
            ? 'Your account has been dormant. Please Verify your account'
            : 'Verify your account'}
        </Txt>
        <Picture name="id" width={234} height={195} />
        {!isDormant && (
          <Txt size="small" color="black" center>
            Please verify your account first.
          </Txt>
        )}
        <View style={styles.buttons}>
          <Button
            label="VERIFY"
            isLoad={details.busy}
            onPress={verify}
            backgroundColor={Colors.colorPrimary}
            textColor={Colors.text7}
            style={styles.verify}
          />
          <Button label="CANCEL" onPress={navigation.goBack} style={styles.cancel} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '80%',
    alignItems: 'center',
    gap: 8,
    paddingTop: 24,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: Shadows.dialog,
  },
  title: { fontStyle: 'italic', paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 16 },
  verify: { flex: 1, borderRadius: 0 },
  cancel: { flex: 1, borderRadius: 0 },
});
