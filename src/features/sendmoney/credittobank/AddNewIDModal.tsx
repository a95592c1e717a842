import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { alert } from '@/platform/alert';
import { useNewId } from '@/shared/remittance/approvedId';
import { idFields } from '@/shared/remittance/idFields';
import { bankIdService, type IdHolder } from '@/shared/remittance/idServices';

type Props = { holder: IdHolder; visible: boolean; onClose: () => void };

/** Keeps the typed values while the dialog is closed. */
export function AddNewIDModal({ holder, visible, onClose }: Props) {
  const { types, register } = useNewId(bankIdService);
  const { type, number, expiry, photo } = idFields(
    types.options.filter(({ idtype }) => idtype === 'PRIMARY'),
  );
  const form = useForm([
    type,
    { ...number, filter: undefined },
    { ...expiry, when: undefined, minimumDate: undefined },
    { ...photo, label: 'Attach ID Picture', clearErrors: 'all' },
  ]);

  const submit = () =>
    form.submit(async (id) => {
      const reply = await register(holder, id, { transtype: 'BANK' });
      if (!reply) return;
      onClose();
      if (reply.M) alert('Congratulations', reply.M);
    });

  return (
    <Dialog
      visible={visible}
      title="Add New ID"
      onClose={onClose}
      buttons={[
        { label: 'Submit', primary: true, onPress: submit },
        { label: 'Cancel', onPress: onClose },
      ]}
    >
      <Form form={form} />
      <RefreshFailed lists={[types]} />
    </Dialog>
  );
}
