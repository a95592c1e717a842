/** Lets the member choose a file of any kind, and gives its name; nothing without a choice. Never throws. */
export async function pickFile(): Promise<string | undefined> {
  try {
    const { File } = await import('expo-file-system');
    return (await File.pickFileAsync()).result?.name;
  } catch {
    return undefined;
  }
}
