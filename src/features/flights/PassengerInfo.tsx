import { DashedLine } from '@/components/basics/DashedLine';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm, validEmail } from '@/components/form/useForm';
import type { MobileDetails } from '@/core/mobile';
import { useStackNavigation } from '@/core/navigation/hooks';
import { PassengerForms } from '@/shared/flights/PassengerForms';
import { passengerSlots } from '@/shared/flights/passengers';
import { type PassengerValues, passengerFields, passengerRecord, savedValues } from './passengers';
import type { RepricedFlights } from './records';

const tenDigits = ({ prefix, mobile }: MobileDetails) =>
  prefix === '+63' && mobile.length !== 10 && 'Please enter 10-digit mobile number';

export function PassengerInfo(priced: RepricedFlights) {
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  const slots = passengerSlots(priced.searchDetails);
  const contact = useForm(
    [
      { key: 'phone', label: 'Mobile Number', kind: 'phone', rules: [tenDigits] },
      { key: 'email', label: 'Email', kind: 'email', icon: 'email', rules: [validEmail] },
    ],
    {},
    { clearErrors: 'own' },
  );

  function onSave(values: readonly PassengerValues[]) {
    const { phone, email } = contact.values;
    navigate('ReviewPassenger', {
      ...priced,
      passengerInput: slots.map((slot, index) => passengerRecord(slot, values[index])),
      contactDetails: { mobile: phone.mobile, isdCode: phone.prefix.slice(1), email },
    });
  }

  return (
    <PassengerForms
      title="Input Passenger Details"
      people={slots.map((slot) => ({
        heading: slot.heading,
        fields: passengerFields(slot.type, priced),
        initial: savedValues(slot, priced.selectedSavedPass?.data),
      }))}
      clearErrors="own"
      idKey="proof"
      otherForm={contact}
      onNext={onSave}
    >
      <Txt role="heading" weight="semibold" color="text12">
        Contact Details
      </Txt>
      <Form form={contact} />
      <DashedLine />
    </PassengerForms>
  );
}
