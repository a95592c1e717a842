import { useState } from 'react';
import { Images, type PictureName, type PictureSource } from '@/core/images';

type Wanted = {
  name?: PictureName;
  source?: string | PictureSource;
  tint?: string;
  fallback?: PictureName;
};

/** What a picture shows: with a tint its outline, and the placeholder once it could not be loaded. */
export function usePicture({ name, source, tint, fallback = 'unknown' }: Wanted) {
  const [broken, setBroken] = useState<string | number>();
  const outline = tint && name ? Images.outline(name) : source;
  const wanted = outline ?? (name === undefined ? undefined : Images.get(name));
  // The record around an address is made anew with each drawing.
  const address = typeof wanted === 'object' ? wanted.uri : wanted;
  return {
    shown: broken && broken === address ? Images.get(fallback) : wanted,
    /** Left out where the picture keeps its own colours. */
    tint: outline ? tint : undefined,
    onError: () => setBroken(address),
  };
}
