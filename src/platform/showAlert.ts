import { Alert } from 'react-native';
import type { AlertButton } from './alert';
import { untilAppActive } from './untilAppActive';

export type AlertContent = {
  title: string;
  message: string;
  buttons: AlertButton[];
  dismissable: boolean;
};

export async function showAlert({ title, message, buttons, dismissable }: AlertContent) {
  // Wait until the app is active: an alert opened in the background is lost, and all later ones
  // would wait for it.
  await untilAppActive();
  return new Promise<AlertButton | undefined>((resolve) => {
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ text: button.text, onPress: () => resolve(button) })),
      { cancelable: dismissable, onDismiss: () => resolve(undefined) },
    );
  });
}
