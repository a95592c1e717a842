/*
 * Collects a courier order, asks for its price and hands the reply to "SelectCourier". If an
 * earlier booking is still unsettled, that booking is shown first and the order form waits behind
 * it. The form keeps its data in two places: the item's details are in `useForm`, and the stops
 * are in an array whose first entry is the pickup. Submitting checks the stops before it passes
 * the item's values to the quotation request.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import type { Point } from '@/platform/maps/map';
import { getPosition, requestLocationPermission } from '@/platform/maps/position';
import { ChooseVehicle } from '../ChooseVehicle';
import { quotationBody } from '../gateway';
import { itemTypeField } from '../itemType';
import { showCourierError } from '../orders';
import { Partners } from '../Partners';
import { requests } from '../requests';
import { Section } from '../Section';
import { findUnrecordedRider } from '../savedOrders';
import { motorcycle } from '../vehicles';
import { BookedRider } from './BookedRider';
import { StopFields } from './StopFields';
import { courierStop, newStop, stopError } from './stops';

const itemFields = [
  itemTypeField,
  { key: 'quantity', kind: 'number', label: 'Quantity' },
  {
    key: 'weight',
    kind: 'choice',
    label: 'Weight',
    options: ['LESS_THAN_3KG', 'GREATER_THAN_3KG'],
  },
  {
    key: 'handlingInstructions',
    kind: 'choice',
    label: 'Handling instruction',
    options: ['FRAGILE', 'KEEP_UPRIGHT', 'NO_PREF'],
  },
] as const;

/**
 * If Corvane's server may have no record of a booking from the last 24 hours, the member must
 * complete or cancel that one before a new order.
 */
export function Courier() {
  // The lookup runs once, when the screen mounts, and its result is kept. `BookedRider` itself
  // switches to the form when the booking is settled. Repeating the lookup on each render could
  // change the tree around the form or take `BookedRider` away while it is still working.
  const [rider] = useState(findUnrecordedRider);
  // Creating the element doesn't mount it. While `BookedRider` holds the form back, the form's
  // effects don't run, so the member isn't asked for location access yet.
  const form = <OrderForm />;
  return rider ? <BookedRider rider={rider}>{form}</BookedRider> : form;
}

function OrderForm() {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const quotation = useRequest(requests.OrderPriceCalculation);
  const form = useForm(itemFields);
  // A route needs a pickup and at least one drop-off, so the list starts with two stops, and the
  // remove button appears only above two. Edits find their stop by `key` in the newest list, so a
  // late address reply for a removed stop changes nothing.
  const [stops, setStops] = useState(() => [newStop(), newStop()]);
  const start = useStart();

  function submit() {
    const problem = stopError(stops);
    if (problem) return alert(...problem);
    form.submit(async ({ type, quantity, weight, handlingInstructions }) => {
      // Order carries the meaning: the first stop is the pickup and the rest are drop-offs as
      // listed. Three stops give one entry in `pickupLocation` and two in `dropoffData`.
      const [pickup, ...dropoffData] = stops.map(courierStop);
      const route = { pickupLocation: [pickup], dropoffData };
      const { reply, error } = await quotation.attempt(
        quotationBody(route, {
          quantity,
          weight,
          categories: [type],
          handlingInstructions: [handlingInstructions],
        }),
      );
      // After an error the member stays on the form with the entries intact. On success the route
      // travels with the reply, because the later screens show its addresses and book with it.
      if (error) showCourierError(error);
      if (reply) navigate('SelectCourier', { ...route, orderdetails: reply });
    });
  }

  const link = { ...buttonVariants.plain, height: 44, fontSize: 14, style: styles.link };
  return (
    <ScreenLayout footer={<Button label="Continue" isLoad={form.busy} onPress={submit} />}>
      <ChooseVehicle vehicles={[motorcycle]} onlyAvailable="Motorcycle" />
      <Section title="Item Details">
        <Form form={form} editableWhileBusy style={styles.fields} />
      </Section>
      <Section title="Set Pick Up and Drop Off Location">
        <View>
          {stops.map((stop, index) => (
            <StopFields
              key={stop.key}
              stop={stop}
              index={index}
              isLast={index === stops.length - 1}
              start={start}
              onChange={(change) =>
                setStops((all) =>
                  all.map((each) => (each.key === stop.key ? { ...each, ...change(each) } : each)),
                )
              }
            />
          ))}
        </View>
        <View style={styles.links}>
          <Button
            {...link}
            label="+ Add Drop Off"
            textColor={Colors.blue1}
            onPress={() => setStops([...stops, newStop()])}
          />
          {stops.length > 2 ? (
            <Button
              {...link}
              label="- Remove Drop Off"
              textColor={Colors.red1}
              onPress={() => setStops(stops.slice(0, -1))}
            />
          ) : null}
        </View>
      </Section>
      <Partners columns={3} />
    </ScreenLayout>
  );
}

const reason = {
  title: 'Location Access Required',
  message: 'This App needs to Access your location',
};

const denied =
  'Location permission is required for the app to function properly. Please enable it in the app settings.';

/**
 * Where a stop's pin starts on the map: at the member's position, or at a default until it is
 * known.
 */
function useStart(): Point {
  // The default only matters for stops without a place. Once a stop has its own point, a late
  // position doesn't move its pin.
  const [start, setStart] = useState({ latitude: 14.68, longitude: 121.123123 });
  useEffect(() => {
    // Permission and position are both awaited, the position with a timeout of 30 seconds, so the
    // form may have unmounted by then. The flag keeps the alert from appearing over whatever the
    // member is doing next.
    let isOpen = true;
    requestLocationPermission(reason).then(async (granted) => {
      const location = granted ? await getPosition({ timeout: 30_000 }) : undefined;
      if (location?.point) setStart(location.point);
      else if (isOpen) alert('Permission Denied', denied, [{ text: 'OK' }], { dismissable: false });
    });
    return () => {
      isOpen = false;
    };
  }, []);
  return start;
}

const styles = StyleSheet.create({
  fields: { gap: 12 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  link: { paddingHorizontal: 0 },
});
