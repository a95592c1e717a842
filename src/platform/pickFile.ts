/** Returns the file's name, or undefined if the member cancels or the phone reports an error. */
export async function pickFile(): Promise<string | undefined> {
  try {
    const { File } = await import('expo-file-system');
    return (await File.pickFileAsync()).result?.name;
  } catch {
    return undefined;
  }
}
