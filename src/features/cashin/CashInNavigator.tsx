import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('CashIn', 'Cash In');
