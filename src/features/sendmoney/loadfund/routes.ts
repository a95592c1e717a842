import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { ConvertLoad } from './ConvertLoad';
import { Summary } from './Summary';

const title = 'Convert to Load Fund';

export const loadFundRoutes = [
  { name: 'ConvertToLoadWallet', title, screen: ConvertLoad, overlay: ChatFloat },
  { name: 'ConvertToLoadWalletSummary', title, screen: Summary },
  { name: 'ConvertToLoadWalletSuccess', header: 'none', screen: ReceiptScreen },
] as const;
