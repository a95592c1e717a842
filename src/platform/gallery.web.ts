/** A browser has no gallery: the picture goes to the downloads. */
export async function saveToGallery(uri: string, name: string) {
  const link = document.createElement('a');
  link.href = uri;
  link.download = `${name}.png`;
  link.click();
}
