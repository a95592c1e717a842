import { useRef } from 'react';
import type { View } from 'react-native';
import { alert } from '@/platform/alert';
import { capture } from '@/platform/capture';
import { saveToGallery } from '@/platform/gallery';
import { sharePicture, shareText } from '@/platform/share';
import { useOnePress } from './useOnePress';

/**
 * Saves and shares a picture of `<View ref={card} collapsable={false}>` under the file name `name`.
 * `saved` is said once the picture is in the gallery; a failure is always said.
 */
export function useCardPicture(
  name: string,
  saved = 'You can now view your receipt in your gallery',
) {
  const card = useRef<View>(null);
  const { busy, press } = useOnePress<'save' | 'share'>();

  // A card that went away meanwhile gives an error of the library, or an empty picture.
  const picture = () =>
    capture(card).finally(() => {
      if (!card.current) throw new Error('The page was closed before its picture was taken.');
    });

  async function save() {
    await saveToGallery(await picture(), name);
    alert('Success', saved);
  }

  async function share(text?: string) {
    await (text ? shareText(text, 'CORVANE') : sharePicture(await picture(), 'CORVANE'));
  }

  return {
    card,
    busy,
    save: () => press('save', () => save().catch(tell)),
    /** With a `text`, that is shared in place of the picture. */
    share: (text?: string) => press('share', () => share(text).catch(tell)),
  };
}

const tell = (error: Error) => alert('Error', error.message || 'The picture could not be saved.');
