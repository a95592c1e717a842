/** The web page loads the fonts itself. */
export const loadFonts = async () => {};
