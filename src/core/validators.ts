/** Input rules for forms: filters clean what is typed, and tests validate a whole text. */

type Filter = (text: string) => string;

const remove =
  (unwanted: RegExp): Filter =>
  (text) =>
    text.replace(unwanted, '');

/**
 * Removes forbidden characters, but turns an accented letter into its base letter: "José" into
 * "Jose".
 */
const removeOrUnaccent =
  (unwanted: RegExp): Filter =>
  (text) =>
    text
      .normalize('NFC')
      .replace(unwanted, (letter) => letter.normalize('NFD').replace(unwanted, ''));

const test = (pattern: RegExp) => (text: string) => pattern.test(text);

const basicLetters = removeOrUnaccent(/[^a-zA-Z\s]/g);

/**
 * Keeps digits, one dot and a leading minus. Decimals after the first `places` are cut, not
 * rounded.
 */
function formatDecimalInput(value: string | number | null | undefined, places = 2): string {
  if (!value) return '';
  const text = String(value).replace(/[^0-9.-]/g, '');
  const sign = text.startsWith('-') ? '-' : '';
  const [whole, ...decimals] = text.replaceAll('-', '').split('.');
  return decimals.length ? `${sign}${whole}.${decimals.join('').slice(0, places)}` : sign + whole;
}

export const Validators = {
  numberOnly: remove(/[^0-9]/g),
  numberOnlyWithSpace: remove(/[^0-9 ]/g),
  numberWithDot: remove(/[^0-9.]/g),
  numberWithLetters: removeOrUnaccent(/[^0-9a-zA-ZñÑ]/g),
  numberWithLettersWithSpace: removeOrUnaccent(/[^0-9a-zA-Z ñÑ]/g),
  letterOnly: removeOrUnaccent(/[^a-zA-ZñÑ]/g),
  letterOnlyWithSpace: removeOrUnaccent(/[^a-zA-Z ñÑ]/g),
  letterOnlyWithSpaceNotFront: (text: string) => basicLetters(text).trimStart(),
  noSpace: remove(/\s/g),
  addressChecker: removeOrUnaccent(/[^a-zA-Z0-9,.\-# ]/g),
  phMobileNumber: remove(/[^0-9 ]/g),

  /** The ten digits after a fixed "+63", without a 0 or 63 that was typed before them. */
  mobileAfterPrefix: (text: string) =>
    text
      .replace(/[^0-9]/g, '')
      .replace(/^(0(?=\d)|63(?=0*9|\d{9}))+/, '')
      .slice(0, 10),

  formatDecimalInput,
  formatAmountInput: (value: string | number | null | undefined) =>
    formatDecimalInput(value && String(value).replaceAll('-', '')),

  emailChecker: test(/^\w+([.-]\w+)*@\w+([.-]\w+)*(\.\w{2,3})+$/),
  /** Accepts e-mail addresses with any domain ending, such as ".online". */
  emailOfAnyEnding: test(/^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w\w+$/),
  passwordValidation: test(/^(?=.*?[A-Z])(?=.*?[a-z])(?=.*?[0-9])(?=.*?[#?!@$%^*-]).{8,}$/),
  lettersOnlyNoSpace: test(/^[A-Za-zñÑ]+$/),
};
