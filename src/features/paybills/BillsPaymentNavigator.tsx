import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { BillerList } from './BillerList';
import { BillsServices } from './BillsServices';
import { BillsSummary } from './BillsSummary';
import { InputDetails } from './InputDetails';
import { RecentScreen, SaveBillersScreen } from './PaidBills';

const title = 'Bills Payment';

export default defineStack([
  { name: 'Bills', hub: true, title, screen: BillsServices, overlay: ChatFloat },
  { name: 'Recent', title: 'Recent Bills Payment', screen: RecentScreen },
  { name: 'SaveBillers', title: 'Save Billers', screen: SaveBillersScreen },
  { name: 'BillerList', title, screen: BillerList, overlay: ChatFloat },
  { name: 'InputDetails', title, screen: InputDetails, overlay: ChatFloat },
  { name: 'Summary', title, screen: BillsSummary },
  { name: 'Success', header: 'none', screen: ReceiptScreen },
]);
