/*
 * Collects an item type and two places with phone numbers, asks for a price and then moves on to
 * the choice of a courier. Each place lives in two states: the form holds its text, and `points`
 * holds the coordinates of the chosen suggestion. Typing clears the point and choosing sets it,
 * while the form's rules look at the point and not the text. The same route object goes into the
 * price request and into the next screen's parameters.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { getState } from '@/core/store/store';
import type { Point } from '@/platform/maps/map';
import { PlaceSearch } from '@/shared/places/PlaceSearch';
import { ChooseVehicle } from '../ChooseVehicle';
import { quotationBody } from '../gateway';
import { itemTypeField } from '../itemType';
import { showCourierError } from '../orders';
import { requests } from '../requests';
import { Section } from '../Section';
import { pabiliVehicles } from '../vehicles';
import { StopTimeline } from './Layout';

/**
 * Spread into both phone fields so that they follow the same rule. A rule returns a message on
 * failure and false when all is well: 10 characters give the message, 11 give false.
 */
const contact = {
  label: 'Contact Number',
  required: 'Invalid Mobile Number.',
  rules: [(text: string) => text.length !== 11 && 'Invalid Mobile Number.'],
} as const;

/**
 * Ties each place to its phone field and its look; the names must match the field keys in the form
 * below. The order counts too: `submit` takes the first entry as the pick up, and the second is
 * drawn as the end of the timeline.
 */
const ends = [
  { place: 'locationPickup', phone: 'pickupcontact', label: 'Pick up Location', picture: 'gps' },
  {
    place: 'locationDropoff',
    phone: 'dropoffcontact',
    label: 'Drop off Location',
    picture: 'dropoff',
  },
] as const;

export function Pabili() {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const quotation = useRequest(requests.OrderPriceCalculation);
  // Keyed by the `place` names. A missing key and an undefined value both mean that no suggestion
  // is chosen.
  const [points, setPoints] = useState<Record<string, Point | undefined>>({});
  // Typed text is not a place until the member chooses a suggestion.
  const isChosen = (key: string) => () => !points[key] && 'This field is required.';
  // The rules are built anew on each render, so they see the current `points`. One form holds all
  // the fields although the screen draws them in separate parts, which lets a single submit cover
  // them.
  const form = useForm(
    [
      itemTypeField,
      { key: 'locationPickup', label: 'Pick up Location', rules: [isChosen('locationPickup')] },
      { key: 'pickupcontact', ...contact },
      { key: 'locationDropoff', label: 'Drop off Location', rules: [isChosen('locationDropoff')] },
      { key: 'dropoffcontact', ...contact },
    ],
    {},
    { clearErrors: 'own' },
  );

  const submit = () =>
    form.submit(async (values) => {
      // Reads the session at the moment of submitting, without subscribing to it. The member's
      // name is used for the contact at both ends, with an empty string if there is none.
      const { fullname: name = '' } = selectSessionCredentials(getState());
      // Coordinates are sent as text, so a latitude of 14.5 becomes '14.5'. A missing point would
      // turn into the text 'undefined', which is why the `isChosen` rules have to run before this.
      const [pickup, dropoff] = ends.map(({ place, phone }) => ({
        address: values[place],
        coordinates: {
          lat: String(points[place]?.latitude),
          lng: String(points[place]?.longitude),
        },
        contact_person: { name, phone: values[phone] },
      }));
      const route = { pickupLocation: [pickup], dropoffData: [dropoff] };
      // Only the category comes from the form; the other order details are constants.
      const { reply, error } = await quotation.attempt(
        quotationBody(route, {
          quantity: '1',
          weight: 'LESS_THAN_3KG',
          categories: [values.type],
          handlingInstructions: ['NO_PREF'],
        }),
      );
      if (error) showCourierError(error);
      // Without a reply the member stays here, with the typed values and chosen points still in
      // place.
      if (reply) navigate('SelectCourier', { ...route, orderdetails: reply });
    });

  return (
    <ScreenLayout footer={<Button label="Proceed" isLoad={form.busy} onPress={submit} />}>
      <ChooseVehicle vehicles={pabiliVehicles} />
      <Form form={form} only={['type']} />
      <Section title="Set Pick Up and Drop Off Location">
        <View>
          {ends.map(({ place, phone, label, picture }, index) => (
            <StopTimeline key={place} picture={picture} isLast={index === 1}>
              <PlaceSearch
                label={label}
                value={form.values[place]}
                error={form.errors[place]}
                onChangeText={(text) => {
                  form.set({ [place]: text });
                  // A changed text no longer belongs to the chosen point. If a suggestion also
                  // changes the text, that call has to come before `onChoose`, or it would clear
                  // the new point. The updater form lets both updates in one event take effect.
                  setPoints((all) => ({ ...all, [place]: undefined }));
                }}
                onChoose={({ point }) => setPoints((all) => ({ ...all, [place]: point }))}
              />
              <Form form={form} only={[phone]} />
            </StopTimeline>
          ))}
        </View>
      </Section>
    </ScreenLayout>
  );
}
