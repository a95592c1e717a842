import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { type FieldList, useForm, type Values, validEmail } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { Validators } from '@/core/validators';
import { PassengerForms } from '../PassengerForms';
import { passengerSlots } from '../passengers';
import type { BookingConfig, PricedBooking, WithPassengers } from './booking';
import { firstFields, lastFields, passengerOf } from './passengerRecords';

export function PassengerDetails({
  config,
  allInfo,
}: {
  config: BookingConfig;
  allInfo: PricedBooking;
}) {
  const { navigate } = useUntypedNavigation();
  const slots = passengerSlots({ ...allInfo.param, senior: Boolean(allInfo.param.senior) });
  const people = slots.map(({ type, heading }) => ({
    heading,
    fields: [
      ...firstFields(type, config.adultAges),
      ...(config.moreFields?.(allInfo) ?? []),
      ...lastFields(type, allInfo),
    ] as FieldList,
  }));

  function onNext(entered: readonly Values[]) {
    const passengerDetails = slots.map((slot, index) => passengerOf(slot, entered[index]));
    navigate('ReviewPassenger', { allInfo: { ...allInfo, passengerDetails } });
  }

  return (
    <PassengerForms
      title="Input Passenger Details"
      people={people}
      idKey="seniorFile"
      onNext={onNext}
    />
  );
}

const invalidMobile = 'Invalid mobile number.';

const contactFields = [
  {
    key: 'mobileno',
    label: 'Mobile Number',
    kind: 'mobile',
    required: invalidMobile,
    rules: [(digits: string) => digits.length !== 10 && invalidMobile],
  },
  {
    key: 'emailaddress',
    label: 'Email Address',
    kind: 'email',
    icon: 'email',
    rules: [validEmail],
  },
  { key: 'street', label: 'Street', icon: 'street', filter: Validators.numberWithLettersWithSpace },
  { key: 'city', label: 'City', icon: 'city', filter: Validators.letterOnlyWithSpace },
  { key: 'zipcode', label: 'Zip Code', kind: 'number', icon: 'code' },
] as const;

export function OtherPassengerDetails({ allInfo }: { allInfo: WithPassengers }) {
  const { navigate } = useUntypedNavigation();
  const form = useForm(contactFields);
  const save = () =>
    form.submit((OtherInfo) =>
      navigate('ReviewContactDetails', { allInfo: { ...allInfo, OtherInfo } }),
    );
  const delivery = (
    <Txt key="delivery" role="heading" size="heading" weight="semibold" color="text12" center>
      Delivery Details
    </Txt>
  );
  return (
    <ScreenLayout title="Contact Details" footer={<Button label="Save" onPress={save} />}>
      <Form form={form} onSubmit={save} below={{ emailaddress: delivery }} />
    </ScreenLayout>
  );
}
