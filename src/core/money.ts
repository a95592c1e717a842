/** An amount as it was typed, or as a server sent it. */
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

/** Use this to check prices: a missing one would be shown as 0.00. */
export const isPositiveAmount = (amount: MaybeAmount): amount is Amount => toCentavos(amount) > 0;

/** Whether all amounts are numbers. Missing amounts, such as fees, count as 0. */
export const areOptionalAmounts = (...amounts: MaybeAmount[]) =>
  amounts.every((amount) => Number.isFinite(toCentavos(amount)));

/** Whether the amount is a number. Unlike `areOptionalAmounts`, it must not be missing. */
export const isAmount = (amount: MaybeAmount): amount is Amount =>
  String(amount ?? '').trim() !== '' && areOptionalAmounts(amount);

/** Adds amounts by way of whole centavos, because 0.1 + 0.2 is not exactly 0.3. */
export const sumAmounts = (...amounts: MaybeAmount[]): number =>
  amounts.reduce<number>((sum, amount) => sum + toCentavos(amount), 0) / 100;

/** Formats an amount as "1,234.50"; a dash if it is not a number. */
export function formatMoney(amount: MaybeAmount): string {
  const plain = toFixedAmount(amount);
  return plain === '' ? '–' : plain.replace(/\B(?=(\d{3})+\.)/g, ',');
}

/** Formats an amount as "PHP 1,234.50". */
export const formatPhp = (amount: MaybeAmount): string => `PHP ${formatMoney(amount)}`;

/**
 * Describes a payment as "GCash, PHP 1,234.50", or only by the service if the amount is unknown.
 */
export const describePayment = (service: string, amount: MaybeAmount, currency = 'PHP'): string =>
  toCentavos(amount) ? `${service}, ${currency.trim()} ${formatMoney(amount)}` : service;

/** Formats an amount as "1234.50", as servers expect it; empty if it is not a number. */
export function toFixedAmount(amount: MaybeAmount): string {
  const value = toCentavos(amount);
  return Number.isFinite(value) ? (value / 100).toFixed(2) : '';
}
