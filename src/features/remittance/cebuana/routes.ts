import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { ProofOfDisbursement, Reference } from './Lookups';
import { Menu } from './Menu';
import { Payout } from './Payout';

const title = 'Remittance';

export const cebuanaRoutes = [
  { name: 'Cebuana', hub: true, title, screen: Menu, overlay: ChatFloat },
  { name: 'CebuanaReference', title, screen: Reference },
  { name: 'CebuanaUploadId', title, screen: Payout },
  { name: 'CebuanaSuccessPayout', header: 'none', screen: ReceiptScreen },
  { name: 'CebuanaPod', title, screen: ProofOfDisbursement },
] as const;
