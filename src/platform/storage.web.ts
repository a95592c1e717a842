/** Written at once: an asynchronous cipher would lose the last state of a page that is left. */
export async function writeText(key: string, text: string) {
  localStorage.setItem(key, text);
}

export async function readText(key: string): Promise<string | null> {
  return localStorage.getItem(key);
}
