/** Folders of the camera, the chosen photos, their smaller copies and the shared receipts. */
const folders = ['Camera', 'ImagePicker', 'ImageManipulator', 'Download'];

/** Deletes all pictures that the member has taken, chosen, shared or seen. Never throws. */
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
