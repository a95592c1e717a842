import { Fragment } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { isKycApproved, selectSession } from '@/core/session';

export function VerificationSteps() {
  const session = useSelector(selectSession);
  const { navigate } = useStackNavigation();
  const isApproved = isKycApproved(session);
  const level = session.IS_KYC ? session.IS_KYC.kycLevel : session.KYC_LEVEL;
  const steps = {
    Basic: true,
    'Semi-Verified': isApproved || level === 'SEMI',
    'Fully Verified': isApproved,
  };
  return (
    <Pressable
      role="button"
      disabled={isApproved}
      onPress={() => navigate('Validation')}
      style={styles.row}
    >
      {Object.entries(steps).map(([label, isReached], index) => (
        <Fragment key={label}>
          {index > 0 && <View style={styles.line} />}
          <View style={styles.step}>
            <View style={[styles.circle, !isReached && styles.open]}>
              <Picture name="check" size={13} tint={isReached ? Colors.white : Colors.black} />
            </View>
            <Txt size={11} weight="medium" color="text12" style={styles.label}>
              {label}
            </Txt>
          </View>
        </Fragment>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    height: 42,
    marginTop: 20,
    marginHorizontal: 53,
  },
  step: { width: 18, alignItems: 'center' },
  circle: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: Colors.green03,
  },
  open: { backgroundColor: Colors.red },
  label: { width: 100, marginTop: 4, textAlign: 'center' },
  line: {
    flex: 1,
    height: 0,
    marginTop: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.black,
  },
});
