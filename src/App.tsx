import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { LogBox } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Splash } from '@/components/Splash';
import { ErrorBoundary } from '@/core/ErrorBoundary';
import { ErrorReporter } from '@/core/errorReporter';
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

export function App() {
  const [restored, setRestored] = useState(false);
  const [fontsLoaded, fontError] = useFonts(fonts);

  useEffect(() => {
    checkVersion();
    storage
      .load()
      .then((data) => store.dispatch({ type: STORAGE_LOAD, data }))
      .finally(() => setRestored(true));
  }, []);

  if (!restored || !(fontsLoaded || fontError)) return <Splash />;
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <ErrorBoundary>
          <RootNavigator loggedOut={loggedOut} loggedIn={loggedIn} modals={modals} />
        </ErrorBoundary>
      </Provider>
    </SafeAreaProvider>
  );
}
