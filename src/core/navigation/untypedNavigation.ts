// For blocks that stand in any stack and are handed names as texts. The compiler can't check these;
// a name that nobody knows is logged as an error.
import {
  CommonActions,
  createNavigationContainerRef,
  useNavigation,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { ErrorReporter } from '@/core/errorReporter';

type Routes = Record<string, object | undefined>;

/** Given to the navigation container, which fills it when it is ready. */
export const navigationRef = createNavigationContainerRef<Routes>();

/** Says that a covered screen asks. */
export const fromCoveredScreen = 'below';

/**
 * The whole handle of the navigator around a component. Its `goBack` closes no screen but its own, and
 * its `navigate` after a wait takes nobody out of another feature: the step is there when they return.
 */
export function useUntypedNavigation(): StackNavigationProp<Routes> {
  const handle = useNavigation<StackNavigationProp<Routes>>();
  function goBack() {
    // A second press, while the screen slides away, would close the one below as well.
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
