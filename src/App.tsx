import { useEffect, useLayoutEffect, useState } from 'react';
import { Dimensions, LogBox, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Splash } from '@/components/page/Splash';
import { usesSandbox } from '@/core/api/config';
import { ErrorBoundary } from '@/core/ErrorBoundary';
import { ErrorReporter } from '@/core/errorReporter';
import { preload } from '@/core/navigation/lazyScreen';
import { RootNavigator } from '@/core/navigation/RootNavigator';
import { showMissedOutcomes } from '@/core/requests/pendingPayments';
import { installSandboxTools } from '@/core/sandboxTools';
import { STORAGE_LOAD, StateStorage } from '@/core/store/saving';
import { createAppStore } from '@/core/store/store';
import { checkVersion } from '@/core/versionCheck';
import LoginNavigator from '@/features/login/LoginNavigator';
import { loadFonts } from '@/platform/fonts';
import { loadReducedMotion } from '@/platform/reducedMotion';
import { endSplash } from '@/platform/splash';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import { lazyLoggedOutRoutes, loggedInRoutes, modals } from './routes';
import { slices } from './slices';

const storage = new StateStorage('corvane-key', 1000);
const store = createAppStore(slices, storage);

onUncaughtError((error, isFatal) => ErrorReporter(error, { isFatal, source: 'GlobalHandler' }));
installSandboxTools();
LogBox.ignoreLogs([
  'Warning:',
  'Setting a timer',
  'Non-serializable values were found in the navigation state',
]);

/**
 * The window's size and safe area. Without them, a blank page would appear between the splash and
 * the first screen.
 */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const loggedOut = { LoginScreen: LoginNavigator, ...lazyLoggedOutRoutes };

async function restore() {
  store.dispatch({ type: STORAGE_LOAD, data: await storage.load() });
  const home = loggedInRoutes.TabsWithDrawer;
  if (store.getState().login.isLoggedIn) await preload(home);
  // Load the home screen while the member types the password.
  else setTimeout(() => preload(home), 1000);
}

let isStarted = false;
const started = Promise.allSettled([restore(), loadFonts(), loadReducedMotion()]).then(() => {
  isStarted = true;
});
started.then(showMissedOutcomes);

export function App() {
  // In a browser, the app may have started before the first render, and then needs no splash
  // screen.
  const [isReady, setReady] = useState(() => isStarted);

  useEffect(() => {
    started.then(() => setReady(true));
    if (!usesSandbox) checkVersion();
  }, []);
  useLayoutEffect(() => {
    if (isReady) endSplash();
  }, [isReady]);

  return (
    <>
      {/* Pages are light at the top, so the status bar needs dark icons. */}
      <StatusBar barStyle="dark-content" />
      {isReady ? (
        <SafeAreaProvider initialMetrics={metrics}>
          <Provider store={store}>
            <ErrorBoundary>
              <RootNavigator loggedOut={loggedOut} loggedIn={loggedInRoutes} modals={modals} />
            </ErrorBoundary>
          </Provider>
        </SafeAreaProvider>
      ) : (
        <Splash />
      )}
    </>
  );
}
