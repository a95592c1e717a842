import { useRequestState } from '@/core/requests/useRequest';
import { billerRequests, billersOf } from '@/shared/billers/billers';
import { categoriesOf } from './categories';

/** Returns the billers that a screen has fetched last. This hook itself fetches none. */
export function useCatalogue() {
  const { reply, isLoad } = useRequestState(billerRequests.billers);
  const billers = billersOf(reply);
  const { maxCount } = (reply ?? {}) as { maxCount?: number };
  return { billers, categories: categoriesOf(billers), maxCount, isLoad };
}
