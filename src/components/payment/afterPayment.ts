import { StackActions, useRoute } from '@react-navigation/native';
import { ifLeftUnread } from '@/core/navigation/goingBack';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import type { NavigatorName, RouteName, RouteWithoutParams } from '@/core/navigation/routeTypes';
import { flowTo, type RemoveFlowOptions, removeFlow } from '@/core/navigation/screenFlow';
import { openRoute, useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { untilAppActive } from '@/platform/untilAppActive';
import { numberOf, type ReceiptRecord } from './Receipt';
import type { StatusRecord } from './StatusPage';

/** The text of the alert that shows the outcome if no page does. */
type OutcomeMessage = { title: string; message?: string };

export type AfterPayment = OutcomeMessage &
  (
    | { route: RouteName; params?: object; viewLabel: string }
    | { route?: undefined; show?: () => void; externalPage?: ExternalPage }
  );

/**
 * For a `show` that opens a page outside the app. If the app or the session ends before `until` has
 * settled, the member reads `message` at the next start or login.
 */
type ExternalPage = { message: string; until: Promise<unknown> };

export type NewReceipt = ReceiptRecord & { newTransaction?: RouteWithoutParams | NavigatorName };

/** The screen of `route` must take the prop `receipt`, as `ReceiptScreen` does. */
export const toReceipt = (route: RouteName, receipt: NewReceipt): AfterPayment => ({
  title: receipt.headline,
  message: numberOf(receipt),
  viewLabel: 'View Receipt',
  route,
  params: { receipt: { time: Date.now(), ...receipt } },
});

/** The screen of `route` must be `StatusScreen`. */
export const toStatus = (route: RouteName, status: StatusRecord): AfterPayment =>
  toScreen(
    route,
    { status: { time: Date.now(), ...status } },
    { title: status.headline, message: status.message },
  );

/** Opens any other route of the stack, such as a success card, a page for an OTP or a web page. */
export const toScreen = (
  route: RouteName,
  params: object | undefined,
  texts: OutcomeMessage,
): AfterPayment => ({
  ...texts,
  viewLabel: 'View',
  route,
  params,
});

/**
 * The page stays open and can pay again. An alert shows the outcome, or `show` does while the
 * member is on the page. With `show`, the order's screens are removed if another page covers this
 * one. If `show` opens a page outside the app, pass `externalPage`, too.
 */
export const stayOnPage = (
  texts: OutcomeMessage,
  show?: () => void,
  externalPage?: ExternalPage,
): AfterPayment => ({
  ...texts,
  show,
  externalPage,
});

/**
 * Call `prepare()` before the payment: it remembers this page and the screens that led to it. If
 * another page comes next, `finish` opens it and removes them, so that nobody can go back to the
 * paid order. An alert shows the outcome to a member who is elsewhere or leaves the next page at
 * once.
 */
export function useAfterPayment() {
  const stack = useUntypedNavigation();
  const page = useRoute();
  const isMounted = useIsMounted();

  return function prepare() {
    const { key } = stack.getState();
    const parent = stack.getParent()?.getState();
    const navigator = parent?.routes[parent.index].name ?? '';
    const flow = flowTo(page.key, navigator, stack.getState());

    function finish(next: AfterPayment, description?: string) {
      const isSeen = isMounted() && stack.isFocused();
      const texts = [next.title, [description, next.message].filter(Boolean).join('\n')] as const;
      if (next.route === undefined) {
        // Wait until the app is active, because phones can't open another app's page from the
        // background.
        if (isSeen && next.show) return untilAppActive().then(next.show);
        if (next.show && isMounted()) removeFlow(flow, { evenIfOpen: true });
        return alert(...texts);
      }

      const { route, params } = next;
      if (isMounted()) {
        // Removes the order's other screens, then replaces this page: a route added by `reset`
        // would lack its initial parameters.
        const isKept = (route: { key: string; name: string }) =>
          route.key === page.key || !flow.routeNames.includes(route.name);
        stack.dispatch((state) => keepRoutes(state, isKept));
        stack.dispatch({
          ...StackActions.replace(route, params),
          source: page.key,
          target: key,
        });
      }
      const view = () => openRoute(navigator, { screen: route, params });
      const buttons = [{ text: next.viewLabel, onPress: view }, { text: 'OK' }];
      const showAlert = () => alert(...texts, buttons, { dismissable: true });
      if (isSeen) ifLeftUnread(showAlert);
      else showAlert();
    }

    return {
      finish,
      /** Navigator and page, because pages of two features can have the same name. */
      pageId: `${navigator}/${page.name}`,
      isSeen: () => isMounted() && stack.isFocused(),
      removeFlow: (options?: RemoveFlowOptions) => removeFlow(flow, options),
    };
  };
}
