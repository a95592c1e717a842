import { alert } from './alert';
import { copyText } from './clipboard';
import { saveToGallery } from './gallery';

/** Returns false if the browser can't share this data. A member who cancels is not a failure. */
async function tryToShare(data: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(data)) return false;
  try {
    await navigator.share(data);
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error;
  }
  return true;
}

export async function sharePicture(uri: string, title: string, text: string) {
  const bytes = await (await fetch(uri)).blob();
  const files = [new File([bytes], `${title}.png`, { type: 'image/png' })];
  if (await tryToShare({ files, title, text })) return;
  await saveToGallery(uri, title);
  alert('Notice', 'Sharing is not available in this browser, so the picture was downloaded.');
}

export async function shareText(text: string, title: string) {
  if (await tryToShare({ text, title })) return;
  await copyText(text);
  alert('Notice', 'Sharing is not available in this browser, so the text was copied.');
}
