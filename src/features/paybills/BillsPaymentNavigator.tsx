import { SoonPage } from '@/components/page/SoonPage';
import { defineStack } from '@/components/page/stack';

export default defineStack([
  { name: 'Bills', title: 'Bills Payment', screen: SoonPage },
  { name: 'InputDetails', title: 'Bills Payment', screen: SoonPage },
]);
