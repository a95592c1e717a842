import { ReceiptScreen } from '@/components/payment/Receipt';
import { Account } from './Account';
import { Channels, Menu } from './Channels';
import { Summary } from './Summary';

const title = 'Remittance';

export const creditRoutes = [
  { name: 'XenditCashout', hub: true, title, screen: Menu },
  { name: 'XenditBank', title, screen: Channels, params: { category: 'BANK' } },
  { name: 'XenditEwallet', title, screen: Channels, params: { category: 'EWALLET' } },
  { name: 'XenditBankInfoScreen', title, screen: Account, params: { category: 'BANK' } },
  { name: 'XenditEwalletInfoScreen', title, screen: Account, params: { category: 'E-WALLETS' } },
  { name: 'XenditSummary', title, screen: Summary },
  { name: 'XenditSuccess', header: 'none', screen: ReceiptScreen },
] as const;
