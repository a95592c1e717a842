/** "ELECTRIC coop" becomes "Electric coop". */
export const capitalized = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** In any letter case. Nothing is found in a missing text, but no search keeps everything. */
export const contains = (text: unknown, part: string) =>
  String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());
