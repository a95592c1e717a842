import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useIsOpen } from '@/core/useIsOpen';
import { useBackKey } from '@/platform/backKey';
import { useNavigator } from './byName';
import type { Go, NavigatorName, ParamsIn, RootParams } from './routeTypes';

type Handle<Routes> = Record<'navigate' | 'replace' | 'popTo', Go<Routes>> &
  Pick<NavigationProp<ParamListBase>, 'goBack' | 'dispatch' | 'isFocused' | 'setParams'>;

/**
 * Leads to the routes of the navigator that a screen stands in, `useStack<'KYCNavigator'>()`, and to
 * those of the root. Without a name it knows the root's alone.
 */
export const useStack = <Navigator extends NavigatorName = never>() =>
  useNavigator() as unknown as Handle<ParamsIn<Navigator> & RootParams>;

/** What the phone's back key does on this screen, instead of going back. */
export function useScreenBackKey(goBack: () => void) {
  const isFocused = useIsFocused();
  useBackKey(() => {
    if (isFocused) goBack();
    return isFocused;
  });
}

/** For moving on after a wait: the step is taken once no other page covers this screen, and never after it closed. */
export function useWhenShown() {
  const screen = useNavigation();
  const isOpen = useIsOpen();
  return (step: () => void) => {
    if (!isOpen()) return;
    if (screen.isFocused()) return step();
    const stop = screen.addListener('focus', () => {
      stop();
      step();
    });
  };
}
