/** The browser's page has a splash of its own, which the first screen ends. */
export const endSplash = () => {};
