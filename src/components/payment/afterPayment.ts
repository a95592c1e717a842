import { StackActions, useRoute } from '@react-navigation/native';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import { flowTo, type RemoveFlowOptions, removeFlow } from '@/core/navigation/screenFlow';
import { openRoute, useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { untilAppActive } from '@/platform/untilAppActive';
import { numberOf, type ReceiptRecord } from './Receipt';
import type { StatusRecord } from './StatusPage';

/** What a member reads of a payment who is on another screen by its end. */
type EndMessage = { title: string; message?: string };

export type AfterPayment = EndMessage &
  (
    | { route: string; params?: object; view: string }
    | { route?: undefined; show?: () => void; outside?: ExternalPage }
  );

/** What a member reads who does not come back from a page outside the app, `until` nothing is left to tell. */
export type ExternalPage = { message: string; until: Promise<unknown> };

/** The route has the screen `ReceiptScreen`. */
export const toReceipt = (route: string, receipt: ReceiptRecord): AfterPayment => ({
  title: receipt.headline,
  message: numberOf(receipt),
  view: 'View Receipt',
  route,
  params: { receipt: { time: Date.now(), ...receipt } },
});

/** The route has the screen `StatusScreen`. */
export const toStatus = (route: string, status: StatusRecord): AfterPayment =>
  toScreen(
    route,
    { status: { time: Date.now(), ...status } },
    { title: status.headline, message: status.message },
  );

/** Any other route of the stack: a success card, a page for a code, a web page. */
export const toScreen = (
  route: string,
  params: object | undefined,
  texts: EndMessage,
): AfterPayment => ({
  ...texts,
  view: 'View',
  route,
  params,
});

/**
 * The page stays and can pay again. The news comes as an alert, unless `show` does better for a
 * member who is still there; where that leads `outside` the app, the news would no longer be true.
 * Under another page it can't lead on, and the order there gives way.
 */
export const stayOnPage = (
  texts: EndMessage,
  show?: () => void,
  outside?: ExternalPage,
): AfterPayment => ({
  ...texts,
  show,
  outside,
});

/**
 * Notes this page and the steps that led to it, before the payment: `const exit = prepare()`.
 * Afterwards nothing leads back to the paid order, and a member who is elsewhere hears of it there.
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

    function finish(ending: AfterPayment, what?: string) {
      const isSeen = isMounted() && stack.isFocused();
      const texts = [ending.title, [what, ending.message].filter(Boolean).join('\n')] as const;
      if (ending.route === undefined) {
        // The phone opens nothing outside an app that is in the background.
        if (isSeen && ending.show) return untilAppActive().then(ending.show);
        if (ending.show && isMounted()) removeFlow(flow, { evenIfOpen: true });
        return alert(...texts);
      }

      const { route, params } = ending;
      if (isMounted()) {
        // The page comes first: a route that `reset` adds would lack what its row gives it.
        const isKept = (route: { key: string; name: string }) =>
          route.key === page.key || !flow.routeNames.includes(route.name);
        stack.dispatch((state) => keepRoutes(state, isKept));
        stack.dispatch({
          ...StackActions.replace(route, params),
          source: page.key,
          target: key,
        });
      }
      if (isSeen) return;
      const view = () => openRoute(navigator, { screen: route, params });
      alert(...texts, [{ text: ending.view, onPress: view }, { text: 'OK' }], {
        dismissable: true,
      });
    }

    return {
      finish,
      /** Names the page among all. */
      pageId: `${navigator}/${page.name}`,
      isSeen: () => isMounted() && stack.isFocused(),
      removeFlow: (options?: RemoveFlowOptions) => removeFlow(flow, options),
    };
  };
}
