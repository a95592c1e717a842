import { Alert, AppState } from 'react-native';
import type { AlertButton } from './alert';

export type AlertContent = {
  title: string;
  message: string;
  buttons: AlertButton[];
  dismissable: boolean;
};

/** An alert that comes while the app is out of sight is lost, and those behind it would wait for ever. */
function inSight() {
  return new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}

/** Shows the phone's own alert and gives the button that closed it, or nothing when it was dismissed. */
export async function showAlert({ title, message, buttons, dismissable }: AlertContent) {
  await inSight();
  return new Promise<AlertButton | undefined>((close) => {
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ text: button.text, onPress: () => close(button) })),
      { cancelable: dismissable, onDismiss: () => close(undefined) },
    );
  });
}
