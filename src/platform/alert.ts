import { showAlert } from './showAlert';
import { untilAppActive } from './untilAppActive';

export type AlertButton = { text: string; onPress?: () => void };

let last: Promise<unknown> = Promise.resolve();

/**
 * Shows a message on top of everything, after any earlier ones have closed. Returns the pressed
 * button. The back button and Escape close only a `dismissable` message, which is the default with
 * one button; that button's `onPress` is then called, too.
 */
export function alert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  { dismissable = buttons.length === 1 }: { dismissable?: boolean } = {},
) {
  const closed = last.then(() => showAlert({ title, message, buttons, dismissable }));
  last = closed;
  closed.then((pressed) => {
    const button = pressed ?? (buttons.length === 1 ? buttons[0] : undefined);
    button?.onPress?.();
  });
  return closed;
}

export async function askYesNo(title: string, message: string) {
  const answers = [{ text: 'No' }, { text: 'Yes' }];
  return (await alert(title, message, answers, { dismissable: true }))?.text === 'Yes';
}

/** Also waits until the app is in the foreground. */
export async function untilAlertsClosed() {
  for (let seen: unknown; seen !== last; ) {
    seen = last;
    await seen;
    await untilAppActive();
  }
}
