/** Only the web page has a splash screen that the app must close. */
export const endSplash = () => {};
