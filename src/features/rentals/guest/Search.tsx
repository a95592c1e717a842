import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { utcMidnight } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { firstParty, nightsOf, partyCounters, stayDates } from '@/shared/stays/stayFields';
import type { Hub } from '../hub';
import { requests } from '../requests';

const fields = [
  { key: 'location', label: 'Search Location', icon: 'booking' },
  ...stayDates,
  ...partyCounters(0),
] as const;

export function Search({ go }: Hub) {
  const form = useForm(fields, firstParty, { clears: 'none' });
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
      if (reply) go('results', { search, found: recordsIn(reply.data) });
    });

  return (
    <Sheet
      title="Find a perfect place to stay"
      subtitle="Still looking for the perfect accommodation?"
      footer={<Button label="Search" isLoad={form.busy} onPress={submit} />}
    >
      <Form form={form} />
    </Sheet>
  );
}
