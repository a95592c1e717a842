import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { type FormGroup, useFormGroup, useFormInGroup } from '@/components/form/formGroup';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { shiftDay, today } from '@/core/dates';
import { alert } from '@/platform/alert';

const rooms = [
  { id: 1, name: 'Deluxe', detail: 'Garden view' },
  { id: 2, name: 'Deluxe', detail: 'Sea view' },
];

type Person = { name: string };

export function Stay() {
  const stay = useForm(
    [
      [
        {
          key: 'from',
          label: 'Check-In',
          kind: 'date',
          format: 'YYYY/MM/DD',
          minimumDate: today(),
          alsoSet: () => ({ to: '' }),
        },
        {
          key: 'to',
          label: 'Check-Out',
          kind: 'date',
          format: 'YYYY/MM/DD',
          required: 'Please pick the last day.',
          minimumDate: ({ from }) => shiftDay((from as string) || today(), { days: 1 }),
        },
      ],
      { key: 'room', label: 'Room', kind: 'choice', options: rooms },
      { key: 'guests', label: 'Guests', detail: 'Up to three', kind: 'counter', min: 1, max: 3 },
    ],
    { from: today() },
    { errorAlert: { title: 'Notice' } },
  );
  const guests = useFormGroup<Person>();
  const indexes = Array.from({ length: stay.values.guests }, (_, index) => index);

  function book() {
    const checked = stay.validate();
    const names = checked && guests.validate()?.map(({ name }) => name);
    if (names)
      alert('Booked', `Room ${checked.room.id} until ${checked.to} for ${names.join(', ')}`);
  }

  return (
    <ScreenLayout title="Stay" footer={<Button label="Book" onPress={book} />}>
      <Form form={stay} />
      {indexes.map((index) => (
        <Guest key={index} group={guests} index={index} />
      ))}
    </ScreenLayout>
  );
}

function Guest({ group, index }: { group: FormGroup<Person>; index: number }) {
  const form = useForm([{ key: 'name', label: `Guest ${index + 1}` }]);
  useFormInGroup(group, index, form);
  return <Form form={form} />;
}
