/** Pesos, as they were typed or as a server wrote them. */
export type Amount = string | number;
export type MaybeAmount = Amount | null | undefined;

/** Whole centavos of what was typed or what a server sent; a missing amount is 0, a text that is no number NaN. */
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

/** What something can cost: a missing price or one that cannot be read would show as free. */
export const isPositiveAmount = (amount: MaybeAmount): amount is Amount => toCentavos(amount) > 0;

/** Where a missing fee is 0: what is there must be a number. */
export const areOptionalAmounts = (...amounts: MaybeAmount[]) =>
  amounts.every((amount) => Number.isFinite(toCentavos(amount)));

/** Where a missing one is not 0. */
export const isAmount = (amount: MaybeAmount): amount is Amount =>
  String(amount ?? '').trim() !== '' && areOptionalAmounts(amount);

/** A sum without the drift of decimal fractions: 0.1 and 0.2 give 0.3. */
export const sumAmounts = (...amounts: MaybeAmount[]): number =>
  amounts.reduce<number>((sum, amount) => sum + toCentavos(amount), 0) / 100;

/** "1,234.50"; a dash for what is not a number. */
export function formatMoney(amount: MaybeAmount): string {
  const plain = toFixedAmount(amount);
  return plain === '' ? '–' : plain.replace(/\B(?=(\d{3})+\.)/g, ',');
}

/** "PHP 1,234.50" */
export const formatPhp = (amount: MaybeAmount): string => `PHP ${formatMoney(amount)}`;

/** "GCash, PHP 1,234.50", for a text that names a payment; the service alone where no sum is known. */
export const describePayment = (service: string, amount: MaybeAmount, currency = 'PHP'): string =>
  toCentavos(amount) ? `${service}, ${currency.trim()} ${formatMoney(amount)}` : service;

/** "1234.50", as servers read it; empty for what is not a number. */
export function toFixedAmount(amount: MaybeAmount): string {
  const value = toCentavos(amount);
  return Number.isFinite(value) ? (value / 100).toFixed(2) : '';
}
