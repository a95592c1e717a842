import { toCentavos } from '@/core/money';

/** Income that can be transferred to the wallet. Each balance has a label and the reply's field. */
export const incomes = {
  network: {
    payout_type: 1,
    available: ['Available  Balance: ', 'availablebalance'],
    current: ['Wenzo Balance: ', 'cPoints'],
    /** The wallet receives the amount less ten per cent and 25 pesos. */
    converted: (amount: string) => String((Math.round((toCentavos(amount) * 9) / 10) - 2500) / 100),
  },
  mlm: {
    payout_type: 2,
    available: ['Available MLM Balance: ', 'avalaible_MLM_fund'],
    current: ['Current MLM Balance: ', 'current_MLM_fund'],
    converted: (amount: string) => amount,
  },
} as const;

export type Income = keyof typeof incomes;
