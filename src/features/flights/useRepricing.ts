import { serverError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests } from './requests';
import { hasFare, offerError } from './rules';

/**
 * Fetches the current price. `reprice` returns nothing after a failure or if the member has left.
 * If the offer is gone, `reprice` also returns to the landing page.
 */
export function useRepricing(keys: string[]) {
  const { popTo, isFocused } = useStackNavigation<'FlightsNavigator'>();
  const { send, busy } = useRequest(requests.RepriceSelectedFlight);

  async function reprice() {
    const reply = await send({ data: { keys, isSSRReq: true } });
    if (!reply || !isFocused()) return undefined;
    const problem = offerError(reply.data);
    if (!problem && hasFare(reply.data)) return reply.data;
    showError(problem ?? serverError);
    if (problem) popTo('Flight');
  }

  return { reprice, busy };
}
