import type { PropsWithChildren } from 'react';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { useStack } from '@/core/navigation/hooks';
import { nameOf } from '@/shared/stays/rooms';
import { StayCard } from '@/shared/stays/StayCard';
import type { Contact, LeadGuest } from './records';

type People = { contactPerson?: Contact; guestLead?: LeadGuest[] };

export function ReviewLinks({ contactPerson, guestLead }: People) {
  const { navigate } = useStack<'Hotelsv2Navigator'>();
  const links = [
    ['View Contact Person Details >', () => navigate('ReviewContactPerson', { contactPerson })],
    ['View Room Lead Guest(s) >', () => navigate('ReviewRoomLead', { guestLead })],
  ] as const;
  return links.map(([label, open]) => (
    <Txt key={label} role="link" weight="medium" color="blue1" onPress={open}>
      {label}
    </Txt>
  ));
}

function Review({ title, children }: PropsWithChildren<{ title: string }>) {
  const { goBack } = useStack();
  return (
    <Sheet title={title} footer={<Button label="Confirm" onPress={goBack} />}>
      {children}
    </Sheet>
  );
}

export function ReviewContactPerson({ contactPerson: person = {} }: People) {
  return (
    <Review title="Contact Person">
      <Rows
        rows={[
          ['Salutation', person.salutation],
          ['Name', nameOf(person)],
          ['Email', person.email],
          ['City', person.city],
          ['State', person.state],
          ['Street', person.street],
          ['Postal Code', person.postal_code],
          ['Country', person.country],
          ['Nationality', person.nationality],
          ['Contact Number', person.contact_no],
        ]}
      />
    </Review>
  );
}

export function ReviewRoomLead({ guestLead }: People) {
  return (
    <Review title="Room Lead Guest(s)">
      {recordsIn(guestLead).map((guest, room) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one guest may lead two rooms
        <StayCard key={room}>
          <Rows
            rows={[
              ['Name', nameOf(guest)],
              ['Nationality', guest.nationality],
              guest.remarks !== '' && ['Remarks', guest.remarks],
            ]}
          />
        </StayCard>
      ))}
    </Review>
  );
}
