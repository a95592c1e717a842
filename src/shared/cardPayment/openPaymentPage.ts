import { alert } from '@/platform/alert';
import { openPage } from '@/platform/openPage';
import { untilAppActive, untilNextForeground } from '@/platform/untilAppActive';

/**
 * Opens the page outside the app. Browsers block a tab that no press opened, so the alert has a
 * button.
 */
export function openPaymentPage(address: string) {
  openPage(address).catch(() =>
    alert(
      'Notice',
      'We could not open the payment page. Press "Open Page" to try again.',
      [{ text: 'Close' }, { text: 'Open Page', onPress: () => openPaymentPage(address) }],
      { dismissable: true },
    ),
  );
}

/**
 * Waits until the member returns from the payment page. If the app is in the background now, the
 * page opens only once the app is active again.
 */
export const backFromPage = () => untilAppActive().then(untilNextForeground);
