import { lines, pictures } from '@/assets/images.generated';

export type PictureSource = typeof pictures.allservice;

const inColour: Record<string, PictureSource | undefined> = pictures;
const inOneColour: Record<string, PictureSource | undefined> = lines;

export const Images = {
  /** The picture of a key; a key without one gives a neutral stand-in. */
  get: (key: string): PictureSource => inColour[key] ?? inOneColour[key] ?? pictures.unknown,
  /** The same as an outline that takes any tint, where there is one. */
  outline: (key: string): PictureSource => inOneColour[key] ?? Images.get(key),
};
