import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('CashIn', 'Cash In');
