/**
 * Lets the member choose a file and returns its name, or undefined if they cancel. Never throws.
 */
export async function pickFile(): Promise<string | undefined> {
  try {
    const { File } = await import('expo-file-system');
    return (await File.pickFileAsync()).result?.name;
  } catch {
    return undefined;
  }
}
