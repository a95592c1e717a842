import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { Dimensions, LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Splash } from '@/components/Splash';
import { ErrorBoundary } from '@/core/ErrorBoundary';
import { ErrorReporter } from '@/core/errorReporter';
import { preload } from '@/core/navigation/feature';
import { RootNavigator } from '@/core/navigation/RootNavigator';
import { offerStandInTools } from '@/core/standInTools';
import { STORAGE_LOAD, StateStorage } from '@/core/store/saving';
import { createAppStore } from '@/core/store/store';
import { checkVersion } from '@/core/versionCheck';
import { fonts } from '@/platform/fonts';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import { loggedIn, loggedOut, modals } from './routes';
import { slices } from './slices';

const storage = new StateStorage('corvane-key', 1000);
const store = createAppStore(slices, storage);

onUncaughtError((error, isFatal) => ErrorReporter(error, { isFatal, source: 'GlobalHandler' }));
offerStandInTools();
LogBox.ignoreLogs([
  'Warning:',
  'Setting a timer',
  'Non-serializable values were found in the navigation state',
]);

/** Known from the start, so that the screens follow the splash without a blank page in between. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Brings the saved store back, and the first screen with it. */
async function restore() {
  store.dispatch({ type: STORAGE_LOAD, data: await storage.load() });
  const home = loggedIn.TabsWithDrawer;
  if (store.getState().login.isLoggedIn) return preload(home);
  await preload(loggedOut.LoginScreen);
  // It is there by the time the member has typed the password.
  setTimeout(() => preload(home), 1000);
}

export function App() {
  const [restored, setRestored] = useState(false);
  const [fontsLoaded, fontError] = useFonts(fonts);

  useEffect(() => {
    checkVersion();
    restore().finally(() => setRestored(true));
  }, []);

  if (!restored || !(fontsLoaded || fontError)) return <Splash />;
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <ErrorBoundary>
          <RootNavigator loggedOut={loggedOut} loggedIn={loggedIn} modals={modals} />
        </ErrorBoundary>
      </Provider>
    </SafeAreaProvider>
  );
}
