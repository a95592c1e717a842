import { lines, pictures } from '@/assets/images.generated';

export type PictureName = keyof typeof pictures | keyof typeof lines;
/** A URL contains a slash, the name of a picture does not. */
export type PictureUrl = `${string}/${string}`;
export type PictureNameOrUrl = PictureName | PictureUrl;
export type PictureSource = typeof pictures.unknown;

const findIn = (table: Record<string, PictureSource>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

export const Images = {
  find: (key: string): PictureSource | undefined => findIn(pictures, key) ?? findIn(lines, key),
  get: (key: PictureName): PictureSource => Images.find(key) ?? pictures.unknown,
  /** An outline that can be tinted, if the picture has one. */
  outline: (key: PictureName): PictureSource | undefined => findIn(lines, key),
};

export const toPictureName = (text: string): PictureName =>
  Images.find(text) ? (text as PictureName) : 'unknown';

export const isPictureUrl = (text: string): text is PictureUrl => text.includes('/');
