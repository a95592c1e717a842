import { Fragment, useState } from 'react';
import countries from '@/assets/countries.json';
import { Button, buttonVariants } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { groupOf } from './passengers';
import type { Booking, PassengerRecord } from './records';
import { saveGroup } from './requests';

function rowsOf(passenger: PassengerRecord, onwardKey?: string): Row[] {
  const { title, firstName, middleName, lastName, dob, nat, ssr = [], docs = [] } = passenger;
  // The first baggage is for the return flight if there is none for the onward flight.
  const directionOf = (key: string, index: number) =>
    key === onwardKey && !index ? 'Onward' : 'Return';
  return [
    ['Title', title],
    ['First Name', firstName],
    middleName !== '' && ['Middle Name', middleName],
    ['Last Name', lastName],
    ['Birthdate', dob],
    ['Nationality', countries.find(({ code }) => code === nat)?.name ?? nat],
    ...ssr.map(({ key, desc }, index): Row => [`${directionOf(key, index)} Baggage`, desc]),
    ...docs.map(({ requirement, number }): Row => [requirement, number]),
  ];
}

const link = { ...buttonVariants.plain, height: 44, fontSize: 14 };

export function ReviewPassengerDetails(booking: Booking) {
  const { passengerInput, contactDetails: contact, repricingResponse } = booking;
  const { navigate, goBack } = useStackNavigation<'FlightsNavigator'>();
  const [isNaming, setNaming] = useState(false);
  const [isSaved, setSaved] = useState(false);
  const proceed = () => navigate('PaymentSummary', booking);

  function save(name: string) {
    if (isSaved) alert('Saving Error', "Passengers' already exist in the data");
    else saveGroup(groupOf(name, passengerInput));
    setSaved(true);
    setNaming(false);
    proceed();
  }

  return (
    <ScreenLayout
      title="Review Passenger Details"
      footer={
        <>
          <Button label="Proceed" onPress={proceed} />
          <Button {...link} label="Edit Passenger Details" onPress={goBack} />
        </>
      }
    >
      <DetailRows
        rows={[
          ['Mobile Number', `+${contact.isdCode}${contact.mobile}`],
          ['Email Address', contact.email],
        ]}
      />
      {passengerInput.map((passenger) => (
        <Fragment key={passenger.pass}>
          <DashedLine />
          <DetailRows
            title={passenger.pass}
            rows={rowsOf(passenger, repricingResponse.baggage?.onward?.[0]?.key)}
          />
        </Fragment>
      ))}
      <Button
        {...link}
        {...buttonVariants.light}
        label="Save Passengers"
        onPress={() => setNaming(true)}
      />
      {isNaming ? <SetPassengerName onSave={save} onClose={() => setNaming(false)} /> : null}
    </ScreenLayout>
  );
}

function SetPassengerName({
  onSave,
  onClose,
}: {
  onSave: (name: string) => void;
  onClose: () => void;
}) {
  const form = useForm([
    {
      key: 'name',
      label: 'Passenger Group Name',
      icon: 'user',
      filter: (text) => Validators.numberWithLettersWithSpace(text).trimStart(),
      clearErrors: 'own',
    },
  ]);
  const save = () => form.submit(({ name }) => onSave(name));
  return (
    <Dialog
      title="Set up your name"
      onClose={onClose}
      buttons={[
        { label: 'Save', onPress: save },
        { label: 'Cancel', onPress: onClose },
      ]}
    >
      <Form form={form} onSubmit={save} />
    </Dialog>
  );
}
