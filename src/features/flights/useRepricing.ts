import { serverError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests } from './requests';
import { endOfOffer, hasFare } from './rules';

/**
 * Asks what the journeys cost now. It gives nothing after a failure, to a member who has left, or
 * for an offer that is gone, which leads to the landing.
 */
export function useRepricing(keys: string[]) {
  const { popTo, isFocused } = useStack<'FlightsNavigator'>();
  const { send, busy } = useRequest(requests.RepriceSelectedFlight);

  async function reprice() {
    const reply = await send({ data: { keys, isSSRReq: true } });
    if (!reply || !isFocused()) return undefined;
    const end = endOfOffer(reply.data);
    if (!end && hasFare(reply.data)) return reply.data;
    showError(end ?? serverError);
    if (end) popTo('Flight');
  }

  return { reprice, busy };
}
