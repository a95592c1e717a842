import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from '@/components/basics/DashedLine';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { RadioGroup } from '@/components/form/RadioGroup';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenContent, ScreenPanel } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { useBooking } from './BookingProvider';
import { FillSpace, Heading, StopTimeline, TotalLine } from './Layout';
import { getComputation } from './rules';
import { SummaryFooter } from './SummaryFooter';
import { products, summaryStops } from './samples';

export function QuickBooking() {
  const { keys } = useBooking();
  return (
    <BookingSummary picture="quickbooking" heading=" Quick Booking">
      <SummaryFooter
        total={getComputation(keys).totalPrice}
        busy={keys.isGettingDirection}
        isLoad={keys.isSurchargeLoading}
      />
    </BookingSummary>
  );
}

export const ScheduledBooking = ({ date }: { date?: string }) => (
  <BookingSummary
    picture="scheduled"
    heading=" Scheduled Booking"
    extra={['Schedule Date & Time', date]}
  >
    <SummaryFooter total="589.00" />
  </BookingSummary>
);

type Props = { picture: PictureName; heading: string; extra?: Row; children: ReactNode };

function BookingSummary({ picture, heading, extra, children: footer }: Props) {
  return (
    <ScreenPanel>
      <FillSpace>
        <ScreenContent>
          <Heading picture={picture} text={heading} />
          <DetailRows
            rows={[
              ['Pick Up Type', 'Quick'],
              extra,
              ['Vehicle Type', 'Motorcycle 20KG'],
              ['Standard Fare 0.2KM', 89, 'money'],
              ['Pabili Service', 100, 'money'],
            ]}
          />
          <Txt role="heading" weight="semibold" color="text12">
            Item to Purchase
          </Txt>
          {products.map(({ name, quantity }, index) => (
            <Line key={name} label={`Item ${index + 1}: ${name}`} value={`${quantity}pcs`} />
          ))}
          <Line label="Estimated Amount for Pabili/Purchase Service" value="PHP 1,200.00" />
          <DashedLine dashThickness={2} />
          <TotalLine total="589.00" />
          <PickupDropoffList />
        </ScreenContent>
      </FillSpace>
      {footer}
    </ScreenPanel>
  );
}

const Line = ({ label, value }: { label: string; value: string }) => (
  <SideBySide>
    <FillSpace>
      <Txt size={13} color="text13">
        {label}
      </Txt>
    </FillSpace>
    <Txt weight="medium" color="text12">
      {value}
    </Txt>
  </SideBySide>
);

function PickupDropoffList() {
  const [payer, setPayer] = useState<string>();
  return (
    <View style={styles.stops}>
      {summaryStops.map(({ type, location, ...stop }) => (
        <StopTimeline
          key={location}
          picture={type === 'PICK UP' ? 'pickup' : 'dropoff'}
          isLast={type === 'DROP OFF'}
        >
          <View style={styles.place}>
            <Txt weight="bold" color="text12">
              {type}
            </Txt>
            <Txt>{location}</Txt>
          </View>
          <DetailRows
            rows={[
              ['Contact Person', stop.contactperson],
              ['Contact Number', stop.contactnumber],
              ['Cash Handling', stop.cashhandling, 'money'],
            ]}
          />
          <RadioGroup
            options={{ [location]: 'Responsible for Payment' }}
            value={payer}
            onChange={setPayer}
          />
        </StopTimeline>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stops: { paddingHorizontal: 14, borderRadius: 16, backgroundColor: Colors.bg18 },
  place: { paddingTop: 18 },
});
