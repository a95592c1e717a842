/** The one-time code as a saved copy would hold it. */
export const otpInSavedStore = '123456"';
