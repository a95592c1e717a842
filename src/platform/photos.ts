export type Photo = {
  uri: string;
  name: string;
  /** "image/png", or empty if the phone does not know. */
  type: string;
};

/** Servers accept no other formats. */
export const isJpegOrPng = ({ type }: Photo) =>
  ['', 'image/jpeg', 'image/jpg', 'image/png'].includes(type);

export const wrongFormat = 'Invalid File Format, Only JPG/JPEG/PNG are accepted';

const longestSide = 1600;

/** Creates a smaller copy of a picture for an upload; `quality` is from 0 to 1. */
export async function shrinkPhoto(uri: string, quality = 0.5): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const full = await ImageManipulator.manipulate(uri).renderAsync();
  const side = full.width > full.height ? 'width' : 'height';
  const small =
    full[side] > longestSide
      ? await ImageManipulator.manipulate(full)
          .resize({ [side]: longestSide })
          .renderAsync()
      : full;
  return (await small.saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
}

/**
 * Lets the member take or choose a picture and returns a copy small enough for an upload, or
 * undefined if they cancel. Fails with a message for the member.
 */
export async function getPhoto(from: 'camera' | 'library'): Promise<Photo | undefined> {
  const picker = await import('expo-image-picker');
  if (from === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted)
    throw new Error('Please allow the app to use the camera in the phone settings.');

  const open = from === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  try {
    const { assets } = await open({ mediaTypes: ['images'] });
    if (!assets) return undefined;
    const [{ uri, fileName, mimeType }] = assets;
    const photo = { uri, name: fileName ?? 'Photo', type: mimeType ?? '' };
    return isJpegOrPng(photo) ? { ...photo, uri: await shrinkPhoto(uri) } : photo;
  } catch {
    throw new Error('This file cannot be read as a picture. Please choose another one.');
  }
}
