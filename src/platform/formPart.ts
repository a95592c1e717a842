import { shrinkPhoto } from './photos';

type Picture = { uri: string; name: string; type: string; quality?: number };

/** Adds a smaller copy of a picture to a multipart form. */
export async function formPart(form: FormData, field: string, picture: Picture) {
  const { uri, name, type, quality } = picture;
  const { File } = await import('expo-file-system');
  const copy = new File(await shrinkPhoto(uri, quality));
  const bytes = await copy.bytes();
  // Delete the copy at once: a logout that has already deleted the member's pictures would miss it.
  copy.delete();
  // Pass the file's bytes: unlike React Native's `fetch`, Expo's refuses a part that has only a
  // URI.
  const part = { name, type, bytes: async () => bytes };
  form.append(field, part as unknown as Blob);
}
