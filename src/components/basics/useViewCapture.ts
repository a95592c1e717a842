import { useRef } from 'react';
import type { View } from 'react-native';
import { alert } from '@/platform/alert';
import { capture } from '@/platform/capture';
import { saveToGallery } from '@/platform/gallery';
import { sharePicture, shareText } from '@/platform/share';
import { useOnePress } from './useOnePress';

/**
 * Saves or shares a picture of `<View ref={card} collapsable={false}>`. In browsers, `name` is the
 * name of the saved file. `savedMessage` is shown after saving, but not after sharing.
 */
export function useViewCapture(
  name: string,
  savedMessage = 'You can now view your receipt in your gallery',
) {
  const card = useRef<View>(null);
  const { busy, press } = useOnePress<'save' | 'share'>();

  // If the card is unmounted meanwhile, `capture` fails with a technical error or returns an empty
  // picture.
  const picture = (kind: 'tmpfile' | 'data-uri') =>
    capture(card, kind).finally(() => {
      if (!card.current) throw new Error('The page was closed before the picture was ready.');
    });

  async function save() {
    await saveToGallery(await picture('tmpfile'), name);
    alert('Success', savedMessage);
  }

  async function share(text?: string) {
    if (text) await shareText(text, 'CORVANE');
    else await sharePicture(await picture('data-uri'), 'CORVANE', 'A copy of receipt');
  }

  return {
    card,
    busy,
    save: () => press('save', () => save().catch(showFailure)),
    /** Shares the picture, or `text` instead if given. */
    share: (text?: string) => press('share', () => share(text).catch(showFailure)),
  };
}

const showFailure = (error: Error) =>
  alert('Error', error.message || 'We could not save the picture.');
