import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('BankToBank', 'Credit to Bank');
