type Picture = { uri: string; name: string; type: string };

/** Adds a file from the phone to a multipart form. */
export async function formPart(form: FormData, field: string, { uri, name, type }: Picture) {
  const { File } = await import('expo-file-system');
  // Unlike React Native's `fetch`, Expo's refuses a part that has only the file's URI.
  const part = { name, type, bytes: () => new File(uri).bytes() };
  form.append(field, part as unknown as Blob);
}
