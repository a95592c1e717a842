/** "ELECTRIC coop" becomes "Electric coop". */
export const capitalized = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** In any letter case. Nothing is found in a missing text, but no search keeps everything. */
export const contains = (text: unknown, part: string) =>
  String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());

/** With a blank between them; what is missing is left out. */
export const joinWords = (...parts: (string | number | null | undefined)[]) =>
  parts.filter((part) => part || part === 0).join(' ');

/** What can be shown of a reply's words: a server may send records in their place. */
export const textOrEmpty = (words: unknown) => (typeof words === 'string' ? words : '');
