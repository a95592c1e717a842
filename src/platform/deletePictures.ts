/** Folders in the app's cache: camera pictures, chosen photos, smaller copies, shared receipts. */
const folders = ['Camera', 'ImagePicker', 'ImageManipulator', 'Download'];

/**
 * Deletes the app's own copies of all pictures that the member has taken, chosen, shared or seen.
 * The phone's gallery stays as it is. Never throws.
 */
export async function deletePictures() {
  const { Directory, Paths } = await import('expo-file-system');
  const { Image } = await import('expo-image');
  await Promise.allSettled([
    Image.clearDiskCache(),
    ...folders.map(async (name) => {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    }),
  ]);
}
