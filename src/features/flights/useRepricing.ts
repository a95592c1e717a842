import { serverError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests } from './requests';
import { hasFare, offerError } from './rules';

/**
 * Asks what the journeys cost now. It gives nothing after a failure, to a member who has left, or
 * for an offer that is gone, which leads to the landing.
 */
export function useRepricing(keys: string[]) {
  const { popTo, isFocused } = useStackNavigation<'FlightsNavigator'>();
  const { send, busy } = useRequest(requests.RepriceSelectedFlight);

  async function reprice() {
    const reply = await send({ data: { keys, isSSRReq: true } });
    if (!reply || !isFocused()) return undefined;
    const end = offerError(reply.data);
    if (!end && hasFare(reply.data)) return reply.data;
    showError(end ?? serverError);
    if (end) popTo('Flight');
  }

  return { reprice, busy };
}
