import { randomUUID } from 'node:crypto';
import type { Picture } from '../core/body.ts';
import { pictureReply, textReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, webGet } from '../core/routes.ts';
import { optional, picture, text } from '../core/validators.ts';

const files = new Map<string, Picture>();

function storeFile(file: Picture, folder = '') {
  // File names are random, so that nobody can guess the URL of a photo of someone's ID card.
  const filename = `${randomUUID()}-${file.name.replace(/[^\w.-]/g, '_')}`;
  files.set(folder + filename, file);
  return { url: `/src/files/${folder}${filename}`, filename };
}

export const wasUploaded = (url: string) => files.has(url.split('/src/files/')[1] ?? '');

export function uploadedPicture(url: string) {
  const file = files.get(url.split('/src/files/')[1] ?? '');
  return file && pictureReply(file.bytes, file.type);
}

export default [
  jsonPost(
    '/src/upload/:kind+',
    { schema: { image: picture, uri: optional(text) } },
    ({ params, body }) => storeFile(body.image, `${params.kind}/`),
  ),
  jsonPost('/src/upload', { isPublic: true, schema: { image: picture } }, ({ body }) =>
    textReply(storeFile(body.image).filename),
  ),
  webGet('/src/files/:name+', { isPublic: true }, ({ params }) => {
    const file = files.get(params.name) ?? refuse('File not found.', 404);
    return pictureReply(file.bytes, file.type);
  }),
];
