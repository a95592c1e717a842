/*
 * Shows the international search page, sends the search and opens the results. The request body is
 * built first and also used to derive the trip, so the results describe what was really asked. The
 * tokens of the reply travel along in allInfo, because pricing and booking send them back later.
 */
import { withoutNulls } from '@/core/api/withoutNulls';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { airlines, allAirlines } from '@/shared/flights/airlines';
import { tripOf } from '@/shared/flights/booking/booking';
import { searchBody } from '@/shared/flights/booking/fares';
import { SearchPage } from '@/shared/flights/booking/SearchPage';
import type { Search } from '@/shared/flights/OneWayRoundTrip';
import { requests } from './requests';
import { journeysIn } from './rules';

const settings = {
  international: true,
  sameDay: true,
  airlines: [allAirlines, ...airlines],
  cabins: ['Any', 'Economy', 'Business', 'First Class'],
  checkboxes: [],
  requireAdult: true,
} as const;

const fees = [
  { line: 1, pesos: 250, of: 'REFUND' },
  { line: 3, pesos: 150, of: 'REBOOK' },
] as const;

export function BookFlight() {
  const { navigate, isFocused } = useStackNavigation<'InternationalNavigator'>();
  const { send } = useRequest(requests.SearchFlight);

  // Takes senior and pwd out of the search so that they do not reach searchBody, and hands the
  // cabin over under the name selectedCabin.
  async function onSearch({ cabin, senior, pwd, ...rest }: Search) {
    const param = searchBody({ ...rest, selectedCabin: cabin });
    const reply = await send(param);
    // The user may have left the screen while the search ran; without the focus check a late reply
    // would pull them to the results.
    if (!reply || !isFocused()) return;
    const { RQID, quillon_RQID, visaStatus, scoot_cookie, result } = reply;
    const allInfo = { ...tripOf(param), RQID, quillon_RQID, visaStatus, scoot_cookie };
    // The search request keeps nulls in its reply, so they are removed from the offers here,
    // before journeysIn turns them into journeys.
    navigate('FlightResults', {
      allInfo,
      journeys: journeysIn(withoutNulls(result), allInfo.flight_type),
    });
  }

  return (
    <SearchPage
      settings={settings}
      tabs={['One-way', 'Round-trip']}
      fees={fees}
      onSearch={onSearch}
    />
  );
}
