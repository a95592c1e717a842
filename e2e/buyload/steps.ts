/**
 * The test OTP with the quotation mark that ends it in the saved JSON, because phone numbers
 * contain the same digits.
 */
export const otpInSavedStore = '123456"';
