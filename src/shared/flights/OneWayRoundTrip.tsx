import { useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { showError } from '@/core/errors';
import { useQuery } from '@/core/requests/useRequest';
import type { PassengerSelection } from './passengers';
import { flightRequests } from './requests';
import {
  domesticFields,
  endFields,
  otherDestination,
  partyFields,
  type SearchSettings,
  tripFields,
} from './searchFields';

/** A validated search; places and airline are codes. */
export type Search = Required<PassengerSelection> & {
  origin: string;
  destination: string;
  leavedate: string;
  /** The day of the return; empty for a one-way trip. */
  returndate: string;
  airline: string;
  cabin: string;
};

type Countries = { countryOrigin?: string; countryDestination?: string };

const useCountryAirports = (country?: string) =>
  useQuery(flightRequests.countryAirports, { body: country ? { country } : undefined });

/** State of `OneWayRoundTrip`. The page adds a button that calls `submit`. */
export function useFlightSearch(settings: SearchSettings) {
  const { international, airlines, cabins } = settings;
  const [countries, setCountries] = useState<Countries>({});
  const lists = {
    origin: useQuery(flightRequests.domesticAirports, { body: international ? undefined : {} }),
    countryOrigin: useCountryAirports(countries.countryOrigin),
    countryDestination: useCountryAirports(countries.countryDestination),
  };
  const airportsOf = ({ busy, reply }: typeof lists.origin) => (busy ? undefined : reply) ?? [];

  const form = useForm(
    [
      ...domesticFields(airportsOf(lists.origin), international),
      ...endFields('Origin', airportsOf(lists.countryOrigin), international),
      ...endFields('Destination', airportsOf(lists.countryDestination), international),
      ...tripFields(settings),
      ...partyFields(settings),
    ],
    { adult: 1, selectedAirline: airlines[0], selectedCabin: cabins[0] },
  );

  const set: typeof form.set = (changes) => {
    const { countryOrigin, countryDestination } = { ...countries, ...changes };
    if (countryOrigin && countryOrigin === countryDestination) return showError(otherDestination);
    setCountries({ countryOrigin, countryDestination });
    form.set(changes);
  };

  function submit(step: (search: Search) => unknown) {
    if (form.values.adult === 0) showError('0 Passenger');
    return form.submit(({ adult, children, infant, senior, pwd, ...values }) =>
      step({
        origin: (values.origin ?? values.airportOrigin)?.id ?? '',
        destination: (values.destination ?? values.airportDestination)?.id ?? '',
        leavedate: values.departing,
        returndate: values.returning,
        adult,
        children,
        infant,
        senior,
        pwd,
        airline: values.selectedAirline.code,
        cabin: values.selectedCabin,
      }),
    );
  }

  const busy = form.busy || Object.values(lists).some((list) => list.busy);
  return { form: { ...form, set }, lists, busy, submit };
}

/** The fields of a flight search: places, days, airline, cabin and passengers. */
export function OneWayRoundTrip({ search }: { search: ReturnType<typeof useFlightSearch> }) {
  const below = Object.entries(search.lists).map(([key, list]) => [
    key,
    <Lack key={key} {...list} />,
  ]);
  return <Form form={search.form} below={Object.fromEntries(below)} />;
}

type LackProps = { reply?: unknown[]; error?: unknown; busy: boolean; refetch: () => void };

/** Explains why no airport can be chosen, or offers to load the list again. */
function Lack({ reply, error, busy, refetch }: LackProps) {
  if (error)
    return (
      <Button
        {...buttonVariants.light}
        label="Load Airports"
        height={44}
        fontSize={14}
        onPress={refetch}
      />
    );
  return !busy && reply?.length === 0 ? (
    <Txt size="small" color="text13">
      No airports found.
    </Txt>
  ) : null;
}
