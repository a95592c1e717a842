import { useState } from 'react';
import { Images, type PictureName, type PictureSource } from '@/core/images';

type Wanted = {
  name?: PictureName;
  source?: string | PictureSource;
  tint?: string;
  fallback?: PictureName;
};

/** Chooses what a picture shows: its outline if it has a tint, or the fallback after a failed load. */
export function usePicture({ name, source, tint, fallback = 'unknown' }: Wanted) {
  const [broken, setBroken] = useState<string | number>();
  const outline = tint && name ? Images.outline(name) : source;
  const wanted = outline ?? (name === undefined ? undefined : Images.get(name));
  // Compares URLs, because the object around a URL is a new one on every render.
  const address = typeof wanted === 'object' ? wanted.uri : wanted;
  return {
    shown: broken && broken === address ? Images.get(fallback) : wanted,
    /** The tint, or undefined if the picture keeps its own colours. */
    tint: outline ? tint : undefined,
    onError: () => setBroken(address),
  };
}
