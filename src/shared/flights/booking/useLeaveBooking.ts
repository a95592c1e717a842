import { showError } from '@/core/errors';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { BookingConfig } from './booking';

/**
 * Leaves a booking and removes its screens from the stack. A target screen that is still open keeps
 * its state; otherwise a new one opens, such as the search page if the booking began with "Search
 * New Flight" on a ticket.
 */
export function useLeaveBooking({ landing, search }: BookingConfig['routes']) {
  const stack = useUntypedNavigation();

  function keepOnly(...names: string[]) {
    if (!stack.isFocused()) return;
    const open = stack.getState().routes;
    const routes = names.map((name) => ({ name, key: open.find((it) => it.name === name)?.key }));
    stack.reset({ index: routes.length - 1, routes });
  }

  return {
    goToLanding: () => keepOnly(landing),
    handleBookingError(error: { message?: unknown }, expiredMessage: string) {
      showError(error);
      if (error.message === expiredMessage) keepOnly(landing, search);
    },
  };
}
