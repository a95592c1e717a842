import { lines, pictures } from '@/assets/images.generated';

export type PictureName = keyof typeof pictures | keyof typeof lines;
export type PictureSource = typeof pictures.unknown;

const own = (drawn: Record<string, PictureSource>, key: string) =>
  Object.hasOwn(drawn, key) ? drawn[key] : undefined;

export const Images = {
  /** The picture of a key, or nothing. */
  find: (key: string): PictureSource | undefined => own(pictures, key) ?? own(lines, key),
  /** The picture of a key; a key without one gives a neutral stand-in. */
  get: (key: string): PictureSource => Images.find(key) ?? pictures.unknown,
  /** The same as an outline that takes any tint, where there is one. */
  outline: (key: string): PictureSource | undefined => own(lines, key),
};
