import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { NewId } from './NewId';
import { Reference } from './Reference';
import { Summary } from './Summary';

const padala = { title: 'Remittance', params: { service: 'padala' } } as const;
const iRemit = { title: 'Remittance', params: { service: 'iRemit' } } as const;

export const padalaRoutes = [
  { name: 'CorvanePayPadalaPayout', ...padala, screen: Reference, overlay: ChatFloat },
  { name: 'CorvanePayPadalaSummary', ...padala, screen: Summary },
  { name: 'CorvanePayPadalaUploadID', ...padala, screen: NewId },
  { name: 'CorvanePayPadalaSuccess', header: 'none', screen: ReceiptScreen },
  { name: 'IRemit', ...iRemit, screen: Reference, overlay: ChatFloat },
  { name: 'IRemitSubmit', ...iRemit, screen: Summary },
  { name: 'IRemitUploadID', ...iRemit, screen: NewId },
  { name: 'IRemitSuccess', header: 'none', screen: ReceiptScreen },
] as const;
