import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { IssuedTickets, TicketItem } from '@/shared/flights/tickets/IssuedTickets';
import { type IssuedTicket, isRepriced, ticketTabs } from '@/shared/flights/tickets/tickets';
import { requests, selectTicketChanges } from './requests';

export function DomesticIssueTicket() {
  const { navigate } = useStackNavigation<'DomesticNavigator'>();
  const history = useQuery(requests.FetcIssueTicket);
  const changes = useSelector(selectTicketChanges);
  const [seenChanges, setSeenChanges] = useState(changes);
  if (seenChanges !== changes) {
    setSeenChanges(changes);
    history.refetch();
  }
  return (
    <IssuedTickets
      white
      tickets={recordsIn(history.reply?.record).reverse()}
      query={history}
      tabs={ticketTabs}
      renderRow={(ticket) => (
        <TicketItem ticket={ticket}>
          {isRepriced(ticket) ? <Remarks {...ticket} /> : null}
        </TicketItem>
      )}
      onPress={(item) => navigate('ViewTicket', { item })}
    />
  );
}

function Remarks({ BS, rebookingTrial }: IssuedTicket) {
  const closed =
    (BS === 'REBOOK' && 'Rebooking is still in process.') ||
    (rebookingTrial === '0' && 'REBOOKING EXCEED LIMIT');
  return (
    <Txt size="small" center style={styles.remarks}>
      {`Remarks: ${closed || 'The flight fee has been repriced and is now open for '}`}
      {closed ? null : (
        <Txt size="small" color="blue1" underlined>
          rebooking.
        </Txt>
      )}
    </Txt>
  );
}

const styles = StyleSheet.create({
  remarks: {
    overflow: 'hidden',
    padding: 8,
    borderRadius: 10,
    backgroundColor: Colors.bg9,
    fontStyle: 'italic',
  },
});
