import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { TolvoCashIn } from './TolvoCashIn';
import { Summary } from './Summary';

const title = 'Tolvo Cash-In';

export const tolvoRoutes = [
  { name: 'TolvoCashIn', title, screen: TolvoCashIn, over: ChatFloat },
  { name: 'TolvoCashInFinalSummary', title, screen: Summary },
  { name: 'TolvoCashInSuccess', header: 'none', screen: ReceiptScreen },
] as const;
