import { formatPesos } from '../../core/formats.ts';

export const timestampOf = (day: string, time: string, minutes = 0) =>
  new Date(Date.parse(`${day}T${time.slice(0, 2)}:${time.slice(2)}Z`) + minutes * 60_000)
    .toISOString()
    .slice(0, 16)
    .replace(':', '');

/** The parameters are in centavos. */
export const feesOf = (base: number, tax: number, system: number, markup: number) => ({
  currency: 'PHP',
  BaseFareFee: base / 100,
  TaxFee: formatPesos(tax),
  SystemFee: system / 100,
  MarkupFee: markup / 100,
  TotalFee: (base + tax + system + markup) / 100,
});
