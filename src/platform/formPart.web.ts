type Picture = { uri: string; name: string; type: string };

export async function formPart(form: FormData, field: string, { uri, name, type }: Picture) {
  const bytes = await (await fetch(uri)).arrayBuffer();
  form.append(field, new Blob([bytes], { type }), name);
}
