import { StackActions } from '@react-navigation/native';
import { openRoute, useNavigator } from '@/core/navigation/byName';
import { useIsOpen } from '@/core/useIsOpen';
import { alert } from '@/platform/alert';
import { numberOf, type ReceiptRecord } from './Receipt';
import type { StatusRecord } from './StatusPage';

/** What a member reads of a payment who is on another screen by its end. */
type News = { title: string; message?: string };

export type Ending = News &
  ({ route: string; params?: object; view: string } | { route?: undefined; show?: () => void });

/** The route has the screen `ReceiptScreen`. */
export const toReceipt = (route: string, receipt: ReceiptRecord): Ending => ({
  title: receipt.headline,
  message: numberOf(receipt),
  view: 'View Receipt',
  route,
  params: { receipt: { time: Date.now(), ...receipt } },
});

/** The route has the screen `StatusScreen`. */
export const toStatus = (route: string, status: StatusRecord): Ending =>
  toScreen(
    route,
    { status: { time: Date.now(), ...status } },
    { title: status.headline, message: status.message },
  );

/** Any other route of the stack: a success card, a page for a code, a web page. */
export const toScreen = (route: string, params: object | undefined, news: News): Ending => ({
  ...news,
  view: 'View',
  route,
  params,
});

/** The page stays and can pay again. The news comes as an alert, unless `show` does better for a member who is still there. */
export const inPlace = (news: News, show?: () => void): Ending => ({ ...news, show });

/**
 * Reserves this screen's place in the stack, before the payment: `const end = reserve()`.
 * Nothing leads back to the paid order then. A member who is elsewhere by that time hears of it there.
 */
export function useEnding() {
  const stack = useNavigator();
  const isOpen = useIsOpen();

  return function reserve() {
    const { key } = stack.getState();
    const parent = stack.getParent()?.getState();
    const navigator = parent?.routes[parent.index].name ?? '';

    return function end(ending: Ending) {
      const isSeen = isOpen() && stack.isFocused();
      if (ending.route === undefined)
        return isSeen && ending.show ? ending.show() : alert(ending.title, ending.message);

      const { route, params } = ending;
      if (isOpen()) stack.dispatch({ ...StackActions.replace(route, params), target: key });
      if (isSeen) return;
      const view = () => openRoute(navigator, { screen: route, params });
      alert(ending.title, ending.message, [{ text: ending.view, onPress: view }, { text: 'OK' }], {
        dismissable: true,
      });
    };
  };
}
