import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { utcMidnight } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { defaultGuests, guestCounters, nightsOf, stayDates } from '@/shared/stays/stayFields';
import { requests } from '../requests';
import type { RentalViewProps } from '../viewProps';

const fields = [
  { key: 'location', label: 'Search Location', icon: 'booking' },
  ...stayDates,
  ...guestCounters(0),
] as const;

export function Search({ showView }: RentalViewProps) {
  const form = useForm(fields, defaultGuests);
  const { send } = useRequest(requests.SearchHotels);

  const submit = () =>
    form.submit(async ({ location, checkIn, checkOut, adult, children }) => {
      const search = {
        property_location: location,
        occupancy_count: adult + children,
        checkIn,
        checkOut,
        adult,
        children,
        totalDays: nightsOf({ checkIn, checkOut }),
      };
      const reply = await send({
        ...search,
        checkIn: utcMidnight(checkIn),
        checkOut: utcMidnight(checkOut),
      });
      if (reply) showView('results', { search, found: recordsIn(reply.data) });
    });

  return (
    <ScreenLayout
      title="Find a perfect place to stay"
      subtitle="Still looking for the perfect accommodation?"
      footer={<Button label="Search" isLoad={form.busy} onPress={submit} />}
    >
      <Form form={form} />
    </ScreenLayout>
  );
}
