/*
 * Shows a prebooked room with its guests and price, takes the payment and turns the result into a
 * receipt. `feesOf` decides the path: with fees the page is a checkout, and without them it is a
 * plain page with a message and no way to pay. The room rows are built once and reused on the
 * page, on the error page and in the receipt, so all three agree.
 */
import { Txt } from '@/components/basics/Txt';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { nameOf, type RoomPackage } from '@/shared/stays/rooms';
import { MapTile } from './MapTile';
import { ReviewLinks } from './Reviews';
import type { Contact, LeadGuest, SelectedRoomParams } from './records';
import { requests } from './requests';
import { arrivalText, feesOf } from './rules';

type Props = SelectedRoomParams & {
  postPreBook: { booking_id: string };
  guestInfo: LeadGuest[];
  contactPerson: Contact;
};

const title = 'Booking Overview';

/**
 * A missing package counts as an empty one, so the three rows are still made, just without a guest
 * count or dates of their own.
 */
const stayRows = (stay: RoomPackage = {}): Row[] => [
  ['Guest', stay.adult_count],
  ['Check In', arrivalText(stay.check_in_date)],
  ['Check Out', arrivalText(stay.check_out_date)],
];

export function BookingOverview(props: Props) {
  const { property, postBooking, postPreBook, guestInfo, contactPerson, rates } = props;
  const room = postBooking.package?.room_details;
  const fees = feesOf(rates);
  // The search fills in what the package lacks, and the package wins where both have a field: a
  // search with 2 adults and a package holding just the dates gives both. Spreading a missing part
  // adds nothing.
  const searched = { ...postBooking.request?.search, ...postBooking.package } as RoomPackage;
  const roomRows: Row[] = [
    ['Hotel Name', property.name],
    ['Room Description', room?.description],
    ['Room Type', room?.room_type],
  ];
  // This hook has to run before the early return for missing fees, because React needs the same
  // hooks on each render. That is why the total is read with `?.` here.
  const payment = usePayment({
    description: describePayment('Hotel booking', fees?.total),
    // The booking itself is made here: the id from the earlier prebooking goes out together with
    // `transpass`.
    pay: ({ transpass }, { send }) => send(requests.PostBooking, { ...postPreBook, transpass }),
    // The reply's package is spread last, so the receipt shows the stay as booked wherever it
    // differs from the search.
    onSuccess: ({ data }) =>
      toReceipt('BookingReceipt', {
        headline: 'Booking Pending',
        line: 'Please check transaction Logs at the upper right portion of the Hotels module.',
        time: false,
        rows: [
          ...roomRows,
          ...stayRows({ ...searched, ...data?.package }),
          ['Payment Method', 'Corvane Wallet'],
          ['Total Amount', fees?.total, 'money'],
        ],
        buttons: ['Download Receipt'],
      }),
  });

  // Leaves out `Checkout`, so a payment cannot be started while the total is unknown.
  if (!fees) {
    return (
      <ScreenLayout title={title}>
        <DetailRows rows={roomRows} />
        <Txt role="alert" color="red" center>
          We could not load the price of this room. Please go back and choose it again.
        </Txt>
      </ScreenLayout>
    );
  }
  return (
    <Checkout payment={payment} title={title} label="Confirm Payment">
      <Balance />
      <DetailRows
        rows={[...roomRows, ...stayRows(searched), ['Contact Person', nameOf(contactPerson)]]}
      />
      <ReviewLinks contactPerson={contactPerson} guestLead={guestInfo} />
      <MapTile property={property} />
      <FeePanel {...fees} />
    </Checkout>
  );
}
