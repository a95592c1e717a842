import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { InfoBox } from '@/components/basics/InfoBox';
import { DetailRows } from '@/components/lists/DetailRows';
import { type AfterPayment, toScreen } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useRequestState } from '@/core/requests/useRequest';
import type { PlacedOrder } from '../gateway';
import { completeBooking, showCourierError } from '../orders';
import { requests } from '../requests';
import { findSavedOrder, findUnrecordedRider } from '../savedOrders';
import { useCancellation } from '../useCancellation';

/**
 * After a booking, opens the rider's tracking page. If Corvane's server may have no record of the
 * booking, opens "Courier" instead, where the member can complete or cancel it.
 */
export function toRider({ courier, orderid, trackUrl }: PlacedOrder): AfterPayment {
  const title = 'Courier Booking';
  const message = `Your rider is booked. Order ID: ${orderid}`;
  return findUnrecordedRider()
    ? toScreen('Courier', undefined, { title, message: `${message}. ${unrecorded}` })
    : toScreen('WebView', { courier, orderid, trackUrl }, { title, message });
}

const unrecorded = 'Your booking may not be complete yet. Please complete or cancel it.';

type Props = {
  rider: PlacedOrder;
  /** The order form, shown once the member has paid for this booking or cancelled it. */
  children: ReactNode;
};

/**
 * Asks the member to complete or cancel a booking: its rider is coming, but Corvane's server may
 * have no record of it.
 */
export function BookedRider({ rider, children }: Props) {
  const { courier, orderid, amount, from, to } = rider;
  const cancellation = useCancellation();
  const { isLoad } = useRequestState(requests.addTransaction);
  const payment = usePayment({
    description: describePayment('Courier', amount),
    disabled: cancellation.busy || isLoad,
    pay: ({ transpass }, { send }) => completeBooking(rider, transpass, send),
    onError: showCourierError,
    onSuccess: toRider,
  });

  const isMissing = useSelector(() => findSavedOrder(orderid).rider);
  if (!isMissing && !payment.busy && !cancellation.busy) return children;

  const cancel = {
    label: 'Cancel Booking',
    onPress: () => cancellation.confirm(courier, orderid),
  };
  return (
    <Checkout payment={payment} label="Proceed" leave={isLoad ? undefined : cancel}>
      <InfoBox title="Your rider is booked">{unrecorded}</InfoBox>
      <DetailRows
        rows={[
          ['Courier', courier],
          ['Order ID', orderid],
          ['Pickup Location', from],
          ['Dropoff Location', to],
        ]}
      />
      <FeePanel fees={[]} total={amount} />
    </Checkout>
  );
}
