import { SoonPage } from '@/components/page/SoonPage';
import { defineStack } from '@/components/page/stack';

export default defineStack([
  { name: 'SendMoney', title: 'Send Money', screen: SoonPage },
  { name: 'ConvertToLoadWallet', title: 'Convert to Load Fund', screen: SoonPage },
]);
