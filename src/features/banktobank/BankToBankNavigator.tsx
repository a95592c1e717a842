import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('BankToBank', 'Credit to Bank');
