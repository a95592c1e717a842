import { useOnePress } from '@/components/basics/useOnePress';
import { describeError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import type { OrderId } from './gateway';
import { cancelCourier, showCourierError } from './orders';
import { courierBooking } from './requests';

/** `cancel` cancels a booking at once; `confirm` asks the member first. */
export function useCancellation() {
  const { navigate } = useStackNavigation();
  const isMounted = useIsMounted();
  const { busy, press } = useOnePress();

  const cancel = (courier: string | undefined, id: OrderId) =>
    press('cancel', async () => {
      const { reply, error } = await cancelCourier(courier, id);
      const isOpen = isMounted();
      const name = courierBooking(id);
      if (error) showCourierError(isOpen ? error : describeError(error, name));
      if (!reply) return;
      alert('Notice', isOpen ? reply : `${name}: ${reply}`);
      if (isOpen) navigate('TabsWithDrawer');
    });

  return {
    busy: busy !== undefined,
    cancel,
    confirm: (courier: string | undefined, id: OrderId) =>
      alert('Courier Booking', 'Are you sure you want to cancel?', [
        { text: 'Cancel' },
        { text: 'Okay', onPress: () => cancel(courier, id) },
      ]),
  };
}
