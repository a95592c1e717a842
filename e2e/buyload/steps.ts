/** The test OTP as it would appear in the saved store. */
export const otpInSavedStore = '123456"';
