import { isRecord } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { allAirlines } from '@/shared/flights/airlines';
import { tripOf } from '@/shared/flights/booking/booking';
import { searchBody } from '@/shared/flights/booking/fares';
import { SearchPage } from '@/shared/flights/booking/SearchPage';
import type { DomesticFare, FareSearch } from './records';
import { requests } from './requests';
import { carriers } from './rules';

const faresIn = (list?: DomesticFare[]) => recordsIn(list).filter((fare) => isRecord(fare.Pricing));

/** `search` opens the screen with the fares that it finds, or returns the error. */
export function useFareSearch() {
  const { navigate, isFocused } = useStackNavigation<'DomesticNavigator'>();
  const { attempt, busy } = useRequest(requests.SearchFlight);

  async function search(params: FareSearch) {
    const param = searchBody(params);
    const { reply, error } = await attempt(param);
    if (!isFocused()) return undefined;
    if (!reply) return error;
    navigate('FlightResults', {
      ...tripOf(param),
      RQID: reply.RQID,
      quillon_RQID: reply.quillon_RQID,
      onward: faresIn(reply.result?.[0]?.onward),
      back: faresIn(reply.result?.[1]?.return),
    });
  }

  return { search, busy };
}

const settings = {
  international: false,
  sameDay: true,
  airlines: [allAirlines, ...carriers],
  cabins: ['Any', 'Economy', 'Business'],
  checkboxes: ['senior'],
  requireAdult: true,
} as const;

const timeLimit =
  '1. Please be advised that your booking session will expire within 10 minutes. Your Booking session will start after flight/s searching.';

const fees = [
  { line: 2, pesos: 250, of: 'REFUND' },
  { line: 3, pesos: 75, of: 'REBOOK' },
] as const;

export function SearchFlight() {
  const { search } = useFareSearch();
  return (
    <SearchPage
      settings={settings}
      tabs={['One-way', 'Round-trip', 'Multi-City']}
      firstLine={timeLimit}
      fees={fees}
      onSearch={async ({ cabin, senior, pwd, ...rest }) => {
        const error = await search({ ...rest, senior: senior ? 1 : 0, selectedCabin: cabin });
        if (error) showError(error);
      }}
    />
  );
}
