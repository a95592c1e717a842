type Picture = { uri: string; name: string; type: string };

/** Adds a file of the phone to a multipart form. */
export async function formPart(form: FormData, field: string, { uri, name, type }: Picture) {
  const { File } = await import('expo-file-system');
  // Expo's fetch, unlike React Native's, refuses a part that only names the file's address.
  const part = { name, type, bytes: () => new File(uri).bytes() };
  form.append(field, part as unknown as Blob);
}
