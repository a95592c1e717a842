import { Share } from 'react-native';

/** Offers a picture to the phone's other apps. */
export async function sharePicture(uri: string, title: string) {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri, { mimeType: 'image/png', dialogTitle: title });
}

export async function shareText(message: string, title: string) {
  await Share.share({ message, title });
}
