import { useState } from 'react';
import { Images, type PictureName, type PictureSource } from '@/core/images';

type Options = {
  name?: PictureName;
  source?: string | PictureSource;
  tint?: string;
  fallback?: PictureName;
};

/**
 * Chooses what a picture shows: with a tint, its outline if there is one; after a failed load, the
 * fallback.
 */
export function usePicture({ name, source, tint, fallback = 'unknown' }: Options) {
  const [failedUrl, setFailedUrl] = useState<string | number>();
  const outline = tint && name ? Images.outline(name) : source;
  const picture = outline ?? (name === undefined ? undefined : Images.get(name));
  // Compares URLs, because the object around a URL can be a new one on every render.
  const url = typeof picture === 'object' ? picture.uri : picture;
  return {
    source: failedUrl && failedUrl === url ? Images.get(fallback) : picture,
    /** The tint, or undefined if the picture keeps its own colours. */
    tint: outline ? tint : undefined,
    onError: () => setFailedUrl(url),
  };
}
