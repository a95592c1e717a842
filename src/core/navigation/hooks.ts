import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useIsMounted } from '@/core/useIsMounted';
import { useBackHandler } from '@/platform/backHandler';
import { goBackBy } from './goingBack';
import type { NavigateFunction, NavigatorName, ParamsIn, RootParams } from './routeTypes';
import { flowTo } from './screenFlow';
import { useUntypedNavigation } from './untypedNavigation';

type Handle<Routes> = Record<'navigate' | 'replace' | 'popTo', NavigateFunction<Routes>> &
  Pick<NavigationProp<ParamListBase>, 'goBack' | 'dispatch' | 'isFocused' | 'setParams'>;

/**
 * Navigates to the routes of the navigator that the screen is in,
 * `useStackNavigation<'KYCNavigator'>()`, and to the root's. Without a name, only to the root's.
 */
export const useStackNavigation = <Navigator extends NavigatorName = never>() =>
  useUntypedNavigation() as unknown as Handle<ParamsIn<Navigator> & RootParams>;

/** Replaces what the phone's back button does on this screen. */
export function useScreenBackHandler(goBack: () => void) {
  const isFocused = useIsFocused();
  useBackHandler(() => {
    if (isFocused) goBackBy(goBack);
    return isFocused;
  });
}

/**
 * Calls `shouldStay` when the member goes back from a flow's first screen, by the header or the
 * back button. Return true to keep the screen open.
 */
export function useBeforeLeavingFlow(shouldStay: () => boolean) {
  const screen = useNavigation();
  const { key } = useRoute();
  const isPrevented = useEffectEvent(({ type }: { type: string }) => {
    const state = screen.getState();
    return (
      type === 'GO_BACK' &&
      !!state &&
      flowTo(key, '', state).routeNames.length === 1 &&
      shouldStay()
    );
  });
  useEffect(
    () =>
      screen.addListener('beforeRemove', (event) => {
        if (isPrevented(event.data.action)) event.preventDefault();
      }),
    [screen],
  );
}

/**
 * For navigation after an `await`: runs `step` once no other page covers this screen, and never
 * after the screen has closed.
 */
export function useWhenFocused() {
  const screen = useNavigation();
  const isMounted = useIsMounted();
  return (step: () => void) => {
    if (!isMounted()) return;
    if (screen.isFocused()) return step();
    const stop = screen.addListener('focus', () => {
      stop();
      step();
    });
  };
}
