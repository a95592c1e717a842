import { StackActions } from '@react-navigation/native';
import { openRoute, useNavigator } from '@/core/navigation/byName';
import { useIsOpen } from '@/core/useIsOpen';
import { alert } from '@/platform/alert';
import { numberOf, type ReceiptRecord } from './Receipt';

/**
 * Reserves this screen's place in the stack for a receipt, before the payment: `const show = reserve()`.
 * Nothing leads back to the paid order then. A member who is elsewhere by that time hears of it there.
 */
export function useReceiptPlace(route: string) {
  const stack = useNavigator();
  const isOpen = useIsOpen();

  return function reserve() {
    const { key } = stack.getState();
    const parent = stack.getParent()?.getState();
    const navigator = parent?.routes[parent.index].name ?? '';

    return function show(receipt: ReceiptRecord) {
      const params = { receipt };
      const isSeen = isOpen() && stack.isFocused();
      if (isOpen()) stack.dispatch({ ...StackActions.replace(route, params), target: key });
      if (isSeen) return;
      const view = () => openRoute(navigator, { screen: route, params });
      alert(
        receipt.headline,
        numberOf(receipt),
        [{ text: 'View Receipt', onPress: view }, { text: 'OK' }],
        { dismissable: true },
      );
    };
  };
}
