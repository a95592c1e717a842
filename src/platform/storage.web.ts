/** Written at once: an asynchronous cipher would lose the last state of a page that is left. */
export function writeText(key: string, text: string) {
  try {
    localStorage.setItem(key, text);
  } catch {
    // A full or forbidden store costs only the saved copy.
  }
}

export async function readText(key: string): Promise<string | null> {
  return localStorage.getItem(key);
}
