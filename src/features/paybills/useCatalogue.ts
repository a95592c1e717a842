import { useRequestState } from '@/core/requests/useRequest';
import { billerRequests, billersOf } from '@/shared/billers/billers';
import { categoriesOf } from './categories';

/** The last catalogue that came; the hub and the all-services search ask for it. */
export function useCatalogue() {
  const { reply } = useRequestState(billerRequests.billers);
  const billers = billersOf(reply);
  const { maxCount } = (reply ?? {}) as { maxCount?: number };
  return { billers, categories: categoriesOf(billers), maxCount };
}
