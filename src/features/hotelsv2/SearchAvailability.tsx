import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { overnightDates } from '@/shared/stays/stayFields';
import type { SearchParams } from './records';
import { requests } from './requests';
import { destinations } from './rules';
import { noRoom, useAvailability } from './useAvailability';

const fields = [
  ...overnightDates,
  {
    key: 'destination',
    label: 'Nationality',
    kind: 'choice',
    icon: 'nationality',
    placeholder: 'Please select nationality',
    options: destinations,
  },
  { key: 'rooms', label: 'Rooms', kind: 'counter' },
  { key: 'guests', label: 'Guests', kind: 'counter' },
] as const;

export function SearchAvailability() {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const whenFocused = useWhenFocused();
  const form = useForm(fields, {}, { clearErrors: 'own' });
  const properties = useRequest(requests.GetPropertyList);
  const findHotels = useAvailability(requests.GetHotelList);
  const { guests, rooms } = form.values;

  async function search(searchParams: SearchParams, country?: string) {
    const propertyList = await properties.send();
    const found =
      propertyList &&
      (await findHotels({ ...searchParams, hotel_id_list: propertyList.dataString }));
    if (!propertyList || !found) return;
    if (recordsIn(found.hotels).length === 0) return showError(noRoom);
    const hotelProperties = propertyList.data.filter(
      (each) => !country || each.country_code === country,
    );
    whenFocused(() =>
      navigate('Property', { searchParams, searchResponse: found, hotelProperties }),
    );
  }

  function submit() {
    if (guests === 0 || rooms === 0) {
      form.validate();
      return showError(guests === 0 ? 'Please add guest.' : 'Please add room.');
    }
    form.submit(({ checkIn, checkOut, destination }) =>
      search(
        {
          adult_count: guests,
          check_in_date: checkIn,
          check_out_date: checkOut,
          room_count: rooms,
          currency: 'PHP',
          source_market: 'PH',
        },
        destination.country,
      ),
    );
  }

  return (
    <ScreenLayout
      title="Looking for a perfect room?"
      subtitle="Find your dream lodging with our top accommodation picks."
      footer={<Button label="Search Hotels" isLoad={form.busy} onPress={submit} />}
    >
      <Form form={form} editableWhileBusy only={['checkIn', 'checkOut', 'destination']} />
      <Txt role="heading" weight="semibold" color="text12">
        Guest
      </Txt>
      <View style={styles.band}>
        <Txt weight="medium" style={styles.total}>
          Total Guest
        </Txt>
        <Txt size="lead" weight="semibold">
          {guests}
        </Txt>
        <Picture name="user" tint={Colors.text11} />
      </View>
      <Form form={form} editableWhileBusy only={['rooms', 'guests']} />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary2,
  },
  total: { flex: 1 },
});
