import { serverError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests } from './requests';
import { hasFare, offerError } from './rules';

/**
 * `reprice` returns nothing after a failure or if the member has left the page. If the flight can't
 * be booked any more, it also goes back to the screen "Flight".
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
