import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Takes a picture of what a view shows and gives its address. */
export async function capture(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png' });
}
