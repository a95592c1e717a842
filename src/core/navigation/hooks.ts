import {
  type NavigationProp,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useBackKey } from '@/platform/backKey';

// Routes open each other by name across features, so their names are not typed.
// biome-ignore lint/suspicious/noExplicitAny: each route takes parameters of its own
type Routes = Record<string, any>;

/** The handle of the stack that a screen stands in. */
export const useStack = () => useNavigation<StackNavigationProp<Routes>>();

/** The handle of any navigator around a component. */
export const useNavigator = () => useNavigation<NavigationProp<Routes>>();

/** The route parameters of a screen; absent ones are undefined. */
export const useParams = <Params extends object>() =>
  (useRoute().params ?? {}) as Readonly<Partial<Params>>;

/** What the phone's back key does on this screen, instead of going back. */
export function useScreenBackKey(goBack: () => void) {
  const isFocused = useIsFocused();
  useBackKey(() => {
    if (isFocused) goBack();
    return isFocused;
  });
}
