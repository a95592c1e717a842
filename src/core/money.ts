export type Amount = string | number;
export type MaybeAmount = Amount | null | undefined;

/** Whole centavos of a typed or received amount: 0 if it is missing, NaN if it is not a number. */
export function toCentavos(amount: MaybeAmount): number {
  const text = String(amount ?? '').replace(/[,\s]/g, '');
  if (text === '') return 0;
  const [, sign, whole, decimals = ''] = /^(-?)(\d*)\.?(\d*)$/.exec(text) ?? [];
  if (!whole && !decimals) return Math.round(Number(text) * 100);
  const value =
    Number(whole) * 100 +
    Number(decimals.slice(0, 2).padEnd(2, '0')) +
    (decimals.charAt(2) >= '5' ? 1 : 0);
  return sign ? -value : value;
}

/** Reads a received number without rounding it: "1,234.567". NaN if it is missing or not a number. */
export function toNumber(amount: MaybeAmount): number {
  const text = String(amount ?? '').replaceAll(',', '');
  return text.trim() === '' ? Number.NaN : Number(text);
}

/** Cuts off the decimals: "1,234.56" becomes 1234. NaN if the text doesn't begin with a number. */
export const toWholeNumber = (amount: MaybeAmount) =>
  Number.parseInt(String(amount).replaceAll(',', ''), 10);

/** Use this to check prices: a missing one would be shown as 0.00. */
export const isPositiveAmount = (amount: MaybeAmount): amount is Amount => toCentavos(amount) > 0;

/** A missing amount, such as a fee, counts as 0. */
export const areOptionalAmounts = (...amounts: MaybeAmount[]) =>
  amounts.every((amount) => Number.isFinite(toCentavos(amount)));

/** Unlike `areOptionalAmounts`, this is false for a missing amount. */
export const isAmount = (amount: MaybeAmount): amount is Amount =>
  String(amount ?? '').trim() !== '' && areOptionalAmounts(amount);

/** Adds whole centavos, because 0.1 + 0.2 is not exactly 0.3. */
export const sumAmounts = (...amounts: MaybeAmount[]): number =>
  amounts.reduce<number>((sum, amount) => sum + toCentavos(amount), 0) / 100;

/** Formats an amount as "1,234.50"; a dash if it is not a number. */
export function formatMoney(amount: MaybeAmount): string {
  const plain = toFixedAmount(amount);
  return plain === '' ? '–' : plain.replace(/\B(?=(\d{3})+\.)/g, ',');
}

export const formatPhp = (amount: MaybeAmount): string => `PHP ${formatMoney(amount)}`;

/** Returns "GCash, PHP 1,234.50", or only "GCash" if the amount is unknown. */
export const describePayment = (service: string, amount: MaybeAmount, currency = 'PHP'): string =>
  toCentavos(amount) ? `${service}, ${currency.trim()} ${formatMoney(amount)}` : service;

/** Formats an amount as "1234.50", as servers expect it; empty if it is not a number. */
export function toFixedAmount(amount: MaybeAmount): string {
  const value = toCentavos(amount);
  return Number.isFinite(value) ? (value / 100).toFixed(2) : '';
}
