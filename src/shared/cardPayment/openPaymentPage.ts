import { alert } from '@/platform/alert';
import { openPage } from '@/platform/openPage';
import { untilAppActive, untilNextForeground } from '@/platform/untilAppActive';

/** Opens it outside the app. A browser blocks a tab that no press asked for, so the alert offers a press. */
export function openPaymentPage(address: string) {
  openPage(address).catch(() =>
    alert(
      'Notice',
      'The payment page did not open.',
      [{ text: 'Close' }, { text: 'Open Page', onPress: () => openPaymentPage(address) }],
      { dismissable: true },
    ),
  );
}

/** Waits until the member is back from it; for one who is elsewhere now it opens only then. */
export const backFromPage = () => untilAppActive().then(untilNextForeground);
