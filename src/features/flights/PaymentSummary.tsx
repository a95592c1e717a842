import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { Checkbox } from '@/components/form/Checkbox';
import { DetailRows } from '@/components/lists/DetailRows';
import { toScreen } from '@/components/payment/afterPayment';
import { PaymentMethods } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { type Amount, describePayment, formatPhp, sumAmounts } from '@/core/money';
import { joinWords } from '@/core/text';
import { alert } from '@/platform/alert';
import { pending } from './BookingReceipt';
import { type Booked, bookFlight } from './bookFlight';
import { Journeys } from './Itinerary';
import type { Booking } from './records';
import {
  amountsDiffer,
  baggageFee,
  chosenFare,
  fareChangeMessage,
  passengerBreakdown,
  repricedFare,
  serviceFee,
} from './rules';
import { useRepricing } from './useRepricing';

export function PaymentSummary(booking: Booking) {
  const { flightKeys, passengerInput, repricingResponse, searchDetails, rates } = booking;
  const { reprice } = useRepricing(flightKeys);
  // A flight may only be booked at the fare that this page shows.
  const [fare, setFare] = useState<Amount>(repricedFare(repricingResponse) ?? chosenFare(booking));
  const [previousFare, setPreviousFare] = useState<Amount>();
  const [hasMethod, setMethod] = useState(false);
  const baggage = baggageFee(passengerInput);
  const totalAmount = sumAmounts(fare, baggage, serviceFee(rates));

  const payment = usePayment<Booked>({
    description: describePayment('Flight booking', totalAmount),
    async pay({ transpass }, { send }) {
      const fresh = await reprice();
      if (!fresh) return {};
      const freshFare = repricedFare(fresh) ?? fare;
      if (amountsDiffer(freshFare, fare)) {
        setPreviousFare(fare);
        setFare(freshFare);
        return {};
      }
      return bookFlight({ booking, fresh, fare: freshFare, transpass }, send);
    },
    onSuccess(booked) {
      const { title, message } = pending;
      const number = booked.trackingno && `Transaction No. ${booked.trackingno}.`;
      const receipt = { ...booking, ...booked, totalAmount };
      return toScreen('BookingReceipt', receipt, { title, message: joinWords(number, message) });
    },
  });

  async function onConfirm() {
    if (hasMethod) return payment.start();
    alert('Notice', 'Please select payment method.');
    payment.form.validate();
    return false;
  }

  const closeDialog = () => setPreviousFare(undefined);

  function acceptNewFare() {
    closeDialog();
    onConfirm();
  }

  return (
    <Checkout
      payment={{ ...payment, start: onConfirm }}
      title="Payment Summary"
      label="Confirm Payment"
    >
      <Journeys {...booking} isTitled />
      <DetailRows
        rows={[
          ['Passenger', passengerBreakdown(searchDetails)],
          ['Barefare', fare, 'money'],
          ['Total Baggage Price', baggage, 'money'],
        ]}
      />
      <FeePanel fees={[['Service Charge', serviceFee(rates)]]} total={totalAmount} />
      <PaymentMethods
        choice={
          <Checkbox
            label="My Wallet"
            checked={hasMethod}
            onChange={setMethod}
            disabled={payment.busy}
          />
        }
      />
      <Dialog
        visible={previousFare !== undefined}
        title="Notice"
        message={`${fareChangeMessage(formatPhp(previousFare), formatPhp(fare))}. Do you want to book for a total of ${formatPhp(totalAmount)}?`}
        onClose={closeDialog}
        buttons={[
          { label: 'No', onPress: closeDialog },
          { label: 'Yes', onPress: acceptNewFare },
        ]}
      />
    </Checkout>
  );
}
