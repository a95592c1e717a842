/** The page itself names its fonts. */
export const loadFonts = async () => {};
