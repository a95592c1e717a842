/**
 * The text is not encrypted: browsers do that asynchronously, and a closing page would lose its
 * last state.
 */
export async function writeText(key: string, text: string) {
  localStorage.setItem(key, text);
}

export async function readText(key: string): Promise<string | null> {
  return localStorage.getItem(key);
}
