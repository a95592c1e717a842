import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { Summary, TolvoCashIn } from './TolvoCashIn';

const title = 'Tolvo Cash-In';

export const tolvoRoutes = [
  { name: 'TolvoCashIn', title, screen: TolvoCashIn, overlay: ChatFloat },
  { name: 'TolvoCashInFinalSummary', title, screen: Summary },
  { name: 'TolvoCashInSuccess', header: 'none', screen: ReceiptScreen },
] as const;
