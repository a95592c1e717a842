import { useState } from 'react';
import { Images, type PictureName, type PictureSource } from '@/core/images';

type Options = {
  name?: PictureName;
  source?: string | PictureSource;
  tint?: string;
  fallback?: PictureName;
};

/**
 * With a `tint`, shows the outline of the picture `name`, if it has one. Shows `fallback` if the
 * picture can't be loaded.
 */
export function usePicture({ name, source, tint, fallback = 'unknown' }: Options) {
  const [failedUrl, setFailedUrl] = useState<string | number>();
  const outline = tint && name ? Images.outline(name) : source;
  const picture = outline ?? (name === undefined ? undefined : Images.get(name));
  // Remember the URL that failed: `source` can be a new object on every render.
  const url = typeof picture === 'object' ? picture.uri : picture;
  return {
    source: failedUrl && failedUrl === url ? Images.get(fallback) : picture,
    /** Undefined if the picture keeps its own colours. */
    tint: outline ? tint : undefined,
    onError: () => setFailedUrl(url),
  };
}
