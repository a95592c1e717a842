import { Platform } from 'react-native';

/** From Android 11 on, apps may add pictures without permission. */
const mustAsk = Number(Platform.Version) < 30;

/**
 * Returns false if the member allows no access. Deletes the captured file at `uri` afterwards, even
 * if saving fails.
 */
export async function saveToGallery(uri: string, _name: string): Promise<boolean> {
  const { Asset, requestPermissionsAsync } = await import('expo-media-library');
  const { releaseCapture } = await import('react-native-view-shot');
  try {
    if (mustAsk && !(await requestPermissionsAsync(true)).granted) return false;
    await Asset.create(uri);
    return true;
  } finally {
    releaseCapture(uri);
  }
}
