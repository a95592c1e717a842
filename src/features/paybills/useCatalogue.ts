import { useRequestState } from '@/core/requests/useRequest';
import { billerRequests, billersOf } from '@/shared/billers/billers';
import { categoriesOf } from './categories';

/**
 * Returns the billers that were fetched last. This hook fetches none: the bills menu and the search
 * for all services do.
 */
export function useCatalogue() {
  const { reply, isLoad } = useRequestState(billerRequests.billers);
  const billers = billersOf(reply);
  const { maxCount } = (reply ?? {}) as { maxCount?: number };
  return { billers, categories: categoriesOf(billers), maxCount, isLoad };
}
