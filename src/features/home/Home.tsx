import { useDrawerStatus } from '@react-navigation/drawer';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Colors } from '@/core/colors';
import { showQueryError } from '@/core/errors';
import { NavigationService } from '@/core/navigation/NavigationService';
import { run } from '@/core/requests/run';
import { useRequest } from '@/core/requests/useRequest';
import { LOGOUT } from '@/core/store/reducers';
import { getState } from '@/core/store/store';
import { accountDetails } from '@/core/wallets';
import { alert } from '@/platform/alert';
import { useBackHandler } from '@/platform/backHandler';
import { DrawerMotion } from '@/platform/DrawerMotion';
import { useSyncChatUser } from '@/shared/chat/useSyncChatUser';
import { HomeServices } from './HomeServices';
import { requests } from './requests';
import { WalletCard } from './WalletCard';

export function HomeScreen() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const account = useRequest(accountDetails);
  const isDrawerOpen = useDrawerStatus() === 'open';
  useSyncChatUser();

  const shownError = useRef<string>(undefined);

  /** Runs whenever Home is opened or left, so it must not show the same error twice in a row. */
  async function load() {
    const { reply, error } = await account.attempt();
    const failure = JSON.stringify(error);
    if (error && failure !== shownError.current) showQueryError(error);
    if (reply || error) shownError.current = failure;
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads whenever the member opens or leaves home
  useEffect(() => {
    // After a logout, this screen is still there while it slides away, but must not load anything.
    if (!getState().login.isLoggedIn) return;
    load();
    run(requests.kesto);
  }, [isFocused]);

  useBackHandler(() => {
    if (isDrawerOpen || NavigationService.getCurrentRouteName() !== 'Home') return false;
    alert('Sign Out?', 'Do you want to sign out?', [
      { text: 'Cancel' },
      { text: 'Okay', onPress: () => dispatch({ type: LOGOUT }) },
    ]);
    return true;
  });

  return (
    <DrawerMotion moves={{ borderRadius: [0, 80], scaleY: [1, 0.89] }} style={styles.screen}>
      <WalletCard />
      <HomeServices />
    </DrawerMotion>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
});
