import { lines, pictures } from '@/assets/images.generated';

export type PictureName = keyof typeof pictures | keyof typeof lines;
/** An address has a slash, and a name has none. */
export type PictureUrl = `${string}/${string}`;
export type PictureNameOrUrl = PictureName | PictureUrl;
export type PictureSource = typeof pictures.unknown;

const own = (drawn: Record<string, PictureSource>, key: string) =>
  Object.hasOwn(drawn, key) ? drawn[key] : undefined;

export const Images = {
  /** The picture of a key, or nothing. */
  find: (key: string): PictureSource | undefined => own(pictures, key) ?? own(lines, key),
  /** The same; a key that came past the compiler without a picture gives the placeholder. */
  get: (key: PictureName): PictureSource => Images.find(key) ?? pictures.unknown,
  /** The same as an outline that takes any tint, where there is one. */
  outline: (key: PictureName): PictureSource | undefined => own(lines, key),
};

/** For a name that is only known at run time, such as one from the server. */
export const toPictureName = (text: string): PictureName =>
  Images.find(text) ? (text as PictureName) : 'unknown';

export const isPictureUrl = (text: string): text is PictureUrl => text.includes('/');
