/** "ELECTRIC coop" becomes "Electric coop". */
export const capitalized = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
