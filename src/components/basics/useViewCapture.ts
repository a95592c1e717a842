import { useRef } from 'react';
import type { View } from 'react-native';
import { alert } from '@/platform/alert';
import { capture } from '@/platform/capture';
import { saveToGallery } from '@/platform/gallery';
import { sharePicture, shareText } from '@/platform/share';
import { useOnePress } from './useOnePress';

const savedMessages = {
  receipt: 'You can now view your receipt in your gallery',
  QR: 'You can now view your QR in your gallery.',
};

const pageClosed = new Error('The page was closed before the picture was ready.');

/**
 * Saves or shares a picture of `<View ref={card} collapsable={false}>`. In browsers, `name` is the
 * name of the saved file. Messages call the picture `what`.
 */
export function useViewCapture(name: string, what: keyof typeof savedMessages = 'receipt') {
  const card = useRef<View>(null);
  const { busy, press } = useOnePress<'save' | 'share'>();

  // If the card is unmounted meanwhile, `capture` fails with a technical error or returns an empty
  // picture.
  const picture = (kind: 'tmpfile' | 'data-uri') =>
    capture(card, kind).finally(() => {
      if (!card.current) throw pageClosed;
    });

  async function save() {
    const isSaved = await saveToGallery(await picture('tmpfile'), name);
    if (isSaved) return alert('Success', savedMessages[what]);
    alert(
      'Permission needed',
      `Please allow storage access to save the ${what} to your gallery, or try again after granting permission in Settings.`,
    );
  }

  async function share(text?: string) {
    if (text) await shareText(text, 'CORVANE');
    else await sharePicture(await picture('data-uri'), 'CORVANE', 'A copy of receipt');
  }

  return {
    card,
    busy,
    save: () => press('save', () => save().catch(showSavingError)),
    /** Shares the picture, or `text` instead if given. */
    share: (text?: string) => press('share', () => share(text).catch(showSharingError)),
  };
}

/** The phone's own message is technical, such as a Java exception. */
const showSavingError = (error: unknown) =>
  alert(
    'Error',
    error === pageClosed
      ? pageClosed.message
      : 'Failed to save image to gallery. Please try again.',
  );

const showSharingError = (error: Error) =>
  alert('Error', error.message || 'We could not share the picture.');
