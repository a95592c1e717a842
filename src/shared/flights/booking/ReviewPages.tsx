import { Fragment } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { BookingConfig, CompleteBooking, WithPassengers } from './booking';

type Section = { heading?: string; rows: Row[] };

type Props = {
  title: string;
  sections: Section[];
  next?: { label: string; route: string; allInfo: object };
  backLabel?: string;
};

function Review({ title, sections, next, backLabel = 'Back' }: Props) {
  const { navigate, goBack } = useUntypedNavigation();
  const footer = next ? (
    <>
      <Button label={next.label} onPress={() => navigate(next.route, { allInfo: next.allInfo })} />
      <Button {...buttonVariants.plain} label={backLabel} height={44} onPress={goBack} />
    </>
  ) : (
    <Button label={backLabel} onPress={goBack} />
  );
  return (
    <ScreenLayout title={title} footer={footer}>
      {sections.map(({ heading = '', rows }) => (
        <Fragment key={heading}>
          <DetailRows title={heading} rows={rows} />
          {heading ? <DashedLine /> : null}
        </Fragment>
      ))}
    </ScreenLayout>
  );
}

const passengerSections = (allInfo: WithPassengers, moreRows?: BookingConfig['moreRows']) =>
  allInfo.passengerDetails.map(
    (passenger): Section => ({
      heading: passenger.pass,
      rows: [
        ['Title', passenger.title],
        ['First Name', passenger.firstname],
        ['Middle Name', passenger.middlename],
        ['Last Name', passenger.lastname],
        ['Birthdate', passenger.date],
        ...(moreRows?.(passenger.more, allInfo) ?? []),
        ['Onward Baggage', passenger.selectedBaggageOnward],
        allInfo.flight_type === '2' && ['Return Baggage', passenger.selectedBaggageReturn],
        !!allInfo.param.senior && ['Senior ID', passenger.seniorNo],
      ],
    }),
  );

const contactSections = ({ OtherInfo }: CompleteBooking): Section[] => [
  {
    rows: [
      ['Mobile Number', OtherInfo.mobileno],
      ['Email Address', OtherInfo.emailaddress],
      ['Street', OtherInfo.street],
      ['City', OtherInfo.city],
      ['Zipcode', OtherInfo.zipcode],
    ],
  },
];

export const ReviewPassenger = ({
  config,
  allInfo,
}: {
  config: BookingConfig;
  allInfo: WithPassengers;
}) => (
  <Review
    title="Review Passenger Details"
    sections={passengerSections(allInfo, config.moreRows)}
    next={{ label: 'Proceed', route: 'OtherPassengerDetails', allInfo }}
    backLabel="Edit Passenger Details"
  />
);

export const ReviewContactDetails = ({ allInfo }: { allInfo: CompleteBooking }) => (
  <Review
    title="Input Passenger Details"
    sections={contactSections(allInfo)}
    next={{ label: 'Proceed to Summary & Payment', route: 'FlightPayment', allInfo }}
    backLabel="Edit Contact/Delivery Details"
  />
);

export const FinalPassengerDetails = ({ allInfo }: { allInfo: CompleteBooking }) => (
  <Review title="Passenger Details" sections={passengerSections(allInfo)} />
);

export const FinalContactDetails = ({ allInfo }: { allInfo: CompleteBooking }) => (
  <Review title="Contact & Delivery Details" sections={contactSections(allInfo)} />
);
