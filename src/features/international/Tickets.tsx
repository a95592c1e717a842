/*
 * Lists the issued international tickets and lets the user act on one. Pressing a row only marks
 * it; the Select button then opens a question that depends on the ticket's BS. "To Deliver" offers
 * the receipt, and any other value offers a status check, after which the list is fetched again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { alert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { receiptAddress } from '@/shared/flights/requests';
import { IssuedTickets, Line, TicketCard, totalOf } from '@/shared/flights/tickets/IssuedTickets';
import { TicketQuestion } from '@/shared/flights/tickets/TicketQuestion';
import {
  type IssuedTicket,
  statusChecked,
  statusOf,
  ticketTabs,
} from '@/shared/flights/tickets/tickets';
import { requests } from './requests';
import { departureOf, lastPassengerOf, latestFirst } from './rules';

/**
 * Removes the tab titled "Rebooked" from the shared set, so this list does not offer it.
 */
const tabs = ticketTabs.filter(({ title }) => title !== 'Rebooked');

export function InternationalIssueTicket() {
  const history = useQuery(requests.FetchIssueTicket);
  const status = useRequest(requests.CheckStatus);
  // Keeps the number instead of the ticket, so the choice still finds its row after the list is
  // fetched again.
  const [selectedNumber, setSelectedNumber] = useState<string>();
  // Holds the ticket the question is about; undefined means that no dialog is shown.
  const [dialogTicket, setDialogTicket] = useState<IssuedTicket>();
  const tickets = latestFirst(recordsIn(history.reply?.record));
  // Without the undefined check, a ticket that lacks a tn would count as chosen before anything
  // was pressed.
  const isChosen = ({ tn }: IssuedTicket) => selectedNumber !== undefined && tn === selectedNumber;

  // Looks the number up in the current list, so the user is also asked to select when the chosen
  // ticket is no longer there.
  function onSelect() {
    const ticket = tickets.find(isChosen);
    if (ticket) setDialogTicket(ticket);
    else alert('Notice', 'Please select transaction number');
  }

  // When no reply comes, the selection and the list stay as they were, so the user can try again.
  // After a reply the selection is cleared and the list reloaded, because the check may have
  // changed the ticket's status. The notice shows the server's text M, with statusChecked as the
  // fallback.
  async function confirm(requestid: string) {
    const confirmed = await status.send({ requestid });
    if (!confirmed) return;
    setSelectedNumber(undefined);
    history.refetch();
    alert('Information', messageOr(confirmed.M, statusChecked), [{ text: 'Close' }]);
  }

  const close = () => setDialogTicket(undefined);
  return (
    <>
      <IssuedTickets
        tickets={tickets}
        query={history}
        tabs={tabs}
        renderRow={(ticket) => (
          <InternationalTicketItem ticket={ticket} chosen={isChosen(ticket)} />
        )}
        isSelected={isChosen}
        onPress={({ tn }) => setSelectedNumber(tn)}
        footer={<Button label="Select" isLoad={status.busy} onPress={onSelect} />}
      />
      {!dialogTicket ? null : dialogTicket.BS === 'To Deliver' ? (
        <TicketQuestion
          about="receipt"
          onOkay={() => openLink(receiptAddress('international', dialogTicket.tn))}
          onClose={close}
        />
      ) : (
        <TicketQuestion about="status" onOkay={() => confirm(dialogTicket.tn)} onClose={close} />
      )}
    </>
  );
}

/**
 * Keeps the colors of statusOf for red texts and for "POSTED" tickets, and paints all others
 * green. A "To Deliver" ticket therefore gets the green badge unless statusOf gives it red1.
 */
function badgeOf(ticket: IssuedTicket) {
  const { textColor, backgroundColor } = statusOf(ticket);
  const hasOwnColors = textColor === 'red1' || ticket.BS === 'POSTED';
  return hasOwnColors
    ? { borderColor: Colors[textColor], backgroundColor: Colors[backgroundColor] }
    : { borderColor: Colors.green03, backgroundColor: Colors.green05 };
}

/**
 * A ticket without a BS gets no badge, and "POSTED" is worded as "Verify Status", since selecting
 * such a ticket leads to the status check. A missing PNR shows as dashes.
 */
function InternationalTicketItem({ ticket, chosen }: { ticket: IssuedTicket; chosen: boolean }) {
  const { tn, BS, PNR } = ticket;
  return (
    <TicketCard selected={chosen}>
      <View style={styles.title}>
        <View style={styles.dot} />
        <Txt weight="semibold" color="text12" style={styles.number}>
          {tn}
        </Txt>
        {BS ? (
          <View style={[styles.badge, badgeOf(ticket)]}>
            <Txt size="small" weight="medium">
              {BS === 'POSTED' ? 'Verify Status' : BS}
            </Txt>
          </View>
        ) : null}
      </View>
      <DashedLine />
      <Line label="PNR #">{PNR || '---'}</Line>
      <Line label="Transaction Number">{tn}</Line>
      <Line label="Passenger Name">{lastPassengerOf(ticket)}</Line>
      <Line label="Date">{departureOf(ticket)}</Line>
      <Line label="Total Fee">{totalOf(ticket)}</Line>
    </TicketCard>
  );
}

/**
 * With flex and a minWidth of 0 the number can shrink, so a long one does not push the badge out
 * of the row.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 4 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.blue1 },
  number: { flex: 1, minWidth: 0 },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderWidth: 1.5,
    borderStyle: 'dotted',
    borderRadius: 12,
  },
});
