import type { ReactNode } from 'react';
import { Button } from '@/components/basics/Button';
import { Sheet } from '@/components/page/Sheet';
import { LeaveButton } from '@/components/payment/Checkout';
import type { JsonReply } from '@/core/api/jsonApi';
import { useStack } from '@/core/navigation/hooks';
import type { Saving } from '@/core/requests/senders';
import type { Request } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import type { Hub } from '../hub';

export const photoField = { key: 'photo', label: 'Upload Image', kind: 'photo' } as const;

type Props = { busy: boolean; onSave: () => void; children: ReactNode };

/** The page of the four forms. */
export function OwnerForm({ busy, onSave, children }: Props) {
  const { goBack } = useStack();
  return (
    <Sheet
      footer={
        <>
          <Button label="Save" isLoad={busy} onPress={onSave} />
          <LeaveButton disabled={busy} onPress={goBack} />
        </>
      }
    >
      {children}
    </Sheet>
  );
}

/** An owner who has left the form meanwhile hears of it, and stays where they are. */
export function useAdding(row: Request<Saving, JsonReply>, message: string, toList: () => void) {
  const { send } = useRequest(row);
  const isMounted = useIsMounted();
  return async (saving: Saving) => {
    if (!(await send(saving))) return;
    const onPress = () => isMounted() && toList();
    alert('Information', message, [{ text: 'Okay', onPress }], { dismissable: false });
  };
}

export function useEditing<Key extends 'property' | 'room'>(
  row: Request<Saving, JsonReply<Hub[Key]>>,
  key: Key,
  { go, renew }: Hub,
) {
  const { send } = useRequest(row);
  const isMounted = useIsMounted();
  return async (saving: Saving) => {
    const reply = await send(saving);
    if (reply?.data) renew(key, reply.data);
    if (reply && isMounted()) go(key === 'room' ? 'ownRoom' : 'ownProperty');
  };
}
