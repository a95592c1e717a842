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
import { runBackAction } from './goingBack';
import type { NavigateFunction, NavigatorName, ParamsIn, RootParams } from './routeTypes';
import { flowTo } from './screenFlow';
import { useUntypedNavigation } from './untypedNavigation';

type StackNavigation<Routes> = Record<'navigate' | 'replace' | 'popTo', NavigateFunction<Routes>> &
  Pick<NavigationProp<ParamListBase>, 'goBack' | 'dispatch' | 'isFocused' | 'setParams'>;

/**
 * To open other screens of the same navigator, name it: `useStackNavigation<'KYCNavigator'>()`.
 * Without a name, the compiler accepts only the root's routes.
 */
export const useStackNavigation = <Navigator extends NavigatorName = never>() =>
  useUntypedNavigation() as unknown as StackNavigation<ParamsIn<Navigator> & RootParams>;

/** Replaces what the phone's back button does on this screen. */
export function useScreenBackHandler(goBack: () => void) {
  const isFocused = useIsFocused();
  useBackHandler(() => {
    if (isFocused) runBackAction(goBack);
    return isFocused;
  });
}

/**
 * Calls `shouldStay` when the member leaves an order by going back from its first screen. Return
 * true to keep the screen open.
 */
export function useBeforeLeavingFlow(shouldStay: () => boolean) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isPrevented = useEffectEvent(({ type }: { type: string }) => {
    const state = navigation.getState();
    return (
      type === 'GO_BACK' &&
      !!state &&
      flowTo(key, '', state).routeNames.length === 1 &&
      shouldStay()
    );
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (isPrevented(event.data.action)) event.preventDefault();
      }),
    [navigation],
  );
}

/** Calls `onFocus` when the screen opens, and each time the member comes back to it. */
export function useOnFocus(onFocus: () => void) {
  const navigation = useNavigation();
  const handleFocus = useEffectEvent(onFocus);
  useEffect(() => navigation.addListener('focus', () => handleFocus()), [navigation]);
}

/**
 * For navigation after an `await`: runs the callback once no other page covers this screen, and
 * never after the screen has closed.
 */
export function useWhenFocused() {
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  return (callback: () => void) => {
    if (!isMounted()) return;
    if (navigation.isFocused()) return callback();
    const unsubscribe = navigation.addListener('focus', () => {
      unsubscribe();
      callback();
    });
  };
}
