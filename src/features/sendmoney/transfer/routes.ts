import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { SendToCorvanePay } from './SendToCorvanePay';
import { Confirmation } from './Confirmation';

const title = 'Send to CorvanePay';

export const transferRoutes = [
  { name: 'SendToCorvanePay', title, screen: SendToCorvanePay, over: ChatFloat },
  { name: 'SendToCorvanePayConfirmation', title, screen: Confirmation },
  { name: 'SendToCorvanePaySuccess', header: 'none', screen: ReceiptScreen },
] as const;
