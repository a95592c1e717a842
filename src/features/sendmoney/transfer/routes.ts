import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { Confirmation } from './Confirmation';
import { SendToCorvanePay } from './SendToCorvanePay';

const title = 'Send to CorvanePay';

export const transferRoutes = [
  { name: 'SendToCorvanePay', title, screen: SendToCorvanePay, overlay: ChatFloat },
  { name: 'SendToCorvanePayConfirmation', title, screen: Confirmation },
  { name: 'SendToCorvanePaySuccess', header: 'none', screen: ReceiptScreen },
] as const;
