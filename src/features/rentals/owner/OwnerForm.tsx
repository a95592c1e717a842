import type { ReactNode } from 'react';
import { Button } from '@/components/basics/Button';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import type { JsonReply } from '@/core/api/jsonApi';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { RecordWithPhoto } from '@/core/requests/senders';
import type { RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import type { RentalViewProps } from '../viewProps';

export const photoField = { key: 'photo', label: 'Upload Image', kind: 'photo' } as const;

type Props = { busy: boolean; onSave: () => void; children: ReactNode };

export function OwnerForm({ busy, onSave, children }: Props) {
  const { goBack } = useStackNavigation();
  return (
    <ScreenLayout
      footer={
        <>
          <Button label="Save" isLoad={busy} onPress={onSave} />
          <LeaveButton disabled={busy} onPress={goBack} />
        </>
      }
    >
      {children}
    </ScreenLayout>
  );
}

export function useAddRecord(
  definition: RequestDefinition<RecordWithPhoto, JsonReply>,
  message: string,
  showList: () => void,
) {
  const { send } = useRequest(definition);
  const isMounted = useIsMounted();
  return async (record: RecordWithPhoto) => {
    if (!(await send(record))) return;
    const onPress = () => isMounted() && showList();
    alert('Information', message, [{ text: 'Okay', onPress }], { dismissable: false });
  };
}

export function useEditRecord<Key extends 'property' | 'room'>(
  definition: RequestDefinition<RecordWithPhoto, JsonReply<RentalViewProps[Key]>>,
  key: Key,
  { showView, updateRecord }: RentalViewProps,
) {
  const { send } = useRequest(definition);
  const isMounted = useIsMounted();
  return async (record: RecordWithPhoto) => {
    const reply = await send(record);
    if (reply?.data) updateRecord(key, reply.data);
    if (reply && isMounted()) showView(key === 'room' ? 'ownRoom' : 'ownProperty');
  };
}
