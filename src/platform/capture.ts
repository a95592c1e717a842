import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Takes a picture of a view: as a file for the gallery, or as data for sharing. */
export async function capture(view: RefObject<View | null>, result: 'tmpfile' | 'data-uri') {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', result });
}
