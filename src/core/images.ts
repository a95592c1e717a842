import { lines, pictures } from '@/assets/images.generated';

export type PictureName = keyof typeof pictures | keyof typeof lines;
/** A URL contains a slash, the name of a picture does not. */
export type PictureUrl = `${string}/${string}`;
export type PictureNameOrUrl = PictureName | PictureUrl;
export type PictureSource = typeof pictures.unknown;

const own = (drawn: Record<string, PictureSource>, key: string) =>
  Object.hasOwn(drawn, key) ? drawn[key] : undefined;

export const Images = {
  find: (key: string): PictureSource | undefined => own(pictures, key) ?? own(lines, key),
  /** Returns the placeholder for an unknown name, which the compiler can't always prevent. */
  get: (key: PictureName): PictureSource => Images.find(key) ?? pictures.unknown,
  /** An outline that can be tinted, if the picture has one. */
  outline: (key: PictureName): PictureSource | undefined => own(lines, key),
};

/** Accepts a name that is only known at run time, such as one from the server. */
export const toPictureName = (text: string): PictureName =>
  Images.find(text) ? (text as PictureName) : 'unknown';

export const isPictureUrl = (text: string): text is PictureUrl => text.includes('/');
