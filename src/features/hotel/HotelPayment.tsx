import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { type Row, Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { stayOnPage } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { isPrice, priced } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import type { Booking } from './records';
import { askDesk, requests } from './requests';

const booked = { title: 'Information', message: 'Hotel successfully booked!' };

export function HotelPayment({ postbooking }: { postbooking: Booking }) {
  const { client_reference: client_ref, requested_at, pricing } = postbooking;
  const { dispatch } = useStack<'HotelNavigator'>();
  const [isPaid, setPaid] = useState(false);
  const payment = usePayment({
    description: priced('Partner hotel', pricing?.zumata?.value),
    pay: ({ transpass }, { send }) =>
      send(requests.HotelsTranpassValidation, { transpass, client_ref }),
    onSuccess: () => stayOnPage(booked, () => setPaid(true)),
  });

  /** The desk alone stays: a stack that was opened from the search has none beneath to return to. */
  function leave() {
    setPaid(false);
    dispatch(CommonActions.reset({ routes: [{ name: 'Hotel' }] }));
  }

  const title = 'Booking Summary & Payment';
  const rows: Row[] = [
    ['Client Reference', client_ref],
    ['Requested Date', requested_at],
  ];
  if (!isPrice(pricing?.zumata?.value)) {
    return (
      <Sheet title={title}>
        <Rows rows={rows} />
        <Txt role="alert" color="red" center>
          {`Your room is booked, but its price could not be read. To pay for it, ${askDesk}`}
        </Txt>
      </Sheet>
    );
  }
  return (
    <>
      <CheckoutWithCheckbox
        payment={payment}
        title={title}
        label="Confirm Payment"
        leave={{
          label: 'Approve Later',
          question: 'Are you sure you want to approve it later?',
          onPress: leave,
        }}
        above={<Rows rows={rows} />}
      >
        <Txt role="heading" weight="semibold" color="text12">
          Transaction Summary
        </Txt>
        <FeePanel charge={pricing?.zumata?.charge} total={pricing?.zumata?.value} />
      </CheckoutWithCheckbox>
      <Dialog visible={isPaid} {...booked} onClose={leave} />
    </>
  );
}
