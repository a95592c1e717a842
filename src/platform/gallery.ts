/** Adds a picture to the phone's gallery; fails with a message for the member. */
export async function saveToGallery(uri: string, _name: string) {
  const { Asset, requestPermissionsAsync } = await import('expo-media-library');
  const { granted } = await requestPermissionsAsync(true);
  if (!granted) throw new Error('Please allow the app to add photos in the phone settings.');
  await Asset.create(uri);
}
