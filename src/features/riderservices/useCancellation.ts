import { useOnePress } from '@/components/basics/useOnePress';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import type { OrderId } from './gateway';
import { cancelCourier, showCourierError } from './orders';

/** Asks for confirmation, cancels a booking and returns to the home screen. */
export function useCancellation() {
  const { navigate } = useStackNavigation();
  const isMounted = useIsMounted();
  const { busy, press } = useOnePress();

  const cancel = (courier: string | undefined, id: OrderId) =>
    press('cancel', async () => {
      const { reply, error } = await cancelCourier(courier, id);
      if (error) showCourierError(error);
      if (!reply) return;
      alert('Notice', reply);
      if (isMounted()) navigate('TabsWithDrawer');
    });

  return {
    busy: busy !== undefined,
    cancel,
    ask: (courier: string | undefined, id: OrderId) =>
      alert('Courier Booking', 'Are you sure you want to cancel?', [
        { text: 'Cancel' },
        { text: 'Okay', onPress: () => cancel(courier, id) },
      ]),
  };
}
