import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Takes a picture of what a view shows: as a file for the gallery, or as data to share. */
export async function capture(view: RefObject<View | null>, result: 'tmpfile' | 'data-uri') {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', result });
}
