import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ApiConfig } from '@/core/api/config';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { NavigatorName } from '@/core/navigation/routeTypes';
import { useRequestState } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { LOGOUT } from '@/core/store/reducers';
import { BundleVersion } from '@/core/versions';
import { hiddenProps } from '@/platform/browserProps';
import { DrawerMotion } from '@/platform/DrawerMotion';
import { appVersion } from '@/platform/device';
import { openLink } from '@/platform/links';
import { chooseSection, requests } from './requests';
import { VerificationSteps } from './VerificationSteps';

const sections = ['CorvanePay', 'Velmora', 'Marketplace', 'Tolvo'];
const pages = ['Privacy Policy', 'Settings', 'Add Account', 'Refer Friends', 'Customer Support'];

const routes: Record<string, NavigatorName> = {
  Settings: 'AccountSettingNavigator',
  'Add Account': 'HomeRegistrationNavigator',
  'Refer Friends': 'ReferralNavigator',
};

type Navigation = DrawerContentComponentProps['navigation'];

export function Drawer({ navigation }: DrawerContentComponentProps) {
  const { top, bottom } = useSafeAreaInsets();
  const isClosed = useDrawerStatus() === 'closed';
  return (
    <View
      {...hiddenProps(isClosed)}
      style={[styles.panel, { paddingTop: top, paddingBottom: bottom }]}
    >
      <DrawerMotion moves={{ translateY: [-100, 0] }} style={styles.header}>
        <View style={styles.back}>
          <IconButton
            icon="keyboard-backspace"
            label="Close menu"
            size={30}
            tint={Colors.black}
            onPress={navigation.closeDrawer}
          />
        </View>
        <Picture name="kzr" size={45} />
      </DrawerMotion>
      <Identity />
      <VerificationSteps />
      <ScrollView style={styles.lists} contentContainerStyle={styles.content}>
        <Entries labels={sections} navigation={navigation} />
        <View style={styles.divider} />
        <Entries labels={pages} navigation={navigation} />
      </ScrollView>
      <View style={styles.foot}>
        <Logout />
      </View>
      <DrawerMotion moves={{ opacity: [0, 0.44] }} style={styles.edge} />
    </View>
  );
}

function Identity() {
  const { FIRSTNAME = '', LASTNAME = '', REGCODE = '' } = useSelector(selectSession);
  const kesto = useRequestState(requests.kesto).reply;
  return (
    <View style={styles.identity}>
      <DrawerMotion moves={{ scale: [0, 1] }} style={styles.ring}>
        <View style={styles.disc}>
          <Picture name="icuser" size={60} />
        </View>
      </DrawerMotion>
      <DrawerMotion moves={{ scaleY: [0, 1] }} style={styles.lines}>
        <Txt size="heading" weight="bold" color="black">
          {`${FIRSTNAME} ${LASTNAME}`}
        </Txt>
        <Txt size="small">{`REGCODE: ${REGCODE}`}</Txt>
        <Txt size="small">{`TYPE: ${kesto?.ATC ?? ''}`}</Txt>
        <Txt size="small">{`RANK: ${kesto?.DR ?? ''}`}</Txt>
        <Txt size="small">{`KESTO 10K PROGRESS: ${kesto?.KESTO ?? 0}/5`}</Txt>
      </DrawerMotion>
    </View>
  );
}

type EntriesProps = { labels: string[]; navigation: Navigation };

function Entries({ labels, navigation }: EntriesProps) {
  const dispatch = useDispatch();
  const { navigate } = useStackNavigation();

  function open(label: string) {
    if (label === 'Customer Support') return openLink(ApiConfig.helpdesk);
    if (routes[label]) return navigate(routes[label]);
    navigation.closeDrawer();
    // The sections are on the tab "Home", but on a phone a swipe opens this menu on any tab.
    navigation.navigate('TabNavigator', { screen: 'Home' });
    dispatch(chooseSection(label));
  }

  return (
    <DrawerMotion moves={{ translateX: [-100, 0] }}>
      {labels.map((label) => (
        <Pressable
          key={label}
          role="button"
          onPress={() => open(label)}
          android_ripple={{ color: Colors.white1 }}
          style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
        >
          <Picture source={ServiceIcons.CategoryIcon(label)} size={30} />
          <Txt weight="medium" color="text12">
            {label}
          </Txt>
        </Pressable>
      ))}
    </DrawerMotion>
  );
}

function Logout() {
  const dispatch = useDispatch();
  return (
    <DrawerMotion moves={{ translateY: [100, 0] }} style={styles.logout}>
      <Pressable
        role="button"
        onPress={() => dispatch({ type: LOGOUT })}
        style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
      >
        <Picture name="logout" size={24} tint={Colors.text12} style={styles.small} />
        <Txt weight="medium" color="text12">
          Logout
        </Txt>
      </Pressable>
      <Txt size={11} color="text9">{`Version ${appVersion()}..${BundleVersion.version}`}</Txt>
    </DrawerMotion>
  );
}

const styles = StyleSheet.create({
  /**
   * Clips the parts that slide in from outside the panel, because they would make the page taller.
   */
  panel: { flex: 1, overflow: 'hidden', backgroundColor: Colors.colorPrimary },
  header: { height: 56, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 12 },
  identity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 8,
    paddingHorizontal: 24,
  },
  ring: {
    width: 90,
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 45,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: Colors.white,
  },
  disc: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 35,
    backgroundColor: Colors.white1,
  },
  lines: { flex: 1, minWidth: 0 },
  lists: { flex: 1 },
  content: { gap: 8, paddingVertical: 8 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 43,
    paddingHorizontal: 24,
  },
  /** Aligns a smaller picture with the larger ones above. */
  small: { marginHorizontal: 3 },
  pressed: { opacity: 0.6 },
  divider: { width: '80%', height: 2, alignSelf: 'center', backgroundColor: Colors.bg13 },
  /** Clips the logout until it slides in from below, because it would make the page scroll. */
  foot: { overflow: 'hidden' },
  logout: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: 36,
    paddingVertical: 8,
  },
  edge: {
    position: 'absolute',
    top: '22%',
    right: -30,
    width: 50,
    height: '70%',
    borderTopLeftRadius: 60,
    borderBottomLeftRadius: 60,
    backgroundColor: Colors.white,
    pointerEvents: 'none',
  },
});
