/*
 * Words the two confirmations of a ticket's actions and runs the chosen action once the member
 * agrees.
 */
import { Dialog } from '@/components/dialogs/Dialog';

const questions = {
  receipt: { title: 'Booking Receipt', message: 'The link will be opened in your browser.' },
  status: { title: 'Confirm Booking', message: 'Are you sure you want to confirm this booking?' },
};

type Props = { about: keyof typeof questions; onOkay: () => unknown; onClose: () => void };

/** Asks before a ticket's receipt is opened or its status is checked. */
export function TicketQuestion({ about, onOkay, onClose }: Props) {
  function confirm() {
    // The question closes before the action starts, so this call cannot close something that
    // onOkay opens. The action's result goes back to the button.
    onClose();
    return onOkay();
  }
  return (
    <Dialog
      {...questions[about]}
      onClose={onClose}
      buttons={[
        { label: 'Okay', onPress: confirm },
        { label: 'Close', onPress: onClose },
      ]}
    />
  );
}
