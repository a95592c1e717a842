/** Where the camera, the photos, their smaller copies and the shared receipts lie. */
const folders = ['Camera', 'ImagePicker', 'ImageManipulator', 'Download'];

/** Deletes the pictures that the member took, chose, shared or saw. Never throws. */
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
