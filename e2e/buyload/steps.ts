/** The one-time code as a saved copy would hold it. */
export const typedCode = '123456"';
