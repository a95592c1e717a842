/** "ELECTRIC coop" becomes "Electric coop". */
export const capitalized = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Ignores case. An empty `part` is found in everything, even in a missing text. */
export const contains = (text: unknown, part: string) =>
  String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());

/** Joins with spaces, and leaves out what is missing. */
export const joinWords = (...parts: (string | number | null | undefined)[]) =>
  parts.filter((part) => part || part === 0).join(' ');

/** Returns '' for anything but text: a server may send an object instead of a message. */
export const textOrEmpty = (words: unknown) => (typeof words === 'string' ? words : '');
