/*
 * Shows what a booking costs and lets the member start it now or at a chosen time. One computation
 * over the shared booking keys feeds both the breakdown in the draggable panel and the total below
 * it, so the two agree. The info button folds the breakdown in and out. Scheduling opens a sheet,
 * which passes the chosen time to the next screen as formatted text.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { DateField } from '@/components/form/DateField';
import { type DateLike, formatDate } from '@/core/dates';
import { useStackNavigation } from '@/core/navigation/hooks';
import { animateTo } from '@/platform/animateTo';
import { useBooking } from './BookingProvider';
import { DraggablePanel } from './DraggablePanel';
import { BottomBar, BottomSheet, TotalLine } from './Layout';
import { dayPattern, getComputation, orZero, pickupLimits, pickupPattern } from './rules';

export function PabiliBookingFooter() {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const { keys } = useBooking();
  const price = getComputation(keys);
  const [open, setOpen] = useState(true);
  const [visible, setVisible] = useState(false);
  // Shared by both buttons, so they show loading together while the surcharge is being fetched.
  // Where it is followed by another variant, the later spread wins for props that both contain.
  const button = { ...buttonVariants.compact, isLoad: keys.isSurchargeLoading, style: styles.wide };
  return (
    <>
      <DraggablePanel heightDivisor={5.5} riseDivisor={12}>
        <PriceBreakdown {...price} open={open} />
      </DraggablePanel>
      <BottomBar>
        <TotalLine total={price.totalPrice} busy={keys.isGettingDirection}>
          <Pressable
            role="button"
            aria-label="Show or hide the breakdown"
            aria-expanded={open}
            hitSlop={12}
            onPress={() => setOpen(!open)}
          >
            <Picture name="infoblue" size={22} />
          </Pressable>
        </TotalLine>
        <SideBySide>
          <Button
            {...button}
            {...buttonVariants.light}
            label="Schedule"
            onPress={() => setVisible(true)}
          />
          <Button {...button} label="Deliver Now" onPress={() => navigate('QuickBooking')} />
        </SideBySide>
      </BottomBar>
      {visible ? <PickupTimePicker onClose={() => setVisible(false)} /> : null}
    </>
  );
}

/**
 * Used both as the text style and to compute the height of the breakdown. If the two differed,
 * lines would be cut off or a gap would remain.
 */
const lineHeight = 30;

function PriceBreakdown({ open, ...price }: ReturnType<typeof getComputation> & { open: boolean }) {
  const fees = [
    ['Cash Handling Fee', price.cashHandlingFee],
    ['Purchase Service Fee', price.purchaseServiceFee],
  ] as const;
  // The fare line is always there, while a fee is listed only if it is above zero. The labels
  // serve as keys, so they must differ.
  const lines = [
    [`Standard Fare ${orZero(price.totalKm)}km`, price.standardFare] as const,
    ...fees.filter(([, fee]) => fee > 0),
  ];
  // The extra 1 is the heading. With no fees there is one line, giving (1 + 1) × 30 = 60; with
  // both fees it is (3 + 1) × 30 = 120.
  const toValue = open ? (lines.length + 1) * lineHeight : 0;
  // Starts at the target height, so the breakdown is in place on the first render and only later
  // changes are animated.
  const [height] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    // Runs on folding and also when a fee appears or goes while open. Height is a layout property,
    // which the native driver cannot animate.
    animateTo(height, toValue, { duration: 400, useNativeDriver: false });
  }, [height, toValue]);
  // The lines stay mounted when folded and are merely clipped at height 0, so they must be hidden
  // from screen readers separately.
  return (
    <Animated.View aria-hidden={!open} style={{ height, overflow: 'hidden' }}>
      <Txt weight="semibold" color="text12" center style={styles.text}>
        Price Breakdown
      </Txt>
      {lines.map(([label, amount]) => (
        <SideBySide key={label}>
          <Txt color="text13" style={[styles.text, styles.wide]}>
            {label}
          </Txt>
          <Txt weight="medium">{`₱ ${orZero(amount)}`}</Txt>
        </SideBySide>
      ))}
    </Animated.View>
  );
}

/**
 * Rendered only while open, so each opening starts with a new `now` and forgets a time picked
 * earlier.
 */
function PickupTimePicker({ onClose }: { onClose: () => void }) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const { keys } = useBooking();
  // Held in state so that the limits stay put while the sheet is open, instead of moving with each
  // render.
  const [now] = useState(() => new Date());
  const limits = pickupLimits(now);
  // Begins at the earliest allowed time, so confirming without a change gives a time within the
  // limits.
  const [time, setTime] = useState<DateLike>(limits.minimumDate);

  // Closes the sheet first, so it is not still open when the member returns. `time` remains usable
  // after that, because this function holds the value from its own render.
  function confirm() {
    onClose();
    navigate('ScheduledBooking', { date: formatDate(time, pickupPattern) });
  }

  // The limits are spread first, so the props written out after them take precedence. The display
  // format is worked out from the chosen time and `now`, and so can change with each choice.
  return (
    <BottomSheet title="Pickup Time" onClose={onClose}>
      <DateField
        {...limits}
        mode="datetime"
        label="Date & Time"
        lines={2}
        format={dayPattern(time, now)}
        value={time}
        onChange={setTime}
      />
      <Button label="SET PICKUP TIME" isLoad={keys.isSurchargeLoading} onPress={confirm} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ wide: { flex: 1 }, text: { lineHeight } });
