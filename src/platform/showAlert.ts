import { Alert } from 'react-native';
import type { AlertButton } from './alert';
import { untilAppActive } from './untilAppActive';

export type AlertContent = {
  title: string;
  message: string;
  buttons: AlertButton[];
  dismissable: boolean;
};

/** Shows the phone's own alert and gives the button that closed it, or nothing when it was dismissed. */
export async function showAlert({ title, message, buttons, dismissable }: AlertContent) {
  // An alert that comes while the app is out of sight is lost, and those behind it would wait for ever.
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
