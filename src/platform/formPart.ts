type File = { uri: string; name: string; type: string };

/** Adds a file of the phone to a multipart form. */
export async function formPart(form: FormData, field: string, file: File) {
  // React Native's form takes the file's address and reads it while sending.
  form.append(field, file as unknown as Blob);
}
