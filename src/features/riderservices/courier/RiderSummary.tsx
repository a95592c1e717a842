import { type Row, Rows } from '@/components/lists/Rows';
import { Checkout } from '@/components/payment/Checkout';
import { toScreen } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { showError } from '@/core/errors';
import { priced } from '@/core/money';
import { type CourierOrder, wholePesos } from '../gateway';
import { bookCourier, type GatewayError, showGatewayError } from '../orders';

export function RiderSummary({
  courier,
  item,
  pickupLocation = [],
  dropoffData = [],
}: CourierOrder) {
  const order = { courier, item, pickupLocation, dropoffData };
  const { payment_amount: price, vehicle_type_id: vehicle } = item.order ?? {};

  const payment = usePayment({
    what: priced('Courier', price),
    pay: ({ transpass }, { step }) => bookCourier(order, transpass, step),
    onError: (error: GatewayError) =>
      error.description ? showGatewayError(error) : showError(error),
    end: ({ orderid, trackUrl }) =>
      toScreen(
        'WebView',
        { courier, orderid, trackUrl },
        { title: 'Courier Booking', message: `Your rider is booked. Order ID: ${orderid}` },
      ),
  });

  return (
    <Checkout payment={payment} label="Proceed">
      <Rows
        rows={[
          ['Courier', courier],
          ['Vehicle Type', vehicle],
          ...[...pickupLocation, ...dropoffData].map(
            ({ address }, place): Row => [
              place === 0 ? 'Pickup Location' : `Dropoff Location ${place}`,
              address,
            ],
          ),
          ['Currency', 'PHP'],
          ['Amount', price],
        ]}
      />
      <FeePanel fees={[]} total={wholePesos(price) || 0} />
    </Checkout>
  );
}
