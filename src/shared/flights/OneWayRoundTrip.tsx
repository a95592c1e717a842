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
  internationalFields,
  passengerCountFields,
  type SearchSettings,
  sameDestinationMessage,
  tripFields,
} from './searchFields';

/** Places and airline are codes, such as "MNL" and "PR". */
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
      ...internationalFields('Origin', airportsOf(lists.countryOrigin), international),
      ...internationalFields('Destination', airportsOf(lists.countryDestination), international),
      ...tripFields(settings),
      ...passengerCountFields(settings),
    ],
    { adult: 1, selectedAirline: airlines[0], selectedCabin: cabins[0] },
  );

  const set: typeof form.set = (changes) => {
    const { countryOrigin, countryDestination } = { ...countries, ...changes };
    if (countryOrigin && countryOrigin === countryDestination)
      return showError(sameDestinationMessage);
    setCountries({ countryOrigin, countryDestination });
    form.set(changes);
  };

  function submit(onValid: (search: Search) => unknown) {
    if (form.values.adult === 0) showError('0 Passenger');
    return form.submit(({ adult, children, infant, senior, pwd, ...values }) =>
      onValid({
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
    <AirportListStatus key={key} {...list} />,
  ]);
  return <Form form={search.form} below={Object.fromEntries(below)} />;
}

type AirportListProps = { reply?: unknown[]; error?: unknown; busy: boolean; refetch: () => void };

function AirportListStatus({ reply, error, busy, refetch }: AirportListProps) {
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
