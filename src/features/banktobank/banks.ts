import type { BankEntry } from './records';

export type Banks = Record<
  string,
  {
    full_name?: string;
    swift_bic?: string;
    settlement_rail?: Record<string, { bank_code?: string }>;
  }
>;

/** The banks that a transfer service reaches. */
export function formatNetbankBanks(banks: Banks = {}, service = ''): BankEntry[] {
  const rail = service.toUpperCase();
  return Object.entries(banks)
    .filter(([, bank]) => !rail || bank?.settlement_rail?.[rail])
    .map(([key, { full_name, swift_bic, settlement_rail }]) => ({
      bank: full_name,
      code: settlement_rail?.[rail]?.bank_code || swift_bic || key,
      swift_bic: swift_bic || key,
    }))
    .sort(({ bank: one }, { bank: other }) =>
      one && other ? one.localeCompare(other) : Number(!one) - Number(!other),
    );
}
