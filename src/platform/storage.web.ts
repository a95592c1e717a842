/**
 * Not encrypted: that is asynchronous in browsers, and would lose the last changes when the page
 * closes.
 */
export async function writeText(key: string, text: string) {
  localStorage.setItem(key, text);
}

export async function readText(key: string): Promise<string | null> {
  return localStorage.getItem(key);
}
