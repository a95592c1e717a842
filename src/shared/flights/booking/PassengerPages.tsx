import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { type FieldList, useForm, type Values, validEmail } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { useNavigator } from '@/core/navigation/byName';
import { Validators } from '@/core/validators';
import { PassengerForms } from '../PassengerForms';
import { slotsOf } from '../passengers';
import type { BookingConfig, Priced, WithPassengers } from './booking';
import { firstFields, lastFields, passengerOf } from './passengerRecords';

export function PassengerDetails({ config, allInfo }: { config: BookingConfig; allInfo: Priced }) {
  const { navigate } = useNavigator();
  const slots = slotsOf({ ...allInfo.param, senior: Boolean(allInfo.param.senior) });
  const people = slots.map(({ type, heading }) => ({
    heading,
    fields: [
      ...firstFields(type, config.adultAges),
      ...(config.moreFields?.(allInfo) ?? []),
      ...lastFields(type, allInfo),
    ] as FieldList,
  }));

  function onNext(entered: readonly Values[]) {
    const passengerDetails = slots.map((slot, place) => passengerOf(slot, entered[place]));
    navigate('ReviewPassenger', { allInfo: { ...allInfo, passengerDetails } });
  }

  return (
    <PassengerForms
      title="Input Passenger Details"
      people={people}
      clears={(changes) => 'seniorFile' in (changes as Values)}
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
  const { navigate } = useNavigator();
  const form = useForm(contactFields, {}, { clears: 'none' });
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
    <Sheet title="Contact Details" footer={<Button label="Save" onPress={save} />}>
      <Form form={form} onSubmit={save} below={{ emailaddress: delivery }} />
    </Sheet>
  );
}
