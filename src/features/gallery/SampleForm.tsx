import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm, validEmail } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { shiftDay, today } from '@/core/dates';
import { Validators } from '@/core/validators';

type Region = { name: string; cities: string[] };

const regions: Region[] = [
  { name: 'Metro Manila', cities: ['Manila', 'Pasig', 'Quezon City'] },
  { name: 'Central Visayas', cities: ['Cebu City', 'Tagbilaran'] },
];

export function SampleForm() {
  const form = useForm([
    [
      { key: 'first', label: 'First Name', filter: Validators.letterOnlyWithSpace },
      { key: 'last', label: 'Last Name', filter: Validators.letterOnlyWithSpace },
    ],
    { key: 'email', label: 'Email Address', kind: 'email', icon: 'email', rules: [validEmail] },
    { key: 'mobile', label: 'Mobile Number', kind: 'mobile' },
    {
      key: 'born',
      label: 'Birthdate',
      kind: 'date',
      maximumDate: shiftDay(today(), { years: -12 }),
    },
    {
      key: 'region',
      label: 'Region',
      kind: 'choice',
      options: regions,
      alsoSet: () => ({ city: undefined }),
    },
    {
      key: 'city',
      label: 'City',
      kind: 'choice',
      options: ({ region }) => (region as Region).cities,
      when: ({ region }) => region !== undefined,
    },
    { key: 'amount', label: 'Amount', kind: 'amount', icon: 'amount' },
  ]);
  const [accepted, setAccepted] = useState<ReturnType<typeof form.validate>>();
  const submit = () => form.submit(setAccepted);
  return (
    <ScreenLayout title="Form" footer={<Button label="Submit" onPress={submit} />}>
      <Form form={form} onSubmit={submit} />
      {accepted && (
        <DetailRows
          title="Accepted"
          rows={[
            ['Name', `${accepted.first} ${accepted.last}`],
            ['Mobile', accepted.mobile],
            ['Born', accepted.born],
            ['Home', `${accepted.city}, ${accepted.region.name}`],
            ['Paid', accepted.amount, 'money'],
          ]}
        />
      )}
    </ScreenLayout>
  );
}
