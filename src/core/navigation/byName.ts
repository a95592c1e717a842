// For blocks that stand in any stack and are handed names as texts. The compiler can't check these;
// a name that nobody knows is logged as an error.
import { createNavigationContainerRef, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { ErrorReporter } from '@/core/errorReporter';

type Routes = Record<string, object | undefined>;

/** Given to the navigation container, which fills it when it is ready. */
export const navigator = createNavigationContainerRef<Routes>();

/** The whole handle of the navigator around a component. */
export const useNavigator = () => useNavigation<StackNavigationProp<Routes>>();

export function openRoute(name: string, params?: object) {
  if (navigator.isReady()) navigator.navigate(name, params);
}

export const reportUnhandled = (what: string) =>
  ErrorReporter(new Error(`No navigator handles ${what}`), { source: 'Navigation' });
