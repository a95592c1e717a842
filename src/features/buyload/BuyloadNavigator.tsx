import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('BuyLoad', 'Buy Load');
