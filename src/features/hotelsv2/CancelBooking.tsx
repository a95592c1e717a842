/*
 * Offers a button that cancels a booking after a confirmation dialog. The dialog contains the
 * payment form, and both "Okay" and submitting the form call `payment.start`. When the hook then
 * calls `pay`, the dialog closes, the request goes out and its result is turned into a reply or an
 * error. The open state of the dialog also decides whether the loading cover may show.
 */
import { useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Dialog } from '@/components/dialogs/Dialog';
import { Loading } from '@/components/dialogs/Loading';
import { Form } from '@/components/form/Form';
import { stayOnPage } from '@/components/payment/afterPayment';
import { usePayment } from '@/components/payment/usePayment';
import { Colors } from '@/core/colors';
import { joinWords } from '@/core/text';
import { alert } from '@/platform/alert';
import type { HotelsV2TransactionRecord } from './records';
import { isCancelled, notCancelled, requests } from './requests';

/**
 * Compared with the error message character for character, so it must match the server's wording
 * exactly; otherwise the original message passes through.
 */
const notConfirmed = "Only bookings in the 'bkg-cf' state can be cancelled.";

const done = { title: 'Success', message: 'Booking cancellation success.' };

export function CancelBooking({ booking_id, trackno }: HotelsV2TransactionRecord) {
  const [isDialogOpen, setDialogOpen] = useState(false);

  const payment = usePayment({
    description: joinWords('Cancellation of', trackno),
    async pay({ transpass }, { send }) {
      // Closes first, because the loading cover waits for `isDialogOpen` to be false. With the
      // dialog left open, no cover would show during the request.
      setDialogOpen(false);
      const { reply, error } = await send(requests.PostCancel, { booking_id, transpass });
      // A reply alone does not prove success: `isCancelled` must agree, or the reply is turned
      // into an error and `onSuccess` is not the outcome.
      if (reply && !isCancelled(reply)) return { error: { message: notCancelled } };
      // Rewords the one known message; other errors and the successful reply go on unchanged.
      return error?.message === notConfirmed
        ? { error: { message: 'Only success bookings can be cancelled' } }
        : { reply, error };
    },
    onSuccess: () => stayOnPage(done, () => alert(done.title, done.message)),
  });

  function close() {
    setDialogOpen(false);
    // Clears old errors, so that they are gone when the dialog is opened again.
    payment.form.setErrors({});
  }

  return (
    <>
      <Button
        {...buttonVariants.compact}
        label="Cancel Booking"
        backgroundColor={Colors.blush}
        textColor={Colors.red1}
        onPress={() => setDialogOpen(true)}
      />
      <Loading isLoading={payment.busy && !isDialogOpen} />
      <Dialog
        visible={isDialogOpen}
        title="Cancel Booking"
        message="Are you sure you want to cancel this booking?"
        onClose={close}
        buttons={[
          { label: 'Okay', onPress: payment.start },
          { label: 'Close', onPress: close },
        ]}
      >
        <Form form={payment.form} onSubmit={payment.start} />
      </Dialog>
    </>
  );
}
