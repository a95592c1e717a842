import { defineStack } from '@/components/page/stack';
import { CardPayment } from './guest/CardPayment';
import { History } from './guest/History';
import { RentalHub } from './RentalHub';

export default defineStack([
  { name: 'AirBnb', hub: true, title: 'AirBnb', header: 'none', screen: RentalHub },
  { name: 'History', title: 'Transaction History', screen: History },
  { name: 'CreditCard', title: 'Booking Payment', screen: CardPayment },
  {
    name: 'HistoryCreditCard',
    title: 'Booking Payment',
    screen: CardPayment,
    params: { caption: 'Transpass' },
  },
]);
