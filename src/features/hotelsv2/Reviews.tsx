import type { PropsWithChildren } from 'react';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { nameOf } from '@/shared/stays/rooms';
import { StayCard } from '@/shared/stays/StayCard';
import type { Contact, LeadGuest } from './records';

type People = { contactPerson?: Contact; guestLead?: LeadGuest[] };

export function ReviewLinks({ contactPerson, guestLead }: People) {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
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
  const { goBack } = useStackNavigation();
  return (
    <ScreenLayout title={title} footer={<Button label="Confirm" onPress={goBack} />}>
      {children}
    </ScreenLayout>
  );
}

export function ReviewContactPerson({ contactPerson: person = {} }: People) {
  return (
    <Review title="Contact Person">
      <DetailRows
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
          <DetailRows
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
