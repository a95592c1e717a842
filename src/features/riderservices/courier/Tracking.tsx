/*
 * Shows a courier's tracking page in three settings: after a new booking, for the latest order and
 * from the history. The first two share `TrackingPage`, which adds the buttons below the page,
 * while the history uses a plain panel. Each of them ends in `PartnerPage`, which decides whether
 * the address can be shown at all. Only the screen for a new booking also follows the order's
 * record, to know when to withdraw its cancel button.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { WebPage } from '@/components/page/WebPage';
import { Colors } from '@/core/colors';
import { useScreenBackHandler, useStackNavigation } from '@/core/navigation/hooks';
import { useRequestState } from '@/core/requests/useRequest';
import { openLink } from '@/platform/links';
import { type OrderId, placedOrder } from '../gateway';
import { type CourierTransactionRecord, requests } from '../requests';
import { useCancellation } from '../useCancellation';
import { useCourierHistory } from './useCourierHistory';

type Booking = { courier: string; orderid: OrderId; trackUrl?: string | null };

/** Tracks a new booking, which can be cancelled until it has a rider. */
export function BookingTracking({ courier, orderid, trackUrl }: Booking) {
  const { navigate } = useStackNavigation();
  const cancellation = useCancellation();
  // Ids are compared as strings, so 42 and "42" are the same order. A list that lacks the order
  // counts as not settled, which is why the cancel button is there from the first render, before
  // any records have arrived.
  const isSettled = (list: CourierTransactionRecord[]) =>
    list.some(
      (each) =>
        String(each.orderid) === String(orderid) &&
        (each.courierId !== undefined || each.status === 'canceled'),
    );
  // The same test is passed as `until` and decides below whether the button is shown, so the two
  // can't disagree about when the booking is settled.
  const { records = [] } = useCourierHistory(4000, { until: isSettled });
  // Going back leads home, just like "Return Home", and not to the screen that came before this
  // one.
  useScreenBackHandler(() => navigate('TabsWithDrawer'));

  return (
    <TrackingPage address={trackUrl}>
      {isSettled(records) ? null : (
        <Button
          {...buttonVariants.compact}
          label="Cancel Booking"
          backgroundColor={Colors.red}
          textColor={Colors.white}
          isLoad={cancellation.busy}
          onPress={() => cancellation.confirm(courier, orderid)}
          style={styles.button}
        />
      )}
    </TrackingPage>
  );
}

/** Tracks the latest order. */
export function RiderTracking() {
  // The address is taken from the reply of the order placement request and not from route
  // parameters. If there is no placed order in it, `PartnerPage` gets undefined and shows its
  // message.
  const { reply } = useRequestState(requests.OrderPlacement);
  return <TrackingPage address={placedOrder(reply)?.trackUrl} />;
}

type PageProps = { address?: string | null };

export function HistoryTrackRider({ item }: { item?: string }) {
  return (
    <ScreenPanel>
      <PartnerPage address={item} />
    </ScreenPanel>
  );
}

function TrackingPage({ address, children }: PageProps & { children?: ReactNode }) {
  const { navigate } = useStackNavigation();
  // With a lower inset of 34, the page's margin becomes -34 and the button row's lower padding 16
  // + 34 = 50. The inset is thus applied once, below the buttons, and not a second time between
  // them and the page.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      {/* Cancels the lower margin of `WebPage`, because the buttons are between it and the phone's
          edge. */}
      <View style={{ flex: 1, marginBottom: -bottom }}>
        <PartnerPage address={address} />
      </View>
      <View style={[styles.buttons, { paddingBottom: 16 + bottom }]}>
        <Button
          {...buttonVariants.compact}
          label="Return Home"
          backgroundColor={Colors.colorPrimaryDark}
          onPress={() => navigate('TabsWithDrawer')}
          style={styles.button}
        />
        {children}
      </View>
    </View>
  );
}

function PartnerPage({ address }: PageProps) {
  // Only addresses that begin with http or https, in either case, reach `WebPage` and `openLink`.
  // A missing or empty address, or one with another scheme such as `tel:`, gets the message
  // instead.
  if (!address || !/^https?:\/\//i.test(address)) {
    return (
      <View style={styles.none}>
        <Txt color="text13" center>
          No tracking page is available for this order.
        </Txt>
      </View>
    );
  }
  return (
    <>
      <WebPage url={address} />
      {/* Browsers also get a link, because a courier may forbid showing its page inside another
          site. */}
      {Platform.OS === 'web' ? (
        <Txt
          role="link"
          size={13}
          center
          underlined
          style={styles.link}
          onPress={() => openLink(address)}
        >
          Open the tracking page in a new tab
        </Txt>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  none: { flex: 1, justifyContent: 'center', padding: 24 },
  link: { padding: 12 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingTop: 4 },
  button: { flex: 1, paddingHorizontal: 8 },
});
