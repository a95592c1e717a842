import { useContext, useEffect, useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { elevenDigits, notBlank, useForm, type Values } from '@/components/form/useForm';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { useQuery } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { requests } from '../requests';
import { CheckoutContext } from './CheckoutContext';
import { type Choices, isPickup, locations, paymentTerms } from './order';

/**
 * Fetches outlets, provinces and cities when the cart opens, but shows no error until the member
 * needs the list.
 */
function usePlaces({ locationP, province }: Choices) {
  const [needsOutlets, setNeedsOutlets] = useState(false);
  const outlets = useQuery(requests.FetchOutlet, { silent: !needsOutlets });
  const provinces = useQuery(requests.FetchProvince, {
    body: { location_id: locationP?.id },
    silent: true,
  });
  const cities = useQuery(requests.FetchCity, {
    body: { province_id: province?.id },
    silent: true,
  });

  // A new location or province fetches both provinces and cities, so show only one error. Before a
  // province is chosen, the server may refuse to list cities.
  const isSettled = locationP && !provinces.busy && !cities.busy;
  const failure = isSettled && (provinces.error ?? (province && cities.error));
  useEffect(() => {
    if (failure) showError(failure);
  }, [failure]);

  const areas = recordsIn(outlets.reply?.Data).flatMap(({ Area, Regcode }) =>
    Area ? { name: Area, id: Regcode } : [],
  );
  // While a list reloads, don't offer the options of the previously chosen place.
  const currentReply = <Reply,>({ busy, reply }: { busy: boolean; reply?: Reply }) =>
    busy ? undefined : reply;
  return {
    outlets: areas,
    provinces: recordsIn(currentReply(provinces)).flatMap(({ province_name, province_id }) =>
      province_name ? { name: province_name, id: province_id } : [],
    ),
    cities: recordsIn(currentReply(cities)).flatMap(({ city_name }) => city_name || []),
    fetchOutlets() {
      if (areas.length > 0) return;
      setNeedsOutlets(true);
      outlets.refetch();
    },
    fetchPlaces() {
      provinces.refetch();
      cities.refetch();
    },
  };
}

const when = (values: Values) => !isPickup(values);
const textField = { when, rules: [notBlank] };
const choice = (what: string) =>
  ({ kind: 'choice', when, placeholder: `Please select ${what}` }) as const;

/** Changes apply at once, even if the member then presses "Cancel". */
export function Delivery({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { choices, choose } = useContext(CheckoutContext);
  const { outlets, provinces, cities, fetchOutlets, fetchPlaces } = usePlaces(choices);
  const form = useForm(
    [
      {
        key: 'paymentTerm',
        label: 'Payment Term',
        kind: 'choice',
        options: paymentTerms,
        placeholder: 'Please select',
      },
      {
        ...choice('outlet'),
        key: 'outlet',
        label: 'Outlet',
        when: isPickup,
        options: outlets,
        onOpen: fetchOutlets,
      },
      { ...textField, key: 'contactPerson', label: 'Contact Person', autoCapitalize: 'words' },
      {
        key: 'contactno',
        label: 'Contact Number',
        when,
        keyboardType: 'number-pad',
        filter: Validators.numberOnly,
        maxLength: 11,
        rules: [elevenDigits],
      },
      {
        ...choice('location'),
        key: 'locationP',
        label: 'Location',
        options: locations,
        alsoSet: () => ({ province: undefined, city: undefined }),
      },
      {
        ...choice('province'),
        key: 'province',
        label: 'Province',
        options: provinces,
        alsoSet: () => ({ city: undefined }),
      },
      { ...choice('city'), key: 'city', label: 'City/Municipality', options: cities },
      {
        ...textField,
        key: 'address',
        label: 'Unit/Bldg./House No./Street/Barangay',
        variant: 'above',
      },
    ],
    {},
    {
      fixedValues: choices,
      onChange(changes) {
        choose(changes);
        if (changes.locationP || changes.province) fetchPlaces();
      },
    },
  );
  return (
    <Dialog
      visible={visible}
      title="Payment Term"
      pinned
      onClose={onClose}
      buttons={[
        { label: 'Confirm', primary: true, onPress: () => form.submit(onClose) },
        { label: 'Cancel', onPress: onClose },
      ]}
    >
      <Form form={form} />
    </Dialog>
  );
}
