import { alert } from '@/platform/alert';
import { openPage } from '@/platform/openPage';
import { untilAppActive, untilNextForeground } from '@/platform/untilAppActive';

/**
 * Opens the payment page outside the app. A browser may block the new tab; an alert then has a
 * button that tries again.
 */
export function openPaymentPage(url: string) {
  openPage(url).catch(() =>
    alert(
      'Notice',
      'We could not open the payment page. Press "Open Page" to try again.',
      [{ text: 'Close' }, { text: 'Open Page', onPress: () => openPaymentPage(url) }],
      { dismissable: true },
    ),
  );
}

/**
 * Waits until the member returns from the page that `openPaymentPage` opens. If the app is in the
 * background now, the page opens only once the app is active again.
 */
export const untilBackFromPage = () => untilAppActive().then(untilNextForeground);
