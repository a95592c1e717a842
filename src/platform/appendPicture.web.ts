import { shrinkPhoto } from './photos';

type Picture = { uri: string; name: string; type: string; quality?: number };

export async function appendPicture(form: FormData, field: string, picture: Picture) {
  const { uri, name, type, quality } = picture;
  const bytes = await (await fetch(await shrinkPhoto(uri, quality))).arrayBuffer();
  form.append(field, new Blob([bytes], { type }), name);
}
