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
import type { NavigateFunction, NavigatorName, ParamsIn, RootParams } from './routeTypes';
import { flowTo } from './screenFlow';
import { useUntypedNavigation } from './untypedNavigation';

type Handle<Routes> = Record<'navigate' | 'replace' | 'popTo', NavigateFunction<Routes>> &
  Pick<NavigationProp<ParamListBase>, 'goBack' | 'dispatch' | 'isFocused' | 'setParams'>;

/**
 * Leads to the routes of the navigator that a screen stands in, `useStackNavigation<'KYCNavigator'>()`, and to
 * those of the root. Without a name it knows the root's alone.
 */
export const useStackNavigation = <Navigator extends NavigatorName = never>() =>
  useUntypedNavigation() as unknown as Handle<ParamsIn<Navigator> & RootParams>;

/** What the phone's back key does on this screen, instead of going back. */
export function useScreenBackHandler(goBack: () => void) {
  const isFocused = useIsFocused();
  useBackHandler(() => {
    if (isFocused) goBack();
    return isFocused;
  });
}

/**
 * A step back that leads to no earlier step leaves the whole order, by the header as by the key.
 * `stays` hears of it first, and says whether the member stays.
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

/** For moving on after a wait: the step is taken once no other page covers this screen, and never after it closed. */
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
