import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Wallet', 'Wallet');
