import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('CorvaneShop', 'Corvane Shop');
