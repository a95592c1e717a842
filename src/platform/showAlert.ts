import { Alert } from 'react-native';
import type { AlertButton } from './alert';
import { untilAppActive } from './untilAppActive';

export type AlertContent = {
  title: string;
  message: string;
  buttons: AlertButton[];
  dismissable: boolean;
};

/** Shows the phone's own alert. Returns the pressed button, or undefined if it was dismissed. */
export async function showAlert({ title, message, buttons, dismissable }: AlertContent) {
  // Wait until the app is active: an alert opened in the background is lost, and all later ones
  // would wait for it.
  await untilAppActive();
  return new Promise<AlertButton | undefined>((close) => {
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ text: button.text, onPress: () => close(button) })),
      { cancelable: dismissable, onDismiss: () => close(undefined) },
    );
  });
}
