import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Loading } from '@/components/dialogs/Loading';
import { InputField } from '@/components/form/InputField';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { isKycApproved, selectSession, selectSessionCredentials } from '@/core/session';
import { useSpinDelay } from '@/core/useSpinDelay';
import { useIsEmailVerified } from '@/shared/activation/useIsEmailVerified';
import { GoldHead } from './GoldHead';
import { requests } from './requests';
import { userLevelName } from './rules';

export function Profile() {
  const session = useSelector(selectSession);
  const { fullname } = useSelector(selectSessionCredentials);
  const details = useRequest(requests.kycdetails);
  const isSlow = useSpinDelay(details.busy);
  const isEmailVerified = useIsEmailVerified();
  const { navigate } = useStackNavigation<'KYCNavigator'>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetched once, for the next forms
  useEffect(() => {
    details.attempt();
  }, []);

  return (
    <View style={styles.page}>
      <ProfileHeader />
      <ScrollView contentContainerStyle={styles.content}>
        <InputField label="Full Name" value={fullname} />
        <InputField label="Mobile Number" value={session.MOBILE} />
        <InputField label="Email" value={session.EMAIL} />
        {!isKycApproved(session) && (
          <Txt
            role="link"
            weight="semibold"
            center
            onPress={() =>
              navigate('KYCNavigator', {
                screen: isEmailVerified ? 'Activation' : 'EmailValidation',
              })
            }
            style={styles.link}
          >
            Edit my Profile
          </Txt>
        )}
      </ScrollView>
      <Loading isLoading={isSlow} />
    </View>
  );
}

function ProfileHeader() {
  const session = useSelector(selectSession);
  const { goBack } = useStackNavigation();
  const { FIRSTNAME = '', LASTNAME = '', REGCODE, USERLEVEL } = session;
  return (
    <GoldHead onBack={goBack} side={<Badge isVerified={isKycApproved(session)} />}>
      <View style={styles.member}>
        <View style={styles.portrait}>
          <Picture name="icuser" size={40} />
        </View>
        <View style={styles.names}>
          <Txt role="heading" size="heading" weight="bold" color="text12" numberOfLines={1}>
            {`${FIRSTNAME} ${LASTNAME}`}
          </Txt>
          <Txt size={13} weight="medium">{`${REGCODE} • ${userLevelName(USERLEVEL)}`}</Txt>
        </View>
      </View>
    </GoldHead>
  );
}

function Badge({ isVerified }: { isVerified: boolean }) {
  return (
    <View style={styles.badge}>
      <View style={[styles.mark, isVerified && styles.verified]}>
        <Picture name={isVerified ? 'check' : 'priority-high'} size={12} tint={Colors.white} />
      </View>
      <Txt size="small" weight="semibold" color="text12">
        {isVerified ? 'Verified User' : 'Unverified'}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  // The padding leaves room for the tab bar, which covers the bottom.
  content: { gap: 16, padding: 20, paddingTop: 28, paddingBottom: 110 },
  link: { alignSelf: 'center', padding: 12, textDecorationLine: 'underline' },
  member: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  portrait: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 38,
    borderColor: Colors.text11,
    backgroundColor: Colors.white,
  },
  names: { flex: 1, minWidth: 0, gap: 2 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.red1,
  },
  verified: { backgroundColor: Colors.green03 },
});
