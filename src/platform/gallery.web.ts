/** A browser has no gallery, so the picture is downloaded. */
export async function saveToGallery(uri: string, name: string): Promise<boolean> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = `${name}.png`;
  link.click();
  return true;
}
