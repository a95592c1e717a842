import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { stayOnPage } from '@/components/payment/afterPayment';
import { usePayment } from '@/components/payment/usePayment';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { receiptAddress } from '@/shared/flights/requests';
import { TicketQuestion } from '@/shared/flights/tickets/TicketQuestion';
import { TicketView } from '@/shared/flights/tickets/TicketView';
import { type IssuedTicket, statusChecked } from '@/shared/flights/tickets/tickets';
import { requests } from './requests';
import { actionOf, hasDeparted, rebookingSearch } from './rules';
import { useFareSearch } from './Search';

const incomplete = 'Incomplete data, Please click search new flight again.';

export function ViewTicket({ item }: { item: IssuedTicket }) {
  const { goBack } = useStackNavigation();
  const isMounted = useIsMounted();
  const [isDialogOpen, setDialogOpen] = useState(false);
  const { press } = useOnePress();
  const status = useRequest(requests.CheckStatus);
  const fares = useFareSearch();
  const action = actionOf(item);
  const close = () => setDialogOpen(false);

  /** Closes the screen after the message, because the ticket shown is out of date. */
  function showMessageAndLeave(message: string) {
    close();
    const leave = () => isMounted() && goBack();
    alert('Information', message, [{ text: 'Close', onPress: leave }]);
  }

  const rebooking = usePayment({
    description: `Rebooking of ${item.tn}`,
    pay: ({ transpass }, { send }) =>
      send(requests.DomesticProceedRebookingV1, { bookingrequestid: item.tn, transpass }),
    onSuccess({ M }) {
      const message = messageOr(M, 'Your rebooking was accepted.');
      return stayOnPage({ title: 'Information', message }, () => showMessageAndLeave(message));
    },
    onError(error) {
      close();
      showError(error);
    },
  });

  async function checkStatus() {
    const reply = await status.send({ requestid: item.tn });
    if (reply) showMessageAndLeave(messageOr(reply.M, statusChecked));
  }

  async function onSelect() {
    rebooking.form.reset();
    if (action !== 'Search New Flight') return setDialogOpen(true);
    if (hasDeparted(item.onward)) return alert('Error', 'Date of flight is not available.');
    const error = await fares.search(rebookingSearch(item));
    if (error) showError(error.message === 'INCOMPLETE DATA' ? incomplete : error);
  }

  const busy = status.busy || fares.busy;
  const openReceipt = () => openLink(receiptAddress('domestic', item.tn));
  return (
    <TicketView item={item} busy={busy}>
      <Button
        label={action}
        isLoad={busy || rebooking.busy}
        onPress={() => press(action, onSelect)}
      />
      {isDialogOpen && action === 'Booking Receipt' ? (
        <TicketQuestion about="receipt" onOkay={openReceipt} onClose={close} />
      ) : null}
      {isDialogOpen && action === 'Check Status' ? (
        <TicketQuestion about="status" onOkay={checkStatus} onClose={close} />
      ) : null}
      <Dialog
        visible={isDialogOpen && action === 'Rebook'}
        title="Confirm Rebooking"
        onClose={close}
        buttons={[
          { label: 'Confirm', primary: true, onPress: rebooking.start },
          { label: 'Cancel', onPress: close },
        ]}
      >
        {(pressButton) => <Form form={rebooking.form} onSubmit={() => pressButton('Confirm')} />}
      </Dialog>
    </TicketView>
  );
}
