/**
 * The test OTP, with the quotation mark that would follow it in the saved store. Without the mark,
 * phone numbers such as "09171234567" would match, too.
 */
export const otpInSavedStore = '123456"';
