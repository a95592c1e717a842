/** Browsers don't tell. */
export const isScreenReaderOn = async () => false;
