export type Photo = {
  uri: string;
  name: string;
  /** The type of the file, such as "image/png"; empty if the phone does not know it. */
  type: string;
};

/** Servers accept only these two formats. A photo of unknown type passes, as it may be either. */
export const isJpegOrPng = ({ type }: Photo) =>
  ['', 'image/jpeg', 'image/jpg', 'image/png'].includes(type);

export const wrongFormat = 'Invalid File Format, Only JPG/JPEG/PNG are accepted';

const longestSide = 1600;

/** Returns the copy's URI; `quality` is from 0 to 1. */
export async function shrinkPhoto(uri: string, quality = 0.5): Promise<string> {
  try {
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
  } catch {
    // An `Error` would mean that the server may have received the request, so throw a plain object.
    throw { message: 'Failed to process image.' };
  }
}

const unreadable = 'We could not open this picture. Please choose another one.';

const cameraErrors: Record<string, string> = {
  // Up to Android 9, taking a picture also needs permission to use the phone's storage.
  ERR_USER_REJECTED_PERMISSIONS:
    'The camera also needs storage access. Please allow it in your phone settings.',
  ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT: 'There is no camera app on this phone.',
};

/** Returns undefined if the member cancels. Fails with a message for the member. */
export async function getPhoto(from: 'camera' | 'library'): Promise<Photo | undefined> {
  const picker = await import('expo-image-picker');
  if (from === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted)
    throw new Error('Please allow camera access in your phone settings.');

  const open = from === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const { assets } = await open({ mediaTypes: ['images'] }).catch(({ code }) => {
    throw new Error(cameraErrors[code] ?? unreadable);
  });
  if (!assets) return undefined;
  const [{ uri, fileName, mimeType, width }] = assets;
  const photo = { uri, name: fileName ?? 'Photo', type: mimeType ?? '' };
  // Without a width, the picture is damaged. Files of an unknown type never have a width.
  if (photo.type && isJpegOrPng(photo) && !(width > 0)) throw new Error(unreadable);
  return photo;
}
