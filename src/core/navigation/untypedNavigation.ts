// For shared components, which can be in any stack and get route names as strings. The compiler
// can't check these names, so an unknown one is logged as an error.
import {
  CommonActions,
  createNavigationContainerRef,
  useNavigation,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { ErrorReporter } from '@/core/errorReporter';

type Routes = Record<string, object | undefined>;

export const navigationRef = createNavigationContainerRef<Routes>();

export const fromCoveredScreen = 'below';

/**
 * `goBack` never closes another screen. If the member has moved to another feature, `navigate` to a
 * screen of this one leaves them there: the new screen is open when they return.
 */
export function useUntypedNavigation(): StackNavigationProp<Routes> {
  const navigation = useNavigation<StackNavigationProp<Routes>>();
  function goBack() {
    // Ignore a second press during the closing animation: it would close the screen below, too.
    if (navigation.isFocused()) navigation.goBack();
  }
  function navigate(name: string, params?: object) {
    const source = navigation.isFocused() ? undefined : fromCoveredScreen;
    navigation.dispatch({ ...CommonActions.navigate(name, params), source });
  }
  return { ...navigation, goBack, navigate: navigate as typeof navigation.navigate };
}

export function openRoute(name: string, params?: object) {
  if (navigationRef.isReady()) navigationRef.navigate(name, params);
}

export const reportUnhandledRoute = (route: string) =>
  ErrorReporter(new Error(`No navigator handles ${route}`), { source: 'Navigation' });
