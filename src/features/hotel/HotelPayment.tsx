import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { stayOnPage } from '@/components/payment/afterPayment';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, isPositiveAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { Booking } from './records';
import { contactDesk, requests } from './requests';

const booked = { title: 'Information', message: 'Hotel successfully booked!' };

export function HotelPayment({ postbooking }: { postbooking: Booking }) {
  const { client_reference: client_ref, requested_at, pricing } = postbooking;
  const { dispatch } = useStackNavigation<'HotelNavigator'>();
  const [isPaid, setPaid] = useState(false);
  const payment = usePayment({
    description: describePayment('Partner hotel', pricing?.zumata?.value),
    pay: ({ transpass }, { send }) =>
      send(requests.HotelsTranpassValidation, { transpass, client_ref }),
    onSuccess: () => stayOnPage(booked, () => setPaid(true)),
  });

  /**
   * Opens the travel desk's page. A new stack is needed, because a member who came from the search
   * for services has no such page in the current one.
   */
  function leave() {
    setPaid(false);
    dispatch(CommonActions.reset({ routes: [{ name: 'Hotel' }] }));
  }

  const title = 'Booking Summary & Payment';
  const rows: Row[] = [
    ['Client Reference', client_ref],
    ['Requested Date', requested_at],
  ];
  if (!isPositiveAmount(pricing?.zumata?.value)) {
    return (
      <ScreenLayout title={title}>
        <DetailRows rows={rows} />
        <Txt role="alert" color="red" center>
          {`Your room is booked, but we could not load its price. To pay for it, ${contactDesk}`}
        </Txt>
      </ScreenLayout>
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
        above={<DetailRows rows={rows} />}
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
