/*
 * Presents a booking as pending, with its trip, its price and, on request, its booked flights. The
 * trip, itinerary key and total arrive as props, while the flights come from a query made with
 * that key and the tracking number. One expanded flag switches between a single leg built from the
 * search and one block per fetched flight, and also decides whether the download button is
 * offered. Journey times come from the chosen journeys, not from the fetched flights, so the two
 * sources are joined by each flight's direction.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from '@/components/basics/DashedLine';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { Receipt } from '@/components/payment/Receipt';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatDate } from '@/core/dates';
import { useQuery } from '@/core/requests/useRequest';
import { Airplane, Leg } from '@/shared/flights/Leg';
import { keyOf } from './Itinerary';
import type { Booking, FlightEnd, FlightSegment } from './records';
import { requests } from './requests';
import { convertMinutes, passengerBreakdown } from './rules';

/**
 * The message names the link that TicketLogsLink draws, so its wording has to change together with
 * that link's label.
 */
export const pending = {
  title: 'Booking Pending',
  message: 'Please check E-Ticket Logs at the upper right portion of the Flights module.',
};

type Props = Booking & { itinKey: string; trackingno?: string; totalAmount: number };

export function BookingReceipt(props: Props) {
  const { type, searchDetails, onwardFlight, returnFlight, itinKey, trackingno } = props;
  const { origin, destination, leavedate, returndate } = searchDetails;
  const [expanded, setExpanded] = useState(false);
  // The receipt is drawn from the props without waiting for this reply, which only feeds the
  // expanded view. While there are no flights, the "View More" link stays hidden.
  const { reply } = useQuery(requests.BookingDetails, {
    body: { data: { fmn: itinKey }, trackingNo: trackingno },
    silent: true,
  });
  const flights = recordsIn(reply?.data.items?.flights);
  const onwardInfo = onwardFlight.journeyInfo?.[0];
  // Without a separate return journey, the second info entry of the onward journey describes the
  // way back. On a one-way trip with a single entry this is undefined, and no flight should then
  // be marked as a return.
  const returnInfo = returnFlight ? returnFlight.journeyInfo?.[0] : onwardFlight.journeyInfo?.[1];

  return (
    <Receipt
      headline={pending.title}
      subtitle={pending.message}
      time={false}
      buttons={expanded ? [] : ['Download Receipt']}
    >
      <View style={styles.itinerary}>
        <DashedLine />
        {expanded ? (
          flights.map((flight) => (
            <BookedFlight
              key={keyOf(flight)}
              {...flight}
              minutes={(flight.isReturn ? returnInfo : onwardInfo)?.journeyTime}
            />
          ))
        ) : (
          <Leg
            from={{ code: origin, below: leavedate }}
            to={{ code: destination, below: returndate }}
          />
        )}
        {flights.length > 0 ? (
          <Txt
            role="link"
            size={13}
            weight="medium"
            center
            underlined
            style={styles.link}
            onPress={() => setExpanded(!expanded)}
          >
            {expanded ? 'View Less' : 'View More'}
          </Txt>
        ) : null}
      </View>
      <DetailRows
        rows={[
          ['Passenger', passengerBreakdown(searchDetails)],
          ['Itinerary Key', itinKey],
          ['Flight Type', type === '1' ? 'One-Way' : 'Round Trip'],
          ['Total Amount', props.totalAmount, 'money'],
        ]}
      />
    </Receipt>
  );
}

/**
 * Builds the code and the multi-line text for one end of a leg. Both "Terminal 3" and "3" come out
 * as "Terminal: 3", and String() lets a numeric terminal through the replace. The default argument
 * covers a flight that lacks this end altogether.
 */
const endOf = ({ code, name = '', terminal = '', time }: FlightEnd = {}) => ({
  code,
  below: [
    name,
    // Some values of `terminal` already begin with "Terminal".
    `Terminal: ${String(terminal).replace(/^Terminal /i, '')}`,
    formatDate(time, 'MMM DD, YYYY'),
    formatDate(time, 'h:mm A'),
  ].join('\n'),
});

function BookedFlight(flight: FlightSegment & { minutes?: number }) {
  const { isReturn, flightNo = '', depDetail, arrDetail, minutes } = flight;
  // The minutes belong to the whole direction, so two connecting flights of the same direction
  // show the same journey time. If there is no time to show, the label is left out too.
  const time = convertMinutes(minutes);
  return (
    <View style={styles.flight}>
      <Txt weight="semibold" color="text12">
        {isReturn ? 'Return Flight' : 'Onward Flight'}
      </Txt>
      <View style={styles.facts}>
        <Txt size="small">{time && `Journey Time: ${time}`}</Txt>
        <Txt size="small">{`Flight No. ${flightNo}`}</Txt>
      </View>
      <Leg from={endOf(depDetail)} to={endOf(arrDetail)} between={<Airplane />} />
    </View>
  );
}

const styles = StyleSheet.create({
  itinerary: { gap: 12 },
  link: { paddingVertical: 6 },
  flight: { gap: 4, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: Colors.border1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
