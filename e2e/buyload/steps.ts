/**
 * The test OTP at the end of a JSON string. Without the quotation mark, phone numbers would match,
 * too.
 */
export const otpInSavedStore = '123456"';
