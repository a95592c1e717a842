import { showError } from '@/core/errors';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { BookingConfig } from './booking';

/**
 * The ways off the road, which leave none of its screens in the stack. A screen that is open keeps
 * its entries; one that is not, as after a search from a ticket, is opened.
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
    /** Shows an error; the one that `needsSearch` names leads to the search form. */
    handleBookingError(error: { message?: unknown }, needsSearch: string) {
      showError(error);
      if (error.message === needsSearch) keepOnly(landing, search);
    },
  };
}
