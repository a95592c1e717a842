import { Platform } from 'react-native';

/** From Android 11 on, apps may add pictures without permission. */
const mustAsk = Number(Platform.Version) < 30;

/** Deletes the captured file at `uri` afterwards, even if saving fails. */
export async function saveToGallery(uri: string, _name: string) {
  const { Asset, requestPermissionsAsync } = await import('expo-media-library');
  const { releaseCapture } = await import('react-native-view-shot');
  try {
    if (mustAsk && !(await requestPermissionsAsync(true)).granted)
      throw new Error('Please allow photo access in your phone settings.');
    await Asset.create(uri);
  } finally {
    releaseCapture(uri);
  }
}
