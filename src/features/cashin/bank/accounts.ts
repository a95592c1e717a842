import { ServiceIcons } from '@/components/menu/serviceIcons';
import { settings } from '@/core/settings.generated';

export type DepositAccount = { name: string; accountNumber: string; bankAccountName: string };

const holder = 'DRLT-Velmora, Inc.';

/** Members can't open the other banks and wallets in `depositLists` yet. */
const accounts: DepositAccount[] = [
  ['BDO', settings.bdoAccount, holder],
  ['SECURITY BANK', settings.securityBankAccount, holder],
  ['Hong Leong Bank', settings.hongLeongAccount, settings.hongLeongHolder],
  ['OCBC Bank', settings.ocbcAccount, settings.ocbcHolder],
  ['Sharjah Islamic Bank', settings.sharjahAccount, settings.sharjahHolder],
]
  .map(([name, accountNumber, bankAccountName]) => ({ name, accountNumber, bankAccountName }))
  .filter(({ accountNumber }) => accountNumber);

export const accountAt = (bank?: string) => accounts.find(({ name }) => name === bank);

export const bankLogo = (name = '') => ServiceIcons.BankIcon.keyOf(name);

export const bankTag = 'CASH IN VIA BANK';

export const depositLists = {
  BankTransfer: {
    'Online Banking': ['BDO', 'SECURITY BANK'],
    'International Banking': ['Hong Leong Bank', 'OCBC Bank', 'Sharjah Islamic Bank'],
  },
  Wallets: { Wallets: ['ALIPAY', 'COINS', 'GCASH', 'GRABPAY', 'PAYMAYA', 'WECHAT', 'SHOPEEPAY'] },
  Cards: {
    'Credit/Debit Cards': [
      'BDO',
      'SECURITY BANK',
      'BANCNET',
      'BPI',
      'PNB',
      'RCBC',
      'LANDBANK',
      'UBP',
    ],
  },
};

/** The server requires this address in each report of a deposit, but nothing is uploaded to it. */
export function slipFolder({ slipStoreHost, slipStoreUser, slipStorePassword } = settings) {
  const login = slipStoreUser || slipStorePassword ? `${slipStoreUser}:${slipStorePassword}@` : '';
  return `ftp://${login}${slipStoreHost}:800/Fund_Request/`;
}
