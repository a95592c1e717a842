import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStack } from '@/core/navigation/hooks';
import { NavigationService } from '@/core/navigation/NavigationService';
import { alert } from '@/platform/alert';
import { numberOf, type ReceiptRecord } from '../Receipt';

/**
 * Puts a receipt in the place of this screen, so that nothing leads back to a paid order. A member
 * who is elsewhere by then hears of it there. Ask for the place before the payment: `placeOf()`.
 */
export function useReceiptPlace(route: string) {
  const stack = useStack();
  const stands = useRef(true);
  useEffect(() => {
    stands.current = true;
    return () => {
      stands.current = false;
    };
  }, []);

  return function placeOf() {
    const { key } = stack.getState();
    const parent = stack.getParent()?.getState();
    const navigator = parent?.routes[parent.index].name ?? '';

    return function show(receipt: ReceiptRecord) {
      const params = { receipt };
      const isSeen = stands.current && stack.isFocused();
      if (stands.current) stack.dispatch({ ...StackActions.replace(route, params), target: key });
      if (isSeen) return;
      alert(receipt.headline, numberOf(receipt), [
        {
          text: 'View Receipt',
          onPress: () => NavigationService.navigate(navigator, { screen: route, params }),
        },
        { text: 'OK' },
      ]);
    };
  };
}
