import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { SectionHeading } from '@/shared/stays/CardCarousel';
import { requests } from '../requests';
import { inclusionOf, notesOf, statusOf } from '../rules';
import type { RentalViewProps } from '../viewProps';
import { OwnerForm, photoField, useAddRecord, useEditRecord } from './OwnerForm';

const roomFields = (capacity: string) =>
  [
    { key: 'room_name', label: 'Room Name', icon: 'booking' },
    { key: 'room_quantity', label: capacity, icon: 'code', kind: 'number' },
    { key: 'description', label: 'Details Description', icon: 'booking', required: false },
    { key: 'room_price', label: 'Price per night', icon: 'amount', kind: 'amount' },
    { key: 'services', label: 'Additional Services', icon: 'booking', required: false },
    { key: 'isAvailable', label: 'Room is Available', kind: 'checkbox', required: false },
  ] as const;

const below = { photo: <SectionHeading key="details" title="Details" /> };

export function AddRoom({ property, showView }: RentalViewProps) {
  const form = useForm([photoField, ...roomFields('Room Capacity')]);
  const add = useAddRecord(requests.AddPropertyRoom, 'Room successfully added!', () =>
    showView('ownRooms'),
  );

  const save = () =>
    form.submit(({ photo, description, services, isAvailable, ...values }) =>
      add({
        photo: photo.uri,
        record: {
          ...values,
          room_availability: 1,
          service_fee: '15',
          property_id: property.id,
          room_status: isAvailable ? '1' : '0',
          inclusion: inclusionOf(description, services),
        },
      }),
    );

  return (
    <OwnerForm busy={form.busy} onSave={save}>
      <Form form={form} below={below} />
    </OwnerForm>
  );
}

export function EditRoom(props: RentalViewProps) {
  const { room } = props;
  const form = useForm(
    [{ ...photoField, required: false, current: room.room_image }, ...roomFields('Quantity')],
    {
      room_name: room.room_name,
      room_quantity: String(room.room_quantity ?? ''),
      room_price: String(room.room_price ?? ''),
      isAvailable: statusOf(room) === 'Available',
      ...notesOf(room),
    },
  );
  const edit = useEditRecord(requests.EditRoomHotel, 'room', props);

  const save = () =>
    form.submit(({ photo, description, services, isAvailable, ...values }) =>
      edit({
        photo: photo?.uri,
        record: {
          id: room.id,
          ...values,
          room_availability: values.room_quantity,
          room_image: room.room_image,
          service_fee: room.service_fee,
          room_status: isAvailable ? 1 : 0,
          inclusion: inclusionOf(description, services),
        },
      }),
    );

  return (
    <OwnerForm busy={form.busy} onSave={save}>
      <Form form={form} below={below} />
    </OwnerForm>
  );
}
