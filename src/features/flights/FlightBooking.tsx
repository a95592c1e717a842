/*
 * Collects the search for flights, runs it and opens the list of onward flights. The tab and the
 * flight scope set the rules of the search form, and a saved passenger group can fill in its
 * passenger counts. On submit, the flights and the rates are requested together, and the next
 * screen opens only if both arrive and the result holds no problem to report. The search, its
 * results, the rates and the chosen group all travel on as navigation parameters.
 */
import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { ChoiceField } from '@/components/form/ChoiceField';
import { RadioGroup } from '@/components/form/RadioGroup';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { airlines } from '@/shared/flights/airlines';
import { OneWayRoundTrip, type Search, useFlightSearch } from '@/shared/flights/OneWayRoundTrip';
import { passengerCounts } from './passengers';
import type { SavedPassengerGroup, SearchResults, TripType } from './records';
import { requests, selectSavedGroups } from './requests';
import { noFlightsMessage, searchBody } from './rules';

/**
 * Maps each tab label to the code used as the trip type. `as const` keeps the codes as the
 * literals '1' and '2', which is what lets them pass as a TripType.
 */
const tripTypes = { 'One-way': '1', 'Round-trip': '2' } as const;
const flightScopes = { Domestic: 'Domestic Flights', International: 'International Flights' };

const choices = {
  airlines: [{ code: 'ALL', name: 'ALL' }, ...airlines],
  cabins: ['ECONOMY', 'BUSINESS', 'FIRST CLASS'],
  checkboxes: ['senior', 'pwd'],
} as const;

export function FlightBooking() {
  const { navigate, isFocused } = useStackNavigation<'FlightsNavigator'>();
  const [tab, setTab] = useState<keyof typeof tripTypes>('One-way');
  const [activeFlight, setActiveFlight] = useState<SearchResults['activeFlight']>('Domestic');
  const [group, setGroup] = useState<SavedPassengerGroup>();
  // shallowEqual compares the groups one by one, so a new array holding the same groups doesn't
  // cause another render.
  const groups = useSelector(selectSavedGroups, shallowEqual);
  const flights = useRequest(requests.SearchFlight);
  const charges = useRequest(requests.BookingGetRates);
  const type: TripType = tripTypes[tab];
  const international = activeFlight === 'International';
  const search = useFlightSearch({
    ...choices,
    international,
    sameDay: !international,
    roundTrip: type === '2',
  });

  async function onSearch({ airline, cabin, ...trip }: Search) {
    // The total counts infants too: 2 adults, 1 child and 1 infant make 4. Airline and cabin were
    // split off above, so they reach the query but not the details passed to later screens.
    const searchDetails = { ...trip, totalPassenger: trip.adult + trip.children + trip.infant };
    // Turns "FIRST CLASS" into "FIRST"; "ECONOMY" and "BUSINESS" pass unchanged.
    const query = { ...searchDetails, airline, type, class: cabin.replace(' CLASS', '') };
    // Neither request depends on the other, so they run side by side. Errors come back as values,
    // which allows a single message below even if both fail, with the search error taking
    // precedence.
    const [found, charged] = await Promise.all([
      flights.attempt({ data: searchBody(query) }),
      charges.attempt({ activeFlight }),
    ]);
    // The member may have left during the wait. Without this check, an error or the results would
    // appear over whichever screen is open by then.
    if (!isFocused()) return;
    const error = found.error ?? charged.error;
    if (error) return showError(error);
    if (!found.reply || !charged.reply) return;

    const rates = charged.reply.data[0];
    const searched = { type, activeFlight, searchDetails, searchedFlight: found.reply.data, rates };
    const problem = noFlightsMessage(searched);
    if (problem) return showError(problem);
    navigate('OnwardSearchedFlight', { ...searched, selectedSavedPass: group });
  }

  // "None" is the only plain string among the options and stands for no group. Picking it clears
  // the group but leaves the passenger counts in the form as they are.
  function choose(option: SavedPassengerGroup | string) {
    const chosen = typeof option === 'string' ? undefined : option;
    setGroup(chosen);
    if (chosen) search.form.set(passengerCounts(chosen));
  }

  return (
    <ScreenLayout
      busy={search.busy}
      footer={
        <Button label="Search" isLoad={search.form.busy} onPress={() => search.submit(onSearch)} />
      }
    >
      <Tabs tabs={['One-way', 'Round-trip']} active={tab} onChange={setTab} />
      <RadioGroup options={flightScopes} value={activeFlight} onChange={setActiveFlight} />
      <OneWayRoundTrip search={search} />
      {groups.length > 0 ? (
        <ChoiceField
          label="Saved Passengers"
          icon="user"
          options={['None', ...groups]}
          value={group}
          onChange={choose}
        />
      ) : null}
    </ScreenLayout>
  );
}
