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

/** Marks a navigation action that comes from a covered screen. */
export const fromCoveredScreen = 'below';

/**
 * Navigation from the current screen. `goBack` never closes another screen. `navigate` after an
 * `await` never pulls the member out of another feature: the new screen is there when they return.
 */
export function useUntypedNavigation(): StackNavigationProp<Routes> {
  const handle = useNavigation<StackNavigationProp<Routes>>();
  function goBack() {
    // Ignore a second press during the closing animation: it would close the screen below, too.
    if (handle.isFocused()) handle.goBack();
  }
  function navigate(name: string, params?: object) {
    const source = handle.isFocused() ? undefined : fromCoveredScreen;
    handle.dispatch({ ...CommonActions.navigate(name, params), source });
  }
  return { ...handle, goBack, navigate: navigate as typeof handle.navigate };
}

export function openRoute(name: string, params?: object) {
  if (navigationRef.isReady()) navigationRef.navigate(name, params);
}

export const reportUnhandledRoute = (what: string) =>
  ErrorReporter(new Error(`No navigator handles ${what}`), { source: 'Navigation' });
