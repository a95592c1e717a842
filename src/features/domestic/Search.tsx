import { isRecord } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { SearchPage } from '@/shared/flights/road/SearchPage';
import type { DomesticFare, Wanted } from './records';
import { requests } from './requests';
import { allAirlines, carriers, searchBody } from './rules';

const faresIn = (list?: DomesticFare[]) => recordsIn(list).filter((fare) => isRecord(fare.Pricing));

/** `search` opens the fares that it finds, and gives the error where there is one. */
export function useFareSearch() {
  const { navigate, isFocused } = useStack<'DomesticNavigator'>();
  const { attempt, busy } = useRequest(requests.SearchFlight);

  async function search(wanted: Wanted) {
    const param = searchBody(wanted);
    const { reply, error } = await attempt(param);
    if (!isFocused()) return undefined;
    if (!reply) return error;
    navigate('FlightResults', {
      origin: param.origin,
      destination: param.destination,
      date_title: param.date_title,
      flight_type: param.returndate ? '2' : '1',
      param,
      RQID: reply.RQID,
      quillon_RQID: reply.quillon_RQID,
      onward: faresIn(reply.result?.[0]?.onward),
      back: faresIn(reply.result?.[1]?.return),
    });
  }

  return { search, busy };
}

const settings = {
  abroad: false,
  sameDay: true,
  airlines: [allAirlines, ...carriers],
  cabins: ['Any', 'Economy', 'Business'],
  boxes: ['senior'],
  keepsAdult: true,
} as const;

const fees = [
  { line: 2, pesos: 250, of: 'REFUND' },
  { line: 3, pesos: 75, of: 'REBOOK' },
] as const;

export function SearchFlight() {
  const { search } = useFareSearch();
  return (
    <SearchPage
      settings={settings}
      fees={fees}
      onSearch={async ({ cabin, senior, pwd, ...rest }) => {
        const error = await search({ ...rest, senior: senior ? 1 : 0, selectedCabin: cabin });
        if (error) showError(error);
      }}
    />
  );
}
