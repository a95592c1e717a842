import { showAlert } from './showAlert';
import { untilAppActive } from './untilAppActive';

export type AlertButton = { text: string; onPress?: () => void };

let last: Promise<unknown> = Promise.resolve();

/**
 * Shows a message over everything else, one after the other.
 * With one button the back key and Escape count as its press; with more they only work
 * when `dismissable` is set, and then choose nothing. Gives the pressed button.
 */
export function alert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  { dismissable = buttons.length === 1 }: { dismissable?: boolean } = {},
) {
  const answered = last.then(() => showAlert({ title, message, buttons, dismissable }));
  last = answered;
  answered.then((pressed) => {
    const button = pressed ?? (buttons.length === 1 ? buttons[0] : undefined);
    button?.onPress?.();
  });
  return answered;
}

/** A question over everything else: whether the member said "Yes". */
export async function askYesNo(title: string, message: string) {
  const answers = [{ text: 'No' }, { text: 'Yes' }];
  return (await alert(title, message, answers, { dismissable: true }))?.text === 'Yes';
}

/** Waits until the member has seen the app's present screen and answered every alert over it. */
export async function untilAlertsClosed() {
  for (let seen: unknown; seen !== last; ) {
    seen = last;
    await seen;
    await untilAppActive();
  }
}
