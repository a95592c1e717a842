/*
 * Shows the chosen quotation with its route and takes the payment that books it. The order arrives
 * as route parameters. `usePayment` supplies the member's `transpass` to `bookCourier`, and after
 * a success `toRider` chooses the next screen.
 */
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, toWholeNumber } from '@/core/money';
import type { CourierOrder } from '../gateway';
import { bookCourier, showCourierError } from '../orders';
import { toRider } from './BookedRider';

export function RiderSummary({
  courier,
  item,
  pickupLocation = [],
  dropoffData = [],
}: CourierOrder) {
  const order = { courier, item, pickupLocation, dropoffData };
  // A quotation without an order leaves both values undefined instead of throwing, and `|| 0`
  // below then makes the total 0.
  const { payment_amount: price, vehicle_type_id: vehicle } = item.order ?? {};

  const payment = usePayment({
    description: describePayment('Courier', price),
    pay: ({ transpass }, { send }) => bookCourier(order, transpass, send),
    onError: showCourierError,
    onSuccess: toRider,
  });

  // Pickup and drop-offs are joined before numbering, so one pickup at index 0 makes the drop-offs
  // count from 1: three stops give "Pickup Location", "Dropoff Location 1" and "Dropoff Location
  // 2".
  return (
    <Checkout payment={payment} label="Proceed">
      <DetailRows
        rows={[
          ['Courier', courier],
          ['Vehicle Type', vehicle],
          ...[...pickupLocation, ...dropoffData].map(
            ({ address }, index): Row => [
              index === 0 ? 'Pickup Location' : `Dropoff Location ${index}`,
              address,
            ],
          ),
          ['Currency', 'PHP'],
          ['Amount', price],
        ]}
      />
      <FeePanel fees={[]} total={toWholeNumber(price) || 0} />
    </Checkout>
  );
}
