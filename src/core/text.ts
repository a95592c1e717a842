/** Makes only the first letter a capital: "ELECTRIC coop" becomes "Electric coop". */
export const capitalized = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** An empty `part` is found in everything, even in a missing text. */
export const contains = (text: unknown, part: string) =>
  String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());

export const joinWords = (...parts: (string | number | null | undefined)[]) =>
  parts.filter((part) => part || part === 0).join(' ');

export const messageOr = (message: unknown, fallback: string) =>
  (typeof message === 'string' && message.trim()) || fallback;
